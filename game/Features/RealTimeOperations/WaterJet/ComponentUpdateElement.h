#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// A behaviour that is updated by a sequence instead of by the engine, so that the order of the updates is certain.
class ComponentUpdateElement : public Behaviour {
 public:
  virtual void UpdateElement(float seconds) = 0;
  bool IsFinished() const { return finished; }
  FIELDS(ComponentUpdateElement, BASE(Behaviour))

 protected:
  bool finished = false;
};

}  // namespace vantor::realtimeoperations
