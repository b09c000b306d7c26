#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Shell/GameContext.h"

namespace vantor::hintarrow {
struct HintArrowData;
}
namespace vantor::ui {
struct StatusIconEventData;
}

namespace vantor::hints {

// An arrow at the screen's edge, towards something outside the view.
class OutsideViewTutorialArrow : public GameContext {
 public:
  Property<bool> Active;
  Property<float> Angle;  // degrees; 0 points down, 90 right
  Property<Ref<SceneObject>> ContentGameObject;
  Property<glm::vec3> HintPosition;  // on the screen

  void OnItemClick();
  FIELDS(OutsideViewTutorialArrow, BASE(GameContext), Active, Angle, ContentGameObject, HintPosition, OnItemClick)
};

// The same with the picture of a unit.
class OutsideViewHintItem : public OutsideViewTutorialArrow {
 public:
  Property<std::string> SpriteString;
  FIELDS(OutsideViewHintItem, BASE(OutsideViewTutorialArrow), SpriteString)
};

// The same with a status icon, glowing like it.
class OutsideViewHintIconItem : public OutsideViewTutorialArrow {
 public:
  Property<std::string> SpriteString;
  Property<Ptr<Context>> BackgroundGlow;
  FIELDS(OutsideViewHintIconItem, BASE(OutsideViewTutorialArrow), SpriteString, BackgroundGlow)
};

// The indicators of a flat map.
class Outside2DViewHintsContext : public GameContext {
 public:
  Collection<Ptr<OutsideViewHintItem>> HintList;
  FIELDS(Outside2DViewHintsContext, BASE(GameContext), HintList)
};

// Keeps an indicator for each unit, status icon and tutorial target of an operation, and shows it while its object is out of view.
class OutsideViewHintsContext : public GameContext {
 public:
  Collection<Ptr<OutsideViewHintItem>> HintList;          // units
  Collection<Ptr<OutsideViewHintIconItem>> HintIconList;  // what needs attention
  Collection<Ptr<OutsideViewTutorialArrow>> TutorialArrowList;

  void Update(float seconds) override;
  FIELDS(OutsideViewHintsContext, BASE(GameContext), HintList, HintIconList, TutorialArrowList)

 protected:
  void SetEventListeners() override;

 private:
  void AddHintIconForUnit(const GameEvent& event);
  void AddHintIcon(const Ptr<ui::StatusIconEventData>& icon);
  void RemoveHintIcon(const Ptr<ui::StatusIconEventData>& icon);
  void AddTutorialOutsideArrow(const Ptr<hintarrow::HintArrowData>& arrow);
  void DeleteAllTutorialHintArrows() { TutorialArrowList.Clear(); }
};

}  // namespace vantor::hints
