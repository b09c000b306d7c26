#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Widgets/ScrollView.h"

namespace vantor::tutorial {

// Keeps a list from scrolling sideways while it is enabled, so that the item with the arrow stays in view.
class TutorialScrollHelper : public Behaviour {
 public:
  Ref<SceneObject> ScrollContent;
  Ref<SceneObject> ScrollRecs;  // carries the scroll view

  void OnEnable() override { SetScrollable(false); }
  void OnDisable() override { SetScrollable(true); }
  FIELDS(TutorialScrollHelper, BASE(Behaviour), ScrollContent, ScrollRecs)

 private:
  void SetScrollable(bool isScrollable) const {
    const auto view = ScrollRecs && ScrollContent ? ScrollRecs->Get<ScrollView>() : nullptr;
    if (view && ScrollContent->IsBelow(*ScrollRecs)) view->Horizontal = isScrollable;
  }
};

}  // namespace vantor::tutorial
