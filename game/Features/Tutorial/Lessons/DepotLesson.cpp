/*
 * Runs depot purchases from a table that a derived lesson supplies through GetPurchases. The
 * purchase in progress is not stored: FindPurchase derives it from the current sub-step, and the
 * shop, placement and server handlers act on the result. A purchase goes from choosing to placing
 * to awaiting the server, and an abort or a missing construction sends it back to choosing. The
 * last depot is then awaited with the data in depotWait, after which the lesson checks that the
 * buildings are connected to the street.
 */
#include "game/Features/Tutorial/Lessons/DepotLesson.h"

#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Systems/StreetConnections.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Tutorial/Lessons/DepotHintController.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::tutorial {

using building::BuildingContextMenuEvent;
using constructions::ConstructionAction;
using constructions::ConstructionEvent;
using hintarrow::RingMenuArrowRotation;
using positioning::PositioningAction;
using positioning::PositioningEvent;
using shop::ShopUIEvent;

// The buttons of the positioning menu, in the order of the ring.
static constexpr int confirmItem = 0, cancelItem = 1, rotateItem = 2;
static constexpr auto confirmArrow = RingMenuArrowRotation::Button01, rotateArrow = RingMenuArrowRotation::Button04;

static constexpr glm::vec3 cameraFromDepot{24, 50, -32};  // keeps the ring menu clear of the supervisor

void DepotLesson::SetEventListeners() {
  HqLesson::SetEventListeners();
  Listen(TutorialEvent::BuildingPreMenuClicked, &DepotLesson::OnBuildingPreMenuClicked);
  Listen(BuildingContextMenuEvent::OnBuildAbort, &DepotLesson::OnBuildAbort);
  Listen(PositioningAction::PositioningFailedInfoWindowClosed, &DepotLesson::OnBuildAbort);
  Listen(building::BuildEvent::StartBuildServerResponseReceived, &DepotLesson::OnBuildAnswered);
  Listen(TutorialEvent::FallBack, &DepotLesson::OnFallBackToStep);
  Listen(PositioningEvent::PositioningStarted, &DepotLesson::OnPositioningStarted);
  Listen(PositioningEvent::PositioningChanged, &DepotLesson::OnPositioningChanged);
  Listen(BuildingContextMenuEvent::PositioningMenuOpened, &DepotLesson::GuidePlacement);
  Listen(depotWait.Built, &DepotLesson::OnDepotBuilt);
  Listen(constructions::RoutingEvents::StreetsUpdated, &DepotLesson::OnStreetsUpdated);
  Listen(ConstructionEvent::ResponseAllConnectedToExit, &DepotLesson::OnResponseAllConnectedToStreet);
}

Ptr<TutorialHintController> DepotLesson::CreateHintController() { return New<DepotHintController>(depotWait.Wait, depotWait.TypeId); }

static bool HasUnit(const std::string& unitTypeId) {
  const auto units = player::GetPlayerComponent<units::AvailableUnitsComponent>();
  return units && units->GetExistingOwnedUnits(unitTypeId) > 0;
}

void DepotLesson::Update() {
  HqLesson::Update();
  // Polling also notices a depot that finished without this lesson seeing an event. Either sign is
  // enough: the depot is listed as finished, or the player owns a unit of UnitTypeId.
  if (IsInStep(depotWait.Wait) && (Depots->Finished.contains(depotWait.TypeId) || HasUnit(depotWait.UnitTypeId))) Queue(depotWait.Built);

  // The server may accept a depot after the lesson has treated the purchase as cancelled. It cannot be bought twice.
  const auto* purchase = FindPurchase();
  // This covers the whole range from Choose to AwaitServer, so a late acceptance also takes the
  // player out of the shop sub-steps.
  if (purchase && IsPlaced(purchase->TypeId)) GoToStepAfter(purchase->AwaitServer);
}

// The range includes sub-steps that the table does not name: TutorialStep02_03_B lies between
// Choose and Place of the fire depot and still belongs to its purchase. The ranges must not
// overlap, because the first match wins.
const DepotLesson::Purchase* DepotLesson::FindPurchase() const {
  for (const auto& purchase : GetPurchases())
    if (IsInRange(purchase.Choose, purchase.AwaitServer)) return &purchase;
  return nullptr;
}

// True from Choose up to, but not including, Place.
bool DepotLesson::IsChoosing() const {
  const auto* purchase = FindPurchase();
  return purchase && !IsInRange(purchase->Place, purchase->AwaitServer);
}

// --- The shop

void DepotLesson::AskToBuy(const char* typeId, HintId hint) {
  // The shop button has to be exempted from the lock, since the purchase starts there. EndPurchase
  // switches off the two shop markers that are queued below.
  LockHq({Hud::SetShopButtonInteractable});
  Queue(ui::MenuBarUIEvent::BlockShopButtons, true);
  Queue(ShopUIEvent::HintArrowBuildingButton, true);
  Queue(ShopUIEvent::EnableHintArrowShopItem, std::string(typeId));
  ShowHint(hint);
  PointAt(HintArrowEvents::ShowShopHintArrow);
}

// The shop can also be opened when no depot is being chosen, and then its events must not move the
// arrow.
void DepotLesson::PointInShop(EventWith<bool> arrow) {
  if (!IsChoosing()) return;
  HideHint();
  PointAt(arrow);
}

// Closing the shop without a choice leaves the sub-step unchanged, so the arrow has to return to
// the shop button. Once placing has begun, no arrow is shown here.
void DepotLesson::OnShopWindowClosed() {
  HqLesson::OnShopWindowClosed();
  if (IsChoosing()) PointAt(HintArrowEvents::ShowShopHintArrow);
}

// --- The placement

std::function<void()> DepotLesson::Placing(glm::vec3 cameraPosition, HintId hint) {
  // The returned function runs when its sub-step starts, long after this call has returned, so the
  // position and the hint are captured by value.
  return [=, this] {
    PointAt({});
    Queue(Hud::SetShopButtonInteractable, false);
    MoveCameraToPosition(cameraPosition, CameraDelay);
    ShowHint(hint);
  };
}

// Must run while a purchase is in progress, because the result of FindPurchase is used without a
// null check. As the start of an AwaitServer sub-step it meets this condition.
void DepotLesson::EndPurchase() {
  HideHint();  // the answer may take a while
  Queue(ShopUIEvent::DisableHintArrowShopItem, std::string(FindPurchase()->TypeId));
  Queue(ShopUIEvent::HintArrowBuildingButton, false);
  Queue(HintArrowEvents::HideRingMenuArrow);
}

// Serves both a cancelled and a failed placement. While the player is still choosing there is
// nothing to take back, so the sub-step is not restarted.
void DepotLesson::OnBuildAbort() {
  if (const auto* purchase = FindPurchase(); purchase && !IsChoosing()) GoToStep(purchase->Choose);
}

// If the server has accepted the depot, its construction has begun by the time this event is handled.
void DepotLesson::OnBuildAnswered() { Queue(TutorialEvent::FallBack); }

// Still being in AwaitServer means that no construction has started, so the player chooses again.
// After an accepted depot the sub-step has moved on and nothing happens.
void DepotLesson::OnFallBackToStep() {
  if (const auto* purchase = FindPurchase(); purchase && IsInStep(purchase->AwaitServer)) GoToStep(purchase->Choose);
}

void DepotLesson::OnPositioningStarted() {
  const auto* purchase = FindPurchase();
  if (!purchase) return;
  GoToStep(purchase->Place);  // the shop starts the placement after a delay, during which the purchase may have been cancelled
  MoveToSite(*purchase);
  auto turn = New<positioning::RotatePositionData>();
  // The fire depot starts at FacingTheStreet and only needs confirming. The doctor and ambulance
  // depots start at North, so the player has to turn them to East first.
  turn->Rotation = purchase->StartRotation;
  Queue(PositioningAction::RotatePosition, turn);
  Queue(PositioningEvent::DeselectObject);
}

void DepotLesson::MoveToSite(const Purchase& purchase) {
  auto change = New<positioning::ChangePositionData>();
  change->Position = purchase.Site;
  Queue(PositioningAction::ChangePosition, change);
}

void DepotLesson::OnPositioningChanged(const Ptr<positioning::PositioningChangedData>& data) {
  const auto* purchase = FindPurchase();
  if (!purchase || !IsInStep(purchase->Place)) return;
  // The correction ends by itself: once the reported position equals Site, no further move is
  // queued. GuidePlacement can still use the data of the rejected move, because for a pinned depot
  // it reads only the rotation.
  if (purchase->IsPinned && data->NewPosition != purchase->Site) MoveToSite(*purchase);
  GuidePlacement(data);
}

// Tests a given rotation, not the current one, so that GuidePlacement can ask about turns the
// player has not made yet. The tiles must be free in that rotation and a street must lie at the
// door. The entity must have a ShapeComponent.
bool DepotLesson::FitsAtStreet(const positioning::PositioningChangedData& depot, GridRotation rotation) const {
  const auto& shape = *EntityManager->GetComponent<constructions::ShapeComponent>(depot.EntityId);
  if (!positioning::PositioningSystem::GridTileUsage->IsFree(depot.NewPosition, shape.Tiles, rotation)) return false;
  const auto& streets = *constructions::ConstructionSystem::Instance->Streets;
  return streets.FindStreetAtDoor(1, rotation, depot.NewPosition, shape.GetWidth(), shape.GetHeight()).has_value();
}

// The arrow shows how to finish. A pinned depot leaves no other choice.
void DepotLesson::GuidePlacement(const Ptr<positioning::PositioningChangedData>& data) {
  const auto* purchase = FindPurchase();
  if (!purchase || !IsInStep(purchase->Place)) return;
  const auto facesStreet = [&](GridRotation rotation) {
    return purchase->IsPinned ? rotation == FacingTheStreet : FitsAtStreet(*data, rotation);
  };
  // A pinned depot at North is not placed yet, but the search below finds East, so the player is
  // told to rotate. At East the arrow moves to the confirm button. The hint to move the depot can
  // appear only for an unpinned one that fits in no rotation.
  const bool isPlaced = facesStreet(data->NewRotation);
  if (!isPlaced && std::ranges::none_of(ValuesOf<GridRotation>(), facesStreet)) {
    ShowHint(HintId::MoveDepot);
    return Queue(HintArrowEvents::HideRingMenuArrow);
  }
  ShowHint(isPlaced ? HintId::TutorialStep02_TUT_010_C : HintId::TutorialStep02_TUT_011_A);
  Queue(HintArrowEvents::ShowRingMenuArrow, isPlaced ? confirmArrow : rotateArrow);
  if (!purchase->IsPinned) return;
  // At North this is item 2, and items 0 and 1 are deactivated; after the turn to East it is item
  // 0. The choice is renewed with each change of position or rotation.
  const int usableItem = isPlaced ? confirmItem : rotateItem;
  for (const int item : {confirmItem, cancelItem, rotateItem})
    Queue(item == usableItem ? EventWith<int>(BuildingContextMenuEvent::ActivatePositioningItem)
                             : BuildingContextMenuEvent::DeactivatePositioningItem,
          item);
}

// --- The construction

void DepotLesson::AddDepotWait(const DepotWait& wait) {
  // Has to be stored before SetEventListeners and CreateHintController run, because they read the
  // event, the sub-step and the type from it.
  depotWait = wait;
  AddSubStep(wait.Wait, wait.Built, &DepotLesson::WaitForDepot);
  AddSubStep(wait.Connect, TutorialEvent::AllBuildingsConnectedToStreet, &DepotLesson::CheckConnections);
}

void DepotLesson::WaitForDepot() {
  const std::string typeId = depotWait.TypeId;
  // A resumed lesson may find the depot finished already, and then goes straight to the connection
  // check.
  if (Depots->Finished.contains(typeId)) return GoToStep(depotWait.Connect);
  SaveProgress();
  LockHq();
  // Must follow LockHq, which makes this depot unselectable along with the others. The player has
  // to select it to reach the button that finishes it.
  Queue(ConstructionAction::SetSelectable, typeId);
  Queue(ConstructionAction::SetNotMovable, typeId);
  PointAt({});
  ShowHint(depotWait.Hint);
  const auto depot = shell::FindModel<constructions::MapContext>()->FindBuildingPosition(typeId);
  ShowPlace(depot, depot + cameraFromDepot);
  Queue(depotWait.Prompted);
}

void DepotLesson::OnDepotBuilt() {
  if (IsInStep(depotWait.Wait)) Queue(depotWait.SpedUp);
}

// --- The streets

void DepotLesson::CheckConnections() {
  SaveProgress();
  LockHq();
  Queue(Hud::CloseRingMenu);
  Queue(HintArrowEvents::HideAllHintArrows);
  Queue(ConstructionEvent::RequestAllConnectetToExit);
}

// Asks again after each street update, so that a depot the player has moved gets a new answer. The
// request is sent in any sub-step, and the handler below ignores answers outside Connect.
void DepotLesson::OnStreetsUpdated() { Queue(ConstructionEvent::RequestAllConnectetToExit); }

// Only a negative answer needs work here; the sub-step itself ends on
// AllBuildingsConnectedToStreet.
void DepotLesson::OnResponseAllConnectedToStreet(bool areConnected) {
  if (!areConnected && IsInStep(depotWait.Connect)) AskToReconnect();
}

// Streets cannot be built at this point, so the depot has to move.
void DepotLesson::AskToReconnect() {
  ShowHint(HintId::BuildingsNotConnected_TUT_013_A);
  // Lifts the selection lock from CheckConnections and the movement lock from WaitForDepot.
  // Without both, the player could not move the depot.
  for (const auto action : std::initializer_list<EventWith<std::string>>{ConstructionAction::SetSelectable, ConstructionAction::SetMovable})
    Queue(action, std::string(depotWait.TypeId));
}

}  // namespace vantor::tutorial
