#include "game/Features/Tutorial/Lessons/TutorialStep06HintController.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::tutorial {

using building::BuildingContextMenuEvent;
using hintarrow::RingMenuArrowRotation;

static constexpr glm::vec3 hqArrowOffset{0, 2, 0};

void TutorialStep06HintController::SetEventListeners() {
  using Self = TutorialStep06HintController;
  Listen(BuildingContextMenuEvent::SelectionChanged, &Self::OnRingMenuOpen);
  Listen(TutorialEvent::CloseRingMenuDelayed, &Self::OnRingMenuClosed);
  Listen(BuildingContextMenuEvent::OnFinishBuildButtonClicked, &Self::OnWindowOpened);
  Listen(BuildingContextMenuEvent::UpgradeWindowClosed, &Self::OnWindowClosed);
  Listen(BuildingContextMenuEvent::FinishUpgradeWindowClosed, &Self::OnWindowClosed);
  Listen(TutorialEvent::FinishBuildWindowClosedDelayed, &Self::SetHintArrowOnHQ);
}

void TutorialStep06HintController::SetHintArrowOnHQ() {
  if (IsGuiding())
    ShowHintArrow(shell::GameContextBehaviour::Instance->GetGameRootContext()->Map->FindBuildingPosition("B_HQ"), hqArrowOffset);
}

void TutorialStep06HintController::OnRingMenuOpen(const core::GameEvent& event) {
  const auto construction = event.CastEventDataAllowNull<Ptr<constructions::ConstructionContext>>();
  if (!IsGuiding() || !construction || !TypeIdComparator::IsHQ(construction->TypeId.Get())) return;
  Queue(HintArrowEvents::HideHintArrow);
  Queue(HintArrowEvents::ShowRingMenuArrow,
        IsInStep(TutorialStepEvent::TutorialStep06_03) ? RingMenuArrowRotation::Button01 : RingMenuArrowRotation::Button08);
  windowOpened = false;
}

void TutorialStep06HintController::OnRingMenuClosed() {
  if (!IsGuiding()) return;
  Queue(HintArrowEvents::HideRingMenuArrow);
  if (!windowOpened) SetHintArrowOnHQ();
}

void TutorialStep06HintController::OnWindowOpened() {
  if (!IsGuiding()) return;
  Queue(HintArrowEvents::HideRingMenuArrow);
  windowOpened = true;
}

void TutorialStep06HintController::OnWindowClosed() {
  constexpr float closingSeconds = .2f;
  EventManager->FireDelayed(closingSeconds, TutorialEvent::FinishBuildWindowClosedDelayed);
}

}  // namespace vantor::tutorial
