/*
 * Moves a single hint from the waiting depot to its ring menu and on to the button in the finish
 * window, following the menu events. Closing the menu or the window leads back to PointAtDepot.
 * ringMenuOpen and finishBuildingWindowOpened are shared by the handlers, and while either is set
 * the arrow on the map stays away.
 */
#include "game/Features/Tutorial/Lessons/DepotHintController.h"

#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::tutorial {

using building::BuildingContextMenuEvent;

static constexpr glm::vec3 buildingArrowOffset{0, 5, 0};
static constexpr auto finishBuildArrow = hintarrow::RingMenuArrowRotation::Button02;  // the help button comes first

void DepotHintController::SetEventListeners() {
  Listen(waiting, &DepotHintController::PointAtDepot);
  Listen(BuildingContextMenuEvent::SelectionChanged, &DepotHintController::OnSelectionChanged);
  Listen(TutorialEvent::CloseRingMenu, &DepotHintController::OnRingMenuClosed);
  Listen(BuildingContextMenuEvent::OnFinishBuildButtonClicked, &DepotHintController::OnFinishBuildWindowOpened);
  Listen(TutorialEvent::FinishBuildWindowClosedDelayed, &DepotHintController::OnFinishBuildWindowClosed);
}

void DepotHintController::PointAtDepot() {
  if (!IsInStep(waiting) || ringMenuOpen || finishBuildingWindowOpened) return;
  ShowHintArrow(shell::FindModel<constructions::MapContext>()->FindBuildingPosition(typeId), buildingArrowOffset);
}

// An empty selection or a building of another type leaves the flags alone; OnRingMenuClosed does
// the resetting.
void DepotHintController::OnSelectionChanged(const core::GameEvent& event) {
  const auto construction = event.CastEventDataAllowNull<Ptr<constructions::ConstructionContext>>();
  if (!IsInStep(waiting) || !construction || construction->TypeId.Get() != typeId) return;
  ringMenuOpen = true;
  finishBuildingWindowOpened = false;
  Fire(HintArrowEvents::HideHintArrow);
  Queue(HintArrowEvents::ShowRingMenuArrow, finishBuildArrow);
}

// The exchange clears the flag before PointAtDepot reads it, and ignores the closing of a menu
// that was not this depot's.
void DepotHintController::OnRingMenuClosed() {
  if (!std::exchange(ringMenuOpen, false)) return;
  Fire(HintArrowEvents::HideRingMenuArrow);
  PointAtDepot();
}

void DepotHintController::OnFinishBuildWindowOpened() {
  if (!IsInStep(waiting)) return;
  finishBuildingWindowOpened = true;
  Fire(HintArrowEvents::HideHintArrow);
  Fire(HintArrowEvents::ShowEMButtonArrow, true);
}

// Not tied to the waiting sub-step, so the flag and the button arrow are reset even if the lesson
// has moved on.
void DepotHintController::OnFinishBuildWindowClosed() {
  finishBuildingWindowOpened = false;
  Fire(HintArrowEvents::ShowEMButtonArrow, false);
  PointAtDepot();
}

}  // namespace vantor::tutorial
