/*
 * Holds the state of the hint arrows for views to read, and changes it in response to events. The
 * free arrow has a flag, an angle and a position that Update keeps current, whereas an arrow with
 * a fixed place has just a flag, because the view already sits where it points. Views such as
 * FixedHintArrow look their flag up by name, so these names are also used outside the code that
 * includes this header.
 */
#pragma once
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Shell/GameContext.h"

namespace vantor::hintarrow {

// The arrows that point the player at things and controls.
class HintArrowContext : public GameContext {
 public:
  // The arrow that can point at anything.
  Property<bool> ShowHintArrowActive;
  Property<float> ArrowRotation;      // degrees; 0 points down
  Property<glm::vec3> ArrowPosition;  // in the scene

  // Those with a fixed place.
  Property<bool> ShowShopHintArrowActive, ShowShopPreSelectedHintArrowActive, ShowOPHintArrowActive, ShowAOPHintArrowActive;
  Property<bool> ShowClaimHintArrowActive, ShowStreetHintArrowActive, ShowObjectivesHintArrowActive;
  Property<bool> ShowAlarmButtonMiddleActive, ShowAlarmButtonFWActive, ShowAlarmButtonAMBActive;
  Property<bool> ShowAlarmItemActive, ShowAlarmItemMiddleActive, ShowFastAlertActive;
  Property<bool> ShowFireHelicopterActive, ShowRescueHelicopterActive;
  Property<bool> ShowShopItemArrow, ShowEMButtonArrow;
  Property<bool> ShowAESelectArrow, ShowAEStartArrow, ShowAEItemArrow, ShowAEClaimArrow;
  Property<bool> ShowStartOperationArrow, ShowGoToEventArrow, ShowZoomArrow, ShowScrollArrow;
  Property<bool> ShowStreetBuildArrow, ShowRequestNewEventArrow;

  // Kept apart from ShowHintArrowActive, so that the answer can restore it without having to know
  // whether an arrow was on before.
  Property<bool> ShowActiveHintArrow{true};  // false while the server is asked to finish a construction

  void Update(float seconds) override;
  // FixedHintArrow finds its flag in this list at run time. A flag that is left out or renamed
  // makes it throw on waking, although everything still compiles.
  FIELDS(HintArrowContext, BASE(GameContext), ShowHintArrowActive, ArrowRotation, ArrowPosition, ShowShopHintArrowActive,
         ShowShopPreSelectedHintArrowActive, ShowOPHintArrowActive, ShowAOPHintArrowActive, ShowClaimHintArrowActive,
         ShowStreetHintArrowActive, ShowObjectivesHintArrowActive, ShowAlarmButtonMiddleActive, ShowAlarmButtonFWActive,
         ShowAlarmButtonAMBActive, ShowAlarmItemActive, ShowAlarmItemMiddleActive, ShowFastAlertActive, ShowFireHelicopterActive,
         ShowRescueHelicopterActive, ShowShopItemArrow, ShowEMButtonArrow, ShowAESelectArrow, ShowAEStartArrow, ShowAEItemArrow,
         ShowAEClaimArrow, ShowStartOperationArrow, ShowGoToEventArrow, ShowZoomArrow, ShowScrollArrow, ShowStreetBuildArrow,
         ShowRequestNewEventArrow, ShowActiveHintArrow)

 protected:
  void SetEventListeners() override;

 private:
  void OnShowHintArrow(const Ptr<HintArrowData>& data);
  void OnHideHintArrow() { ShowHintArrowActive = false; }
  void OnSwitchArrow(const GameEvent& event);
  void OnHideAllHintArrows();
  void OnFinishRequested() { ShowActiveHintArrow = false; }
  void OnFinishAnswered() { ShowActiveHintArrow = true; }

  // The context's own copy of the last ShowHintArrow data, null until the first one comes. Hiding
  // doesn't clear it, so SetActiveHintArrow with true brings the arrow back to the same target.
  Ptr<HintArrowData> followed;
};

}  // namespace vantor::hintarrow
