#pragma once
#include "game/Features/RealTimeOperations/Objects/ComponentBase.h"

namespace vantor::realtimeoperations {

// The timer of an object that a unit uses for a set time; afterwards the object can no longer be used.
class ComponentUse : public ComponentBase {
 public:
  using ComponentBase::ComponentBase;

  bool UseFinished = false, IsUsed = false;

  void Init(float useTime);
  void Update(float timeElapsed);

 private:
  float useTimeMax = 0, useTimeActual = 0;
};

}  // namespace vantor::realtimeoperations
