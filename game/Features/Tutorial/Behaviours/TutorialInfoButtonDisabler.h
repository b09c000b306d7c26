#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Widgets/Button.h"

namespace vantor::tutorial {

// Locks the info buttons of a screen while it is enabled.
class TutorialInfoButtonDisabler : public Behaviour {
 public:
  Ref<SceneObject> Content;

  void OnEnable() override { StartRoutine(LockLater()); }
  void OnDisable() override { SetUsable(true); }
  FIELDS(TutorialInfoButtonDisabler, BASE(Behaviour), Content)

 private:
  // A list creates its items in the frame in which it appears.
  Routine LockLater() {
    co_await NextFrame();
    SetUsable(false);
  }
  void SetUsable(bool isUsable) const {
    if (!Content) return;
    for (const auto& button : Content->GetAllBelow<Button>())
      if (button->GetName() == "InfoButton") button->Interactable = isUsable;
  }
};

}  // namespace vantor::tutorial
