#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsContext.h"
#include "game/Features/AutoMissions/Data/RequestedUnitItemsData.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/HelicopterButtonContext.h"
#include "game/Features/RealTimeOperations/UI/PlaneButtonContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RealTimeOperations/UI/UnitPool.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/UI/Contexts/WindowUIContext.h"

namespace vantor::realtimeoperations {

using automissions::AutoMissionEvent;
using diagnostics::CheatCallInPresets;
using operations::RealTimeOperationEvent;

FIELDS_OF(OperationAlertingContext, BASE(GameContext), UnitItemsF, UnitItemsR, UnitItemsP, UnitItemsT, UnitItems, UnitItemsAll,
          VisibleUnitItemsCount, HighlightedButton, ShowOrderList, UnitsMaximum, VehicleMaximum, HelicopterMaximum, ShipMaximum,
          AirplaneMaximum, UnitsCalledIn, VehicleCalledIn, HelicopterCalledIn, ShipCalledIn, AirplaneCalledIn, CallInPresetCost,
          CallInPresetSurcharge, CallInPresetAvailable, FastAlarmWasClicked, HighlightFastAlarmButton, CancelAutoMissions, RescueHeli,
          FireHeli, Plane, OnFW, OnAMB, OnPOL, OnTHW, OnClose, OnFastAlarmButtonPressed)

OperationAlertingContext::OperationAlertingContext(RealTimeContext* screen)
    : CancelAutoMissions(AddSubContext<automissions::CancelAutoMissionsContext>()),
      RescueHeli(AddSubContext<HelicopterButtonContext>(HelicopterButtonContext::Rescue)),
      FireHeli(AddSubContext<HelicopterButtonContext>(HelicopterButtonContext::Fire)),
      Plane(AddSubContext<PlaneButtonContext>()),
      screen(screen),
      unitPool(New<UnitPool>()),
      presetUnits(New<automissions::RequestedUnitItemsData>()) {
  presetUnits->IsFastAlarm = true;
}

OperationAlertingContext::~OperationAlertingContext() = default;

void OperationAlertingContext::SetEventListeners() {
  using Panel = OperationAlertingContext;
  Listen(units::UnitEvent::AvailableUnitsChanged, &Panel::OnAvailableUnitsChanged);
  Listen(RealTimeOperationEvent::UnitCalledIn, &Panel::OnUnitCalledIn);
  Listen(RealTimeOperationEvent::PresetUnitsCalledIn, &Panel::OnPresetUnitsCalledIn);
  Listen(RealTimeOperationEvent::UnitCalledBack, &Panel::OnUnitCalledBack);
  Listen(RealTimeOperationEvent::UnitCallInRequestType, &Panel::OnUnitCallInRequestType);
  Listen(tutorial::TutorialEvent::AllUnitsCalledIn, &Panel::CloseOrderListWindow);
  Listen(operations::RealTimeOperationAction::FinishRealTimeOperation, &Panel::CloseOrderListWindow);
  Listen(operations::RealTimeOperationAction::CancelRealTimeOperation, &Panel::CloseOrderListWindow);
  Listen(AutoMissionEvent::OpenCancelAutoMissions, &Panel::CloseOrderListWindow);
  Listen(RealTimeOperationEvent::SetAlarmNEFUnitInteractable, &Panel::OnSetAlarmNEFUnitInteractable);
  Listen(RealTimeOperationEvent::SetAlarmRTWUnitInteractable, &Panel::OnSetAlarmRTWUnitInteractable);
  Listen(automissions::AutoMissionAction::PresetRequestCallback, &Panel::OnFastAlarmButtonPressed);
  for (const auto event : {RealTimeOperationEvent::SpecialUnitButtonRHClicked, RealTimeOperationEvent::SpecialUnitButtonFHClicked})
    Listen(event, &Panel::OnOtherButtonPressed);
}

void OperationAlertingContext::OnOperationStarted(const operations::OperationData& operation) {
  unitPool = New<UnitPool>(operation);
  FastAlarmWasClicked = false;
  UnitsCalledIn = VehicleCalledIn = HelicopterCalledIn = ShipCalledIn = AirplaneCalledIn = 0;
  VehicleMaximum = operation.MaxVehicles;
  HelicopterMaximum = operation.MaxHelicopter;
  ShipMaximum = operation.MaxShips;
  AirplaneMaximum = operation.MaxAirplanes;
  UnitsMaximum = VehicleMaximum + HelicopterMaximum + ShipMaximum + AirplaneMaximum;
  Refresh();
  HighlightFastAlarmButton = true;
  CloseOrderListWindow();
}

// --- Counting

UnitCategory OperationAlertingContext::getUnitCategory(const std::string& unitType) {
  using enum UnitCategory;
  static const std::map<std::string, UnitCategory> categories{
      {"F_CAR_TL", VEHICLE}, {"F_CAR_DL", VEHICLE}, {"F_CAR_RW", VEHICLE},  {"R_CAR_NA", VEHICLE}, {"R_CAR_RW", VEHICLE},
      {"R_CAR_SH", VEHICLE}, {"P_CAR_SW", VEHICLE}, {"P_CAR_SEK", VEHICLE}, {"T_CAR_AW", VEHICLE}, {"T_CAR_KF", VEHICLE},
      {"T_CAR_IG", VEHICLE}, {"T_CAR_SH", VEHICLE}, {"F_CAR_LB", SHIP},     {"R_CAR_RB", SHIP},    {"T_CAR_BH", HELICOPTER},
      {"S_CAR_RH", SPECIAL}, {"S_CAR_LH", SPECIAL}, {"F_CAR_LF", AIRPLANE}};
  const auto found = categories.find(unitType);
  return found == categories.end() ? NONE : found->second;
}

// How many more units of a category may come.
int OperationAlertingContext::GetRoom(UnitCategory category) const {
  const int inAll = UnitsMaximum - UnitsCalledIn;
  if (category == UnitCategory::VEHICLE) return std::min(inAll, VehicleMaximum - VehicleCalledIn);
  if (category == UnitCategory::SHIP) return std::min(inAll, ShipMaximum - ShipCalledIn);
  if (category == UnitCategory::HELICOPTER) return std::min(inAll, HelicopterMaximum - HelicopterCalledIn);
  if (category == UnitCategory::AIRPLANE) return std::min(inAll, AirplaneMaximum - AirplaneCalledIn);
  return inAll;
}

bool OperationAlertingContext::IsUnitCategoryFull(const std::string& unitType) const { return GetRoom(getUnitCategory(unitType)) <= 0; }

void OperationAlertingContext::CountUnit(const std::string& unitType, int change) {
  const auto category = getUnitCategory(unitType);
  UnitsCalledIn = UnitsCalledIn + change;
  if (category == UnitCategory::VEHICLE) VehicleCalledIn = VehicleCalledIn + change;
  if (category == UnitCategory::SHIP) ShipCalledIn = ShipCalledIn + change;
  if (category == UnitCategory::HELICOPTER) HelicopterCalledIn = HelicopterCalledIn + change;
  if (category == UnitCategory::AIRPLANE) AirplaneCalledIn = AirplaneCalledIn + change;
  Refresh();
}

void OperationAlertingContext::OnUnitCalledIn(const std::string& unitType) {
  if (TypeIdComparator::IsSpecialUnit(unitType)) return;
  unitPool->Remove(unitType);
  CountUnit(unitType, 1);
}

void OperationAlertingContext::OnUnitCalledBack(const std::string& unitType) {
  if (TypeIdComparator::IsSpecialUnit(unitType)) return;
  ++unitPool->returnedUnits[unitType];
  CountUnit(unitType, -1);
}

void OperationAlertingContext::OnPresetUnitsCalledIn(const Ptr<List<std::string>>& unitTypes) {
  for (const auto& unitType : *unitTypes) OnUnitCalledIn(unitType);
}

// --- The departments' lists

void OperationAlertingContext::OnAvailableUnitsChanged(int playerEntityId) {
  PlayerEntityId = playerEntityId;
  Refresh();
}

void OperationAlertingContext::Refresh() {
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCountChanged, Ptr(this));
  const auto& teams = *screen->RescueTeamContext->windowContext;
  if (teams.UnitItemsF.IsEmpty() && teams.UnitItemsR.IsEmpty() && teams.UnitItemsP.IsEmpty() && teams.UnitItemsT.IsEmpty()) return;
  UnitItemsF.Assign(teams.UnitItemsF);
  UnitItemsR.Assign(teams.UnitItemsR);
  UnitItemsP.Assign(teams.UnitItemsP);
  UnitItemsT.Assign(teams.UnitItemsT);
  UpdateBlockedUnits(UnitItems);
  UpdatePreset();
}

void OperationAlertingContext::UpdateBlockedUnits(const UnitItemList& items) const {
  if (items.IsEmpty()) return;
  const auto units = EntityManager->GetComponent<units::AvailableUnitsComponent>(PlayerEntityId);
  for (const auto& item : items) {
    item->CountBlockedByAutoMission = units->GetBlockedUnitsByAutoMission(item->Type);
    item->CountBlockedByRent = units->GetBlockedUnitsByRent(item->Type);
  }
}

void OperationAlertingContext::OnFW() {
  ProcessAlertButton(OrderListCategories::FW, UnitItemsF, RealTimeOperationEvent::AlertMenuFWOpened);
}
void OperationAlertingContext::OnAMB() {
  ProcessAlertButton(OrderListCategories::AMB, UnitItemsR, RealTimeOperationEvent::AlertMenuAMBOpened);
}
void OperationAlertingContext::OnPOL() {
  ProcessAlertButton(OrderListCategories::POL, UnitItemsP, RealTimeOperationEvent::AlertMenuPOLOpened);
}
void OperationAlertingContext::OnTHW() {
  ProcessAlertButton(OrderListCategories::THW, UnitItemsT, RealTimeOperationEvent::AlertMenuTHWOpened);
}

void OperationAlertingContext::ProcessAlertButton(OrderListCategories category, const UnitItemList& items, EventWith<> openedEvent) {
  OnOtherButtonPressed();
  if (GameSession::Instance().IsRealTimeEventTimerNotRunning()) return;
  if (HighlightedButton == static_cast<int>(category)) return CloseOrderListWindow();
  UpdateBlockedUnits(items);
  UnitItems.Clear();
  for (const auto& item : items)
    if (item->CountMaximum > 0 || item->CountBorrowed > 0) UnitItems.Add(item);
  VisibleUnitItemsCount = int(std::ranges::count_if(items, [](const auto& item) { return item->CountMaximum > 0; }));
  HighlightedButton = static_cast<int>(category);
  EventManager->QueueEvent(openedEvent);
  ShowOrderList = true;
}

void OperationAlertingContext::OnOtherButtonPressed() {
  HighlightFastAlarmButton = false;
  screen->UI->HidePanelSettings();
}

void OperationAlertingContext::CloseOrderListWindow() {
  HighlightedButton = static_cast<int>(OrderListCategories::Closed);
  EventManager->QueueEvent(RealTimeOperationEvent::AlertMenuClosed);
  ShowOrderList = false;
}

static void SetAlarmUnitInteractable(std::string_view unitType, const OperationAlertingContext::UnitItemList& items, bool isInteractable) {
  for (const auto& item : items)
    if (item->Type.Get() == unitType) item->BlockedByTutorial = !isInteractable;
}

void OperationAlertingContext::OnSetAlarmNEFUnitInteractable(bool isInteractable) {
  SetAlarmUnitInteractable("R_CAR_NA", UnitItemsR, isInteractable);
}
void OperationAlertingContext::OnSetAlarmRTWUnitInteractable(bool isInteractable) {
  SetAlarmUnitInteractable("R_CAR_RW", UnitItemsR, isInteractable);
}

// --- Calling one unit

void OperationAlertingContext::OnUnitCallInRequestType(const Ptr<CallinUnitData>& call) {
  if (TypeIdComparator::IsSpecialUnit(call->UnitType))
    return EventManager->QueueEvent(inventory::InventoryAction::UseSpezialCar, call->UnitType);
  if (IsUnitCategoryFull(call->UnitType)) return;
  const auto payment = New<currency::CheckBalanceData>();
  payment->Action = NewEvent(RealTimeOperationEvent::UnitCallInRequestTypeCheckedBalance, call);
  payment->CreditsCost = call->CreditsCost;
  EventManager->QueueEvent(currency::CurrencyAction::CheckBalance, payment);
}

// --- The fast alarm

static int GetFastAlarmPrice(int unitCosts) {
  return int(float(unitCosts) * hqlevel::CurrentHqLevelData::GetInstance().QuickScalingFactor);
}

// Price and room follow the units that are free.
void OperationAlertingContext::UpdatePreset() {
  presetUnits->items.clear();
  for (const auto* items : {&UnitItemsF, &UnitItemsR, &UnitItemsP, &UnitItemsT}) UpdateBlockedUnits(*items);
  for (const auto& unitType : unitPool->minimalUnitPool) AddPresetUnit(unitType, true);
  for (const auto& unitType : unitPool->extraUnitPool) AddPresetUnit(unitType, false);
  for (const auto& item : presetUnits->items) item->ReturnedCount = unitPool->returnedUnits[item->UnitItem->Type];
  presetUnits->SortItems();
  const int unitCosts = presetUnits->CalculateCost();
  CallInPresetCost = GetFastAlarmPrice(unitCosts);
  CallInPresetSurcharge = CallInPresetCost - unitCosts;
  CallInPresetAvailable = HasRoomForPreset();
  EventManager->QueueEvent(AutoMissionEvent::UpdateCancelAutoMissions, presetUnits);
}

void OperationAlertingContext::AddPresetUnit(const std::string& unitType, bool isRequired) {
  for (const auto* items : {&UnitItemsF, &UnitItemsR, &UnitItemsP, &UnitItemsT})
    for (const auto& item : *items)
      if (item->Type.Get() == unitType) return presetUnits->AddItem(item, isRequired ? 1 : 0, isRequired ? 0 : 1);
}

bool OperationAlertingContext::HasRoomForPreset() const {
  std::map<UnitCategory, int> counts;
  for (const auto& item : presetUnits->items) counts[getUnitCategory(item->UnitItem->Type)] += item->GetFastAlarmCount();
  const int total = presetUnits->GetFastAlarmCount();
  return total > 0 && total <= GetRoom(UnitCategory::NONE) &&
         std::ranges::all_of(counts, [this](const auto& count) { return count.second <= GetRoom(count.first); });
}

void OperationAlertingContext::OnFastAlarmButtonPressed() {
  screen->UI->HidePanelSettings();
  if (GameSession::Instance().IsRealTimeEventTimerNotRunning()) return;
  FastAlarmWasClicked = CheatCallInPresets::IsActive;
  if (!CheatCallInPresets::IsActive && presetUnits->HasBlockedMinimalUnits())
    return EventManager->QueueEvent(AutoMissionEvent::OpenCancelAutoMissions, presetUnits);
  const auto alarm = New<FastAlarmData>();
  alarm->Surcharge = CallInPresetSurcharge;
  for (const auto& item : presetUnits->items)
    if (item->GetFastAlarmCount() > 0) alarm->Units[item->UnitItem->Type] = item->GetFastAlarmCount();
  const auto payment = New<currency::CheckBalanceData>();
  payment->Action = NewEvent(RealTimeOperationEvent::UnitCallInPresetCheckedBalance, alarm);
  payment->CreditsCost = CallInPresetCost;
  EventManager->QueueEvent(currency::CurrencyAction::CheckBalance, payment);
}

}  // namespace vantor::realtimeoperations
