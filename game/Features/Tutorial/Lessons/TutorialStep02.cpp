/*
 * Defines the course of this lesson: a welcome, the fire depot, the street, the doctor and
 * ambulance depots, the wait for all construction, and the operation map. CreateSubSteps pairs
 * each sub-step with the event that ends it, while the purchase table tells DepotLesson which
 * sub-steps belong to which depot, so the two must agree. Each buying function checks whether its
 * depot exists and jumps ahead if so, which lets GetResumePoint restart the purchases from the
 * first one.
 */
#include "game/Features/Tutorial/Lessons/TutorialStep02.h"

#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::tutorial {

using constructions::ConstructionEvent;
using enum TutorialStepEvent;
using enum HintId;

static constexpr glm::vec3 hqView{23, 54, 30};
static constexpr glm::vec3 fireDepotView{-19, 50, 49};
static constexpr glm::vec3 doctorDepotView{-19, 50, 21};
static constexpr glm::vec3 ambulanceDepotView{-19, 50, 61};

std::span<const DepotLesson::Purchase> TutorialStep02::GetPurchases() const {
  // Static, because the returned span only refers to the array. IsPinned keeps its default, so all
  // three depots are held at their sites.
  static const Purchase purchases[] = {
      {BuiltDepots::FireRescue, TutorialStep02_03_A, TutorialStep02_03_C, TutorialStep02_03_D, {165, 107}, FacingTheStreet},
      {BuiltDepots::Doctor, TutorialStep02_06_A, TutorialStep02_06_B, TutorialStep02_06_C, {165, 121}, GridRotation::North},
      {BuiltDepots::Ambulance, TutorialStep02_07_A, TutorialStep02_07_B, TutorialStep02_07_C, {165, 101}, GridRotation::North}};
  return purchases;
}

void TutorialStep02::CreateSubSteps() {
  using enum TutorialEvent;
  constexpr auto confirmed = building::BuildingContextMenuEvent::OnBuildConfirm;
  constexpr auto started = building::BuildEvent::ConstructionStarted;

  AddSubStep(TutorialStep02_01_A, EndSupervisorHint, &TutorialStep02::Welcome);

  AddSubStep(TutorialStep02_03_A, BuildingMenuOpened, &TutorialStep02::BuyFireDepot);
  AddSubStep(TutorialStep02_03_B, RWDepotIsChoosed, [this] { ShowHint(TutorialStep02_TUT_010_D); });
  AddSubStep(TutorialStep02_03_C, confirmed, Placing(fireDepotView, TutorialStep02_TUT_010_C));
  AddSubStep(TutorialStep02_03_D, started, &TutorialStep02::EndPurchase);

  // The street follows the fire depot although its sub-step TutorialStep02_02_A has a lower number
  // than TutorialStep02_03_A. BuyFireDepot jumps to it when the depot exists.
  AddStreetSubSteps();

  AddSubStep(TutorialStep02_06_A, NADepotIsChoosed, &TutorialStep02::BuyDoctorDepot);
  AddSubStep(TutorialStep02_06_B, confirmed, Placing(doctorDepotView, TutorialStep02_TUT_011_A));
  AddSubStep(TutorialStep02_06_C, started, &TutorialStep02::EndPurchase);

  AddSubStep(TutorialStep02_07_A, RRWDepotIsChoosed, &TutorialStep02::BuyAmbulanceDepot);
  AddSubStep(TutorialStep02_07_B, confirmed, Placing(ambulanceDepotView, TutorialStep02_TUT_011_A));
  AddSubStep(TutorialStep02_07_C, started, &TutorialStep02::EndPurchase);
  // Queues the very event that ends it, so it passes without any action by the player.
  AddSubStep(TutorialStep02_07_D, Waited, [this] { Queue(Waited); });
  AddDepotWait({BuiltDepots::Ambulance, "R_CAR_RW", TutorialStep02_07_E, TutorialStep02_07_X, TutorialStep02_TUT_013, RRWBuilt,
                PlayerPromptToSpeedUpBuildRTW, PlayerSpeedsUpBuildRTW});
  // Has no start function; Update watches the buildings and queues the event that ends it.
  AddSubStep(TutorialStep02_07_Y, WaitedForBuildings);

  AddSubStep(TutorialStep02_08_A, EndSupervisorHint, [this] { ShowHint(TutorialStep02_TUT_015); });
  // ReplaceEvent queues the request that ends this sub-step, so the lesson does not wait for an
  // answer to it.
  AddSubStep(TutorialStep02_08_B, Hud::RequestTutorialEvent, [this] { ReplaceEvent(TutorialState::MissionName02); });
  AddMapVisit({TutorialStep02_09, TutorialStep02_10, TutorialStep02_TUT_015_A, TutorialStep02_TUT_016});
}

// The HQ's actual state takes precedence over the stored position: the purchases and the street skip what exists.
TutorialStepEvent TutorialStep02::GetResumePoint(TutorialStepEvent stored) const {
  if (stored == TutorialStep02_01_A) return stored;
  const bool hasDepots = std::ranges::all_of(GetPurchases(), [this](const Purchase& purchase) { return IsPlaced(purchase.TypeId); });
  // With only the ambulance depot missing, the lesson resumes at the fire depot, which jumps to
  // the street; the doctor depot then jumps to TutorialStep02_07_A, where the player is asked to
  // buy.
  if (!hasDepots) return TutorialStep02_03_A;
  // With all depots placed, a stored TutorialStep02_08_A goes back to TutorialStep02_07_E, so
  // construction and connections are checked again. A stored TutorialStep02_10 goes back to
  // TutorialStep02_08_B, which requests the operation again before the map is opened.
  return GetProgressById(stored) < GetProgressById(TutorialStep02_08_B) ? TutorialStep02_07_E : TutorialStep02_08_B;
}

void TutorialStep02::SetEventListeners() {
  DepotLesson::SetEventListeners();
  SetStreetListeners();
  Listen(ConstructionEvent::ConstructionAdded, &TutorialStep02::OnConstructionAdded);
}

void TutorialStep02::OnEnded() {
  DepotLesson::OnEnded();
  // The lesson may end while the player is still drawing the street, so the mode is switched off
  // here as well.
  SetStreetBuildingMode(false);
}

// --- The sub-steps

void TutorialStep02::Welcome() {
  SaveProgress();
  LockHq();
  RemoveEvents({TutorialState::MissionName01});
  MoveCameraToPosition(hqView);
  ShowHint(TutorialStep02_TUT_009);
}

void TutorialStep02::BuyFireDepot() {
  SaveProgress();
  if (IsPlaced(BuiltDepots::FireRescue)) return GoToStep(TutorialStep02_02_A);
  MoveCameraToPosition(StreetView);
  AskToBuy(BuiltDepots::FireRescue, TutorialStep02_TUT_010_B);
}

void TutorialStep02::BuyDoctorDepot() {
  SaveProgress();
  // Comes before the check for an existing depot, so that street building also ends when this
  // purchase is skipped.
  SetStreetBuildingMode(false);
  if (IsPlaced(BuiltDepots::Doctor)) return GoToStep(TutorialStep02_07_A);
  AskToBuy(BuiltDepots::Doctor, TutorialStep02_TUT_011);
}

void TutorialStep02::BuyAmbulanceDepot() {
  SaveProgress();
  if (IsPlaced(BuiltDepots::Ambulance)) return GoToStep(TutorialStep02_07_E);
  AskToBuy(BuiltDepots::Ambulance, TutorialStep02_TUT_012);
}

// The next operation needs the vehicles of all three depots. Their construction goes on while the game is in the background.
void TutorialStep02::Update() {
  DepotLesson::Update();
  if (!IsInStep(TutorialStep02_07_Y)) return;
  const auto& buildings = shell::FindModel<constructions::MapContext>()->Buildings;
  // Any building under construction or being upgraded holds the lesson here, not just the depots.
  // The state is polled in each update, so work that was completed in the background is noticed
  // too.
  if (std::ranges::none_of(buildings, [](const auto& building) { return building->BuildOrUpgradeInProgress.Get(); }))
    Queue(TutorialEvent::WaitedForBuildings);
}

// --- The listeners

void TutorialStep02::OnFallBackToStep() {
  DepotLesson::OnFallBackToStep();
  // The fire depot also falls back from these two sub-steps, which the base leaves alone. The base
  // acts only in AwaitServer, here TutorialStep02_03_D, so the two calls never both restart the
  // purchase.
  if (IsInStep({TutorialStep02_03_B, TutorialStep02_03_C})) GoToStep(TutorialStep02_03_A);
}

void TutorialStep02::OnConstructionAdded() {
  if (IsInStep(TutorialStep02_07_E)) return;  // the ambulance depot has to stay selectable
  // Renews the lock whenever something is added. Streets need their own request because Buildings
  // does not list them.
  MakeDepotsNotSelectable();
  Queue(constructions::ConstructionAction::SetNotSelectable, std::string("STREET"));
}

}  // namespace vantor::tutorial
