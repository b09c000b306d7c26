#pragma once
#include "game/Core/EventData.h"
#include "game/Core/RecordText.h"
#include "game/Core/Vectors.h"

namespace vantor::engine {
class SceneObject;
}

namespace vantor::hints {

// The bubble with warnings and hints.
ENUM(HintEvent, HintDismissed, DismissHint, UnhighlightHintBox, HighlightHintBox)

ENUM(HintAction, ClearHintList, ShowHint, UpdateHintTargets)

struct ShowHintData : Object {
  std::string HintIcon = "icon/alert-circle";
  std::string HintText;  // a text key
  std::string HintInsertValue;
  int HintTarget = 0;  // an entity
  Ref<SceneObject> HintTargetObject;
  float HintBlockedTime = 0;  // seconds during which the same text about the same target is suppressed
  bool WasShown = false;      // so it comes back silently

  std::string ToText() const override {
    return core::RecordText({{"HintIcon", HintIcon}, {"HintTarget", HintTarget}, {"HintText", HintText}});
  }
};

struct HintTargetsData : Object {
  std::string HintText;
  std::vector<Ref<SceneObject>> Targets;  // all of which the text is still true; without any, the hint is withdrawn

  std::string ToText() const override { return core::RecordText({{"HintText", HintText}, {"Targets", static_cast<int>(Targets.size())}}); }
};

struct HintDismissedData : Object {
  int HintTarget = 0;
  Ref<SceneObject> HintTargetObject;

  std::string ToText() const override { return core::RecordText({{"HintTarget", HintTarget}}); }
};

CARRIES(HintAction::ShowHint, Ptr<ShowHintData>)
CARRIES(HintAction::UpdateHintTargets, Ptr<HintTargetsData>)
CARRIES(HintEvent::HintDismissed, Ptr<HintDismissedData>)

}  // namespace vantor::hints
