#pragma once
#include "game/Features/Tutorial/Missions/CommandLesson.h"
#include "game/Features/Tutorial/Steps/TutorialHintController.h"

namespace vantor::realtimeoperations {
class VantorMobileObject;
}

namespace vantor::tutorial {

class OperationStep;

// What the player is told and shown at one moment of an operation.
struct Guidance {
  std::optional<HintId> Hint;
  Ref<rto::VantorGameObject> Object;
  std::optional<hintarrow::RingMenuArrowRotation> RingMenuButton;
  EventWith<bool> HudArrow;
  bool IsAdvice = false;  // the player may do something else
};

// Shows the guidance of an operation's step. It is derived from the scene in every frame, so no stray tap can leave an arrow behind.
class OperationHintController : public TutorialHintController {
 public:
  explicit OperationHintController(OperationStep* step);
  void Update() override;
  void RemoveListeners() override;

  Guidance Teach(const CommandLesson& lesson) const;  // the player's next tap in this lesson
  // For free play: teaches the first of these orders that an idle unit can carry out.
  Guidance Suggest(std::vector<CommandLesson> orders, HintId otherwise = HintId::WaitForWork) const;

 protected:
  void SetEventListeners() override;

 private:
  void Show(const Guidance& next);
  void Follow(const Guidance& guidance);
  static bool IsHighlightedCommandOfType(rto::CommandType type);
  static Ptr<rto::VantorMobileObject> FindUnit(const CommandLesson& lesson);
  void OnHintReplaced() { shown.Hint.reset(); }

  Ref<OperationStep> step;
  Guidance shown;
  bool isObjectArrowShown = false;
  Ref<rto::VantorGameObject> followed;
  int framesOnObject = 0;
};

}  // namespace vantor::tutorial
