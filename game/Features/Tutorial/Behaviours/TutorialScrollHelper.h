#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Widgets/ScrollView.h"

namespace vantor::tutorial {

// Keeps the player from scrolling a list while it is enabled, so that the item with the arrow stays in view.
class TutorialScrollHelper : public Behaviour {
 public:
  Ref<SceneObject> ScrollContent;
  Ref<SceneObject> ScrollRecs;  // carries the scroll view

  void OnEnable() override { Hold(true); }
  void OnDisable() override { Hold(false); }
  FIELDS(TutorialScrollHelper, BASE(Behaviour), ScrollContent, ScrollRecs)

 private:
  void Hold(bool isHeld) {
    const auto view = ScrollRecs && ScrollContent ? ScrollRecs->Get<ScrollView>() : nullptr;
    if (view && ScrollContent->IsBelow(*ScrollRecs)) view->IsHeld = isHeld;
  }
};

}  // namespace vantor::tutorial
