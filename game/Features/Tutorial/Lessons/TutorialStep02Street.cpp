#include "engine/Scene/World.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/Tutorial/Behaviours/StreetBuildingForTutorialComponent.h"
#include "game/Features/Tutorial/Lessons/TutorialStep02.h"

namespace vantor::tutorial {

using streetbuilder::StreetBuildingEvent;

static constexpr glm::vec3 streetStart{-34, 0, 46}, aboveTheFlag{0, 6, 0};
static constexpr int tooShortDrag = 15;  // tiles
static constexpr int fullDrag = -113;    // more than enough: the builder stops at the end of the tutorial's street

// The column that the player builds, and the row that leads from it to the exit.
static bool IsTutorialStreetComplete(const positioning::GridTileUsage& usage) {
  constexpr int column = 174, firstY = 101, lastY = 125, row = 113, lastX = 190;
  const auto isFree = [&](int x, int y) { return usage.GetTileUsage({x, y}) == positioning::GridTileUsage::Free; };
  for (int y = firstY; y <= lastY; y += 2)
    if (isFree(column, y)) return false;
  for (int x = column; x <= lastX; x += 2)
    if (isFree(x, row)) return false;
  return true;
}

void TutorialStep02::AddStreetSubSteps() {
  using enum TutorialStepEvent;
  AddSubStep(TutorialStep02_02_A, StreetBuildingEvent::StartStreetBuilding, &TutorialStep02::AskForStreetMode);
  AddSubStep(TutorialStep02_02_B, StreetBuildingEvent::SetHandle, &TutorialStep02::AskForHandle);
  AddSubStep(TutorialStep02_02_C, StreetBuildingEvent::SelectedHandelMoved, &TutorialStep02::AskForDrag);
  AddSubStep(TutorialStep02_02_D, StreetBuildingEvent::DeselectHandel, [this] { PointAt({}); });
  AddSubStep(TutorialStep02_02_E, TutorialEvent::AllStreetTilesBuild, &TutorialStep02::CompleteStreet);
  AddSubStep(TutorialStep02_02_F, building::BuildEvent::ConstructionStarted);
}

void TutorialStep02::SetStreetListeners() {
  Listen(StreetBuildingEvent::EndStreetBuilding, &TutorialStep02::CheckStreet);
  Listen(TutorialEvent::AllStreetTilesBuild, &TutorialStep02::OnHQConnectedToStreet);
  Listen(StreetBuildingEvent::MoveSelectedHandel, &TutorialStep02::OnMoveSelectedHandel);
  Listen(StreetBuildingEvent::DeselectHandel, &TutorialStep02::OnStreetHandleDeselected);
  Listen(StreetBuildingEvent::OnBuildAbort, &TutorialStep02::OnBuildStreetsAbort);
}

void TutorialStep02::SetStreetBuildingMode(bool isActive) {
  if (const auto guides = World::Find<StreetBuildingForTutorialComponent>()) guides->SetStreetBuildingMode(isActive);
  Fire(HintArrowEvents::HideHintArrow);
}

// --- The sub-steps

void TutorialStep02::AskForStreetMode() {
  SaveProgress();
  LockHq({Hud::SetStreetButtonInteractable});
  SetStreetBuildingMode(true);
  MoveCameraToPosition(StreetView);
  ShowHint(wasTouchTooShort ? HintId::StreetTooShort : HintId::TutorialStep02_TUT_STREET_001);
  PointAt(HintArrowEvents::ShowStreetHintArrow);
  Queue(StreetBuildingEvent::EndStreetBuilding);  // which also checks the street
}

void TutorialStep02::AskForHandle() {
  StreetbuildingMotion = {};
  ShowPlace(streetStart, StreetView);
  ShowHint(HintId::TutorialStep02_TUT_STREET_002);
  PointAt(HintArrowEvents::ShowStreetBuildArrow);
  const auto arrow = New<hintarrow::HintArrowData>();
  arrow->Rotation = hintarrow::ArrowRotation::Down;
  arrow->TargetPosition = streetStart;
  arrow->Offset = aboveTheFlag;
  Fire(HintArrowEvents::ShowHintArrow, arrow);
}

void TutorialStep02::AskForDrag() {
  Fire(HintArrowEvents::HideHintArrow);
  ShowHint(HintId::TutorialStep02_TUT_STREET_003);
}

// The player has shown the gesture; the lesson replaces the drawing with the exact street.
void TutorialStep02::CompleteStreet() {
  HideHint();
  DiscardDrawing();
  wasTouchTooShort = std::abs(StreetbuildingMotion.Y) <= tooShortDrag;
  if (wasTouchTooShort) return GoToStep(TutorialStepEvent::TutorialStep02_02_A);
  auto drag = New<positioning::MovePositionData>();
  drag->Move = {fullDrag, fullDrag};
  drag->MoveX4 = {fullDrag / 2 * 2, fullDrag / 2 * 2};
  Queue(StreetBuildingEvent::SetHandle, streetStart);
  Queue(StreetBuildingEvent::MoveSelectedHandel, drag);
  Queue(StreetBuildingEvent::OnBuildConfirm);
  Queue(Hud::CloseRingMenu);
  GoToStep(TutorialStepEvent::TutorialStep02_02_F);
}

void TutorialStep02::DiscardDrawing() {
  Queue(Hud::CloseRingMenu);
  Queue(StreetBuildingEvent::OnBuildAbort);
}

// --- The listeners

void TutorialStep02::CheckStreet() {
  if (!IsInRange(TutorialStepEvent::TutorialStep02_02_A, TutorialStepEvent::TutorialStep02_02_F)) return;
  if (IsTutorialStreetComplete(*positioning::PositioningSystem::GridTileUsage))
    Fire(TutorialEvent::AllStreetTilesBuild);
  else
    GoToStep(TutorialStepEvent::TutorialStep02_02_A);
}

void TutorialStep02::OnHQConnectedToStreet() {
  using enum TutorialStepEvent;
  if (IsInRange(TutorialStep02_02_A, TutorialStep02_02_D)) GoToStep(TutorialStep02_06_A);
}

void TutorialStep02::OnMoveSelectedHandel(const Ptr<positioning::MovePositionData>& data) {
  using enum TutorialStepEvent;
  if (IsInStep({TutorialStep02_02_C, TutorialStep02_02_D})) StreetbuildingMotion += data->Move;
}

void TutorialStep02::OnStreetHandleDeselected() {
  using enum TutorialStepEvent;
  wasTouchTooShort = IsInStep({TutorialStep02_02_B, TutorialStep02_02_C});
  if (IsInStep(TutorialStep02_02_C)) DiscardDrawing();
  if (wasTouchTooShort) GoToStep(TutorialStep02_02_A);
}

void TutorialStep02::OnBuildStreetsAbort() {
  using enum TutorialStepEvent;
  if (IsInRange(TutorialStep02_02_C, TutorialStep02_02_E)) GoToStep(TutorialStep02_02_A);
}

}  // namespace vantor::tutorial
