#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Marks the place of a person who is only decoration.
class AmbientPersonPlaceHolder : public Behaviour {
 public:
  std::string Name;
  std::string prefab;              // the person's template
  std::string animatorController;  // replaces the template's; optional

  // Replaces its own scene object by the person. Null if the template is missing.
  Ptr<SceneObject> Instantiate();

  FIELDS(AmbientPersonPlaceHolder, BASE(Behaviour), Name, prefab, animatorController)
};

}  // namespace vantor::realtimeoperations
