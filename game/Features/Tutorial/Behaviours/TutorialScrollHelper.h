#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Widgets/ScrollView.h"

namespace vantor::tutorial {

// Keeps a list from scrolling while it is enabled, so that the item with the arrow stays in view.
class TutorialScrollHelper : public Behaviour {
 public:
  Ref<SceneObject> ScrollContent;
  Ref<SceneObject> ScrollRecs;  // carries the scroll view

  void OnEnable() override { SwapDirections(); }
  void OnDisable() override { SwapDirections(); }
  FIELDS(TutorialScrollHelper, BASE(Behaviour), ScrollContent, ScrollRecs)

 private:
  void SwapDirections() {
    const auto view = ScrollRecs && ScrollContent ? ScrollRecs->Get<ScrollView>() : nullptr;
    if (!view || !ScrollContent->IsBelow(*ScrollRecs)) return;
    std::swap(view->Horizontal, horizontal);
    std::swap(view->Vertical, vertical);
  }

  bool horizontal = false, vertical = false;  // the view's own settings, saved while it is locked
};

}  // namespace vantor::tutorial
