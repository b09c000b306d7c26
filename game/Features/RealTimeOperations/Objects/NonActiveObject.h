#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// An object of an operation that its script shows later, perhaps at another place. The operation calls these when it begins.
class NonActiveObject : public Behaviour {
 public:
  std::string Name;  // the script's name for it, within its event group
  bool HideOnStart = false, MoveToPosition = false;
  Ref<SceneObject> NewPosition;

  void HideObject() {
    if (HideOnStart) GetObject().SetActive(false);
  }
  void SetPosition() {
    if (!MoveToPosition || !NewPosition) return;
    GetObject().SetPosition(NewPosition->GetPosition());
    GetObject().SetRotation(NewPosition->GetRotation());
  }
  FIELDS(NonActiveObject, BASE(Behaviour), Name, HideOnStart, MoveToPosition, NewPosition)
};

}  // namespace vantor::realtimeoperations
