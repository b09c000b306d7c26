#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Shell/GameContext.h"

namespace vantor::hints {

// The bubble with a warning or a hint.
class HintContext : public GameContext {
 public:
  Property<bool> HintActive, HighlightHintBox;
  Property<std::string> HintIcon, HintText, HintInsertValue;  // texts are keys
  Property<bool> HintHasTarget;
  Property<int> HintTarget;  // an entity
  Property<Ref<SceneObject>> HintTargetObject;
  FIELDS(HintContext, BASE(GameContext), HintActive, HighlightHintBox, HintIcon, HintText, HintInsertValue, HintHasTarget, HintTarget,
         HintTargetObject)
};

}  // namespace vantor::hints
