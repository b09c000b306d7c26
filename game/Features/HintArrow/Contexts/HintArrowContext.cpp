/*
 * Turns arrow events into the flags and the position that views read. One table ties each on/off
 * event to its flag and drives the listening, the switching and the hiding of all arrows, so a new
 * arrow of this kind needs one row there. The free arrow is different: ShowHintArrow hands over a
 * target, which is kept, and each Update works out position and angle anew from it while the
 * arrow's flag is set.
 */
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"

#include "engine/Graphics/Camera.h"
#include "engine/Scene/SceneObject.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/UI/ScreenPlan.h"

namespace vantor::hintarrow {

// One row of the table: an event that carries a bool, and the property that takes it over.
struct ArrowSwitch {
  HintArrowEvents Event;
  Property<bool> HintArrowContext::* Flag;
  // True for arrows that OnHideAllHintArrows leaves alone; these go out only by their own event
  // with false.
  bool OutlastsHideAll = false;
};

static constexpr ArrowSwitch arrowSwitches[] = {
    {HintArrowEvents::SetActiveHintArrow, &HintArrowContext::ShowHintArrowActive},
    {HintArrowEvents::ShowShopHintArrow, &HintArrowContext::ShowShopHintArrowActive},
    {HintArrowEvents::ShowShopPreSelectionArrow, &HintArrowContext::ShowShopPreSelectedHintArrowActive},
    {HintArrowEvents::ShowStreetHintArrow, &HintArrowContext::ShowStreetHintArrowActive},
    {HintArrowEvents::ShowOPHintArrow, &HintArrowContext::ShowOPHintArrowActive},
    {HintArrowEvents::ShowAOPHintArrow, &HintArrowContext::ShowAOPHintArrowActive},
    {HintArrowEvents::ShowClaimHintArrow, &HintArrowContext::ShowClaimHintArrowActive},
    {HintArrowEvents::ShowShopItemArrow, &HintArrowContext::ShowShopItemArrow},
    {HintArrowEvents::ShowEMButtonArrow, &HintArrowContext::ShowEMButtonArrow},
    {HintArrowEvents::ShowObjectivesHintArrow, &HintArrowContext::ShowObjectivesHintArrowActive},
    {HintArrowEvents::ShowAlarmButtonMiddleHintArrow, &HintArrowContext::ShowAlarmButtonMiddleActive},
    {HintArrowEvents::ShowAlarmButtonFWHintArrow, &HintArrowContext::ShowAlarmButtonFWActive},
    {HintArrowEvents::ShowAlarmButtonAMBHintArrow, &HintArrowContext::ShowAlarmButtonAMBActive},
    {HintArrowEvents::ShowAlarmItemHintArrow, &HintArrowContext::ShowAlarmItemActive},
    {HintArrowEvents::ShowAlarmItemMiddleHintArrow, &HintArrowContext::ShowAlarmItemMiddleActive},
    {HintArrowEvents::ShowFastAlertArrow, &HintArrowContext::ShowFastAlertActive},
    {HintArrowEvents::ShowResuceHelicopterArrow, &HintArrowContext::ShowRescueHelicopterActive},
    {HintArrowEvents::ShowFireHelicopterArrow, &HintArrowContext::ShowFireHelicopterActive},
    {HintArrowEvents::ShowAESelect, &HintArrowContext::ShowAESelectArrow},
    {HintArrowEvents::ShowAEStartArrow, &HintArrowContext::ShowAEStartArrow},
    {HintArrowEvents::ShowStartOperationArrow, &HintArrowContext::ShowStartOperationArrow},
    {HintArrowEvents::ShowZoomArrow, &HintArrowContext::ShowZoomArrow},
    {HintArrowEvents::ShowScrollArrow, &HintArrowContext::ShowScrollArrow},
    {HintArrowEvents::ShowGoToEventArrow, &HintArrowContext::ShowGoToEventArrow},
    {HintArrowEvents::ShowAEItemArrow, &HintArrowContext::ShowAEItemArrow, true},
    {HintArrowEvents::ShowAEClaimArrow, &HintArrowContext::ShowAEClaimArrow, true},
    {HintArrowEvents::ShowStreetBuildArrow, &HintArrowContext::ShowStreetBuildArrow, true},
    {HintArrowEvents::ShowRequestNewEventArrow, &HintArrowContext::ShowRequestNewEventArrow, true},
};

// Indexed by the enum's number, so both have to change together: Left is 2 and gives -90.
static constexpr float arrowAngles[] = {180, 0, -90, 90, -135, 135, -45, 45};  // in the order of ArrowRotation

void HintArrowContext::SetEventListeners() {
  // All rows share one handler, which therefore takes the whole event and looks at its type to
  // find the flag.
  for (const auto& arrow : arrowSwitches) Listen(arrow.Event, &HintArrowContext::OnSwitchArrow);
  Listen(HintArrowEvents::ShowHintArrow, &HintArrowContext::OnShowHintArrow);
  Listen(HintArrowEvents::HideHintArrow, &HintArrowContext::OnHideHintArrow);
  Listen(HintArrowEvents::HideAllHintArrows, &HintArrowContext::OnHideAllHintArrows);
  Listen(building::BuildEvent::FinishBuildServerRequestSent, &HintArrowContext::OnFinishRequested);
  Listen(building::BuildEvent::FinishBuildServerResponseReceived, &HintArrowContext::OnFinishAnswered);
}

static float GetAngle(ArrowRotation direction) {
  const auto index = static_cast<size_t>(direction);
  // A value beyond the table gives 0, the same angle as Down, instead of reading past the end.
  return index < std::size(arrowAngles) ? arrowAngles[index] : 0;
}

// Whether a vertical arrow would cover neither advice nor a control. Its sides may touch them.
static bool HasRoom(glm::vec3 tip, bool pointsUp) {
  // In screen units. With no width, only the arrow's middle line is tested.
  constexpr glm::vec2 size(0, 88);
  const auto camera = Camera::GetMain();
  const auto point = camera ? camera->ToScreen(tip) : std::nullopt;
  // Screen y grows downwards, so an arrow that points up has its body at larger y than its tip.
  // With the tip at (400, 300), pointing down tests y from 212 to 300 and pointing up tests 300 to
  // 388.
  const glm::vec2 toMiddle(0, pointsUp ? size.y / 2 : -size.y / 2);
  // Without a camera or a screen point there is no room in either direction, and Update then keeps
  // the arrow in its usual place.
  return point && ui::ScreenPlan::Get().IsFree(Rect::Around(glm::vec2(*point) + toMiddle, size));
}

void HintArrowContext::Update(float seconds) {
  GameContext::Update(seconds);
  if (!ShowHintArrowActive || !followed) return;
  // Read anew each time, so the arrow keeps up with an object that moves.
  const auto target = followed->Target ? followed->Target->GetPosition() : followed->TargetPosition, top = target + followed->Offset;
  // Only an arrow that points down may switch sides, and only if the upper place is taken and the
  // lower one is free. If both are taken it stays above.
  const bool comesFromBelow = followed->Rotation == ArrowRotation::Down && !HasRoom(top, false) && HasRoom(target, true);
  ArrowPosition = comesFromBelow ? target : top;
  // Before :: the language looks only for types and namespaces, so ArrowRotation::Up means the
  // enum although the property of the same name hides it here.
  ArrowRotation = GetAngle(comesFromBelow ? ArrowRotation::Up : followed->Rotation);
}

void HintArrowContext::OnShowHintArrow(const Ptr<HintArrowData>& data) {
  ArrowRotation = GetAngle(data->Rotation);
  // Holds only until the next Update, which puts the target's position plus Offset in its place.
  ArrowPosition = data->Position;
  // A copy, so that later changes to the sender's data don't move the arrow. The target object
  // itself is still shared.
  followed = New<HintArrowData>(*data);
  ShowHintArrowActive = true;
}

void HintArrowContext::OnSwitchArrow(const GameEvent& event) {
  // Data that is not a bool leaves the flag as it was.
  for (const auto& arrow : arrowSwitches)
    if (event.EventType == arrow.Event && event.EventData.Is<bool>()) this->*arrow.Flag = event.EventData.As<bool>();
}

void HintArrowContext::OnHideAllHintArrows() {
  // This also puts out the free arrow, since SetActiveHintArrow has a row in the table. The target
  // in followed stays.
  for (const auto& arrow : arrowSwitches)
    if (!arrow.OutlastsHideAll) this->*arrow.Flag = false;
}

}  // namespace vantor::hintarrow
