#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"

#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsContext.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/AutoMissions/Utils/RequestedUnitItemsData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Game/UnitPool.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterKind.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/HelicopterButtonContext.h"
#include "game/Features/RealTimeOperations/UI/PlaneButtonContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamWindowContext.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/WindowUIContext.h"

namespace vantor::realtimeoperations {

using automissions::AutoMissionEvent;
using operations::RealTimeOperationAction;
using operations::RealTimeOperationEvent;

FIELDS_OF(OperationAlertingContext, BASE(GameContext), UnitItems, HighlightedButton, ShowOrderList, UnitsMaximum, UnitsCalledIn,
          CallInPresetCost, CallInPresetSurcharge, CallInPresetAvailable, HighlightFastAlarmButton, CancelAutoMissions, RescueHeli,
          FireHeli, Plane, OnFW, OnAMB, OnPOL, OnTHW, OnClose, OnFastAlarmButtonPressed)

OperationAlertingContext::OperationAlertingContext(RealTimeContext* screen)
    : CancelAutoMissions(AddSubContext<automissions::CancelAutoMissionsContext>()),
      RescueHeli(AddSubContext<HelicopterButtonContext>(HelicopterKind::Rescue)),
      FireHeli(AddSubContext<HelicopterButtonContext>(HelicopterKind::Fire)),
      Plane(AddSubContext<PlaneButtonContext>()),
      screen(screen) {}

OperationAlertingContext::~OperationAlertingContext() = default;

void OperationAlertingContext::SetEventListeners() {
  using Panel = OperationAlertingContext;
  Listen(RealTimeOperationEvent::OperationStarted, &Panel::OnOperationStarted);
  Listen(RealTimeOperationEvent::UnitCountChanged, &Panel::Refresh);
  Listen(units::UnitEvent::AvailableUnitsChanged, &Panel::Refresh);
  Listen(tutorial::TutorialEvent::AllUnitsCalledIn, &Panel::CloseOrderListWindow);
  Listen(RealTimeOperationEvent::OpenRingMenu, &Panel::UncoverScene);
  Listen(RealTimeOperationAction::FinishRealTimeOperation, &Panel::CloseOrderListWindow);
  Listen(RealTimeOperationAction::CancelRealTimeOperation, &Panel::CloseOrderListWindow);
  Listen(AutoMissionEvent::OpenCancelAutoMissions, &Panel::CloseOrderListWindow);
  Listen(RealTimeOperationEvent::SetAlarmNEFUnitInteractable, &Panel::OnSetAlarmNEFUnitInteractable);
  Listen(RealTimeOperationEvent::SetAlarmRTWUnitInteractable, &Panel::OnSetAlarmRTWUnitInteractable);
  Listen(automissions::AutoMissionAction::PresetRequestCallback, &Panel::OnFastAlarmButtonPressed);
  for (const auto event : {RealTimeOperationEvent::SpecialUnitButtonRHClicked, RealTimeOperationEvent::SpecialUnitButtonFHClicked}) {
    Listen(event, &Panel::OnOtherButtonPressed);
    Listen(event, &Panel::UncoverScene);
  }
}

void OperationAlertingContext::OnOperationStarted() {
  HighlightFastAlarmButton = true;
  hasOfferedAnotherTry = false;
  CloseOrderListWindow();
}

static const rescueteamoverview::RescueTeamWindowContext& GetTeams() { return *GameSession::Instance().RescueTeamContext; }

static std::vector<Ptr<UnitItemContext>> GetAllTeams() {
  std::vector<Ptr<UnitItemContext>> units;
  for (const auto* items : {&GetTeams().UnitItemsF, &GetTeams().UnitItemsR, &GetTeams().UnitItemsP, &GetTeams().UnitItemsT})
    units.insert(units.end(), items->begin(), items->end());
  return units;
}

// Price and room follow the units that are free.
void OperationAlertingContext::Refresh() {
  const auto operation = GameSession::Instance().Operation;
  if (!operation) return;
  const auto& pool = *operation->UnitPool;
  UnitsCalledIn = pool.GetCalledInCount();
  UnitsMaximum = std::max(pool.GetMaximum(), UnitsCalledIn.Get());  // who is missing comes even if there was no room left

  presetUnits = pool.MakeFastAlarm(GetAllTeams());
  CallInPresetSurcharge = presetUnits->GetSurcharge();
  CallInPresetCost = presetUnits->CalculateCost() + CallInPresetSurcharge;
  const bool wasAvailable = CallInPresetAvailable;
  CallInPresetAvailable = pool.HasRoomFor(*presetUnits);
  if (wasAvailable && !CallInPresetAvailable && presetUnits->GetFastAlarmCount() > 0)
    EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, "Operation.NoRoomForAll");
  EventManager->QueueEvent(AutoMissionEvent::UpdateCancelAutoMissions, presetUnits);
}

bool OperationAlertingContext::IsHopeless() const {
  const auto operation = GameSession::Instance().Operation;
  if (!operation || !operation->IsOperationTimerRunning() || TutorialState::IsTutorialActive) return false;
  const bool canFetchSomebody = RescueHeli->Count > 0 && !RescueHeli->Blocked && RescueHeli->HasTarget;
  const bool isHelpOnItsWay = GameSession::Instance().NumberOfOtherSpawns > 0 || !VantorEnviroment::Current().AircraftList.empty();
  if (canFetchSomebody || isHelpOnItsWay) return false;
  const auto isUsedUp = [&](const Ptr<UnitItemContext>& unit) {
    return operation->UnitPool->IsVital(unit->Type) && unit->CountTotal > 0 &&
           unit->CountAvailable + unit->CountBlockedByAutoMission + unit->CountLent <= 0;
  };
  return std::ranges::any_of(GetAllTeams(), isUsedUp);
}

void OperationAlertingContext::Update(float seconds) {
  constexpr float secondsToBeSure = 3;  // a call may be on its way
  GameContext::Update(seconds);
  secondsWithoutHope = IsHopeless() ? secondsWithoutHope + seconds : 0;
  if (secondsWithoutHope < secondsToBeSure || std::exchange(hasOfferedAnotherTry, true)) return;
  WindowUtils::ShowInformationDialog("Operation.Hopeless.Title", "Operation.Hopeless.Text", NewEvent(RealTimeOperationAction::StartAgain),
                                     std::string(WindowUtils::NoSubstitution), "Operation.Hopeless.TryAgain", "Operation.Hopeless.GoOn");
}

// --- The departments' lists

void OperationAlertingContext::OnFW() {
  ProcessAlertButton(OrderListCategories::FW, GetTeams().UnitItemsF, RealTimeOperationEvent::AlertMenuFWOpened);
}
void OperationAlertingContext::OnAMB() {
  ProcessAlertButton(OrderListCategories::AMB, GetTeams().UnitItemsR, RealTimeOperationEvent::AlertMenuAMBOpened);
}
void OperationAlertingContext::OnPOL() {
  ProcessAlertButton(OrderListCategories::POL, GetTeams().UnitItemsP, RealTimeOperationEvent::AlertMenuPOLOpened);
}
void OperationAlertingContext::OnTHW() {
  ProcessAlertButton(OrderListCategories::THW, GetTeams().UnitItemsT, RealTimeOperationEvent::AlertMenuTHWOpened);
}

void OperationAlertingContext::ProcessAlertButton(OrderListCategories category, const UnitItemList& items, EventWith<> openedEvent) {
  OnOtherButtonPressed();
  if (GameSession::Instance().IsRealTimeEventTimerNotRunning()) return;
  if (HighlightedButton == static_cast<int>(category)) return CloseOrderListWindow();
  GameSession::Instance().Deselect();  // see UncoverScene
  EventManager->QueueEvent(RealTimeOperationEvent::StopSpecialUnitHighligting);
  UnitItems.Clear();
  for (const auto& item : items)
    if (item->CountMaximum > 0 || item->CountBorrowed > 0) UnitItems.Add(item);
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

// The list would lie below the unit's ring menu, or over the helicopter's targets.
void OperationAlertingContext::UncoverScene() {
  if (ShowOrderList) CloseOrderListWindow();
}

static void SetInteractable(std::string_view unitType, bool isInteractable) {
  for (const auto& item : GetTeams().UnitItemsR)
    if (item->Type.Get() == unitType) item->BlockedByTutorial = !isInteractable;
}

void OperationAlertingContext::OnSetAlarmNEFUnitInteractable(bool isInteractable) { SetInteractable("R_CAR_NA", isInteractable); }
void OperationAlertingContext::OnSetAlarmRTWUnitInteractable(bool isInteractable) { SetInteractable("R_CAR_RW", isInteractable); }

// --- The fast alarm

void OperationAlertingContext::OnFastAlarmButtonPressed() {
  screen->UI->HidePanelSettings();
  if (GameSession::Instance().IsRealTimeEventTimerNotRunning()) return;
  if (ShowOrderList) CloseOrderListWindow();
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCallInPresetCheckBalance, presetUnits);
}

}  // namespace vantor::realtimeoperations
