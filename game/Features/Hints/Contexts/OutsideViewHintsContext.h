#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Shell/GameContext.h"

namespace vantor::hints {

// An arrow at the screen's edge, towards something outside of the view.
class OutsideViewTutorialArrow : public GameContext {
 public:
  Property<bool> Active;
  Property<float> Angle;  // degrees; 0 points down
  Property<Ref<SceneObject>> ContentGameObject;
  Property<glm::vec3> HintPosition;  // on the screen
  FIELDS(OutsideViewTutorialArrow, BASE(GameContext), Active, Angle, ContentGameObject, HintPosition)
};

class OutsideViewHintItem : public OutsideViewTutorialArrow {
 public:
  Property<std::string> SpriteString;
  FIELDS(OutsideViewHintItem, BASE(OutsideViewTutorialArrow), SpriteString)
};

class OutsideViewHintIconItem : public OutsideViewTutorialArrow {
 public:
  Property<std::string> SpriteString;
  FIELDS(OutsideViewHintIconItem, BASE(OutsideViewTutorialArrow), SpriteString)
};

// The same for a flat map.
class Outside2DViewHintsContext : public GameContext {
 public:
  Collection<Ptr<OutsideViewHintItem>> HintList;
  FIELDS(Outside2DViewHintsContext, BASE(GameContext), HintList)
};

class OutsideViewHintsContext : public GameContext {
 public:
  Collection<Ptr<OutsideViewHintItem>> HintList;          // units
  Collection<Ptr<OutsideViewHintIconItem>> HintIconList;  // what needs attention
  Collection<Ptr<OutsideViewTutorialArrow>> TutorialArrowList;
  FIELDS(OutsideViewHintsContext, BASE(GameContext), HintList, HintIconList, TutorialArrowList)
};

}  // namespace vantor::hints
