#include "game/Features/Operations/Systems/UnitCallInSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/AutoMissions/Utils/RequestedUnitItemsData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Game/UnitPool.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterKind.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Units/Systems/UnitSystem.h"
#include "game/Shell/SceneManager.h"

namespace vantor::operations {

using diagnostics::CheatCallInPresets;
using realtimeoperations::CallinUnitData;
using realtimeoperations::FastAlarmData;
using realtimeoperations::GameSession;
using realtimeoperations::HelicopterKind;
using units::UnitSystem;

static constexpr float secondsBetweenCheatedUnits = 1.3f;

void UnitCallInSystem::Init() {
  using Self = UnitCallInSystem;
  Listen(RealTimeOperationEvent::OperationStarted, &Self::OnOperationStarted);
  Listen(RealTimeOperationEvent::UnitCallInRequestType, &Self::OnUnitRequested);
  Listen(RealTimeOperationEvent::UnitCallInRequestTypeCheckedBalance, &Self::OnUnitPaid);
  Listen(RealTimeOperationEvent::UnitCallInPresetCheckBalance, &Self::OnFastAlarmRequested);
  Listen(RealTimeOperationEvent::UnitCallInPresetCheckedBalance, &Self::OnFastAlarmPaid);
  Listen(RealTimeOperationEvent::UnitCallBackRequest, &Self::OnUnitCallBackRequest);
  Listen(RealTimeOperationEvent::SpecialCarCalling, &Self::ConfirmUnit);
  Listen(RealTimeEventStartStopEvent::ResetCalledInUnitsCount, &Self::OnResetCalledInUnitsCount);
  Listen(RealTimeEventStartStopEvent::CleanUp, &Self::OnCleanUpOperation);
  Listen(units::UnitEvent::CheatAvailableUnits, &Self::OnCheatAvailableUnits);
}

void UnitCallInSystem::OnOperationStarted(const Ptr<RealTimeEventStartedData>& start) { running = start; }

void UnitCallInSystem::AskForPayment(int credits, const Ptr<core::GameEvent>& call) {
  const auto payment = New<currency::CheckBalanceData>();
  payment->Action = call;
  payment->CreditsCost = credits;
  EventManager->QueueEvent(currency::CurrencyAction::CheckBalance, payment);
}

// The units leave without waiting for the answer. If the server refuses, they help all the same, and the player gets the price back.
backend::Deed UnitCallInSystem::MakeCall(const std::string& units, const Ptr<currency::CurrencyActionData>& payment) {
  const Ref<realtimeoperations::OperationBase> operation = GameSession::Instance().Operation;
  const auto refund = [=] {
    if (operation) operation->RefundedCosts += payment->CreditsCost;
  };
  return {.Name = "call " + units,
          .ErrorCode = MessageErrorCodes::BACKEND_MISSION_CALL,
          .Explain = nullptr,
          .Undo = refund,
          .IsPaid = true,
          .Payment = payment};
}

// --- One unit

void UnitCallInSystem::OnUnitRequested(const Ptr<CallinUnitData>& call) {
  if (TypeIdComparator::IsSpecialUnit(call->UnitType))
    return EventManager->QueueEvent(inventory::InventoryAction::UseSpezialCar, call->UnitType);
  const auto operation = GameSession::Instance().Operation;
  if (!operation || operation->UnitPool->IsFull(call->UnitType)) return;
  AskForPayment(call->CreditsCost, NewEvent(RealTimeOperationEvent::UnitCallInRequestTypeCheckedBalance, call));
}

void UnitCallInSystem::OnUnitPaid(const Ptr<CallinUnitData>& call) {
  if (!cheatUnitMode)
    BaseSystem->Do(MakeCall(call->UnitType, call),
                   [=, this, operation = running->OperationServerId](const auto& onDone, const auto& onError) {
                     BaseSystem->Backend->RealTimeOperations->UnitCallIn(operation, call->UnitType, call->UseEmeralds, onDone, onError);
                   });
  ConfirmUnit(call->UnitType);
}

void UnitCallInSystem::ConfirmUnit(const std::string& unitType) {
  Block(unitType);
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCalledIn, unitType);
  if (!TypeIdComparator::IsSpecialUnit(unitType)) return;
  if (++calledSpecialUnitCountPerType[unitType] == MaximumNumberOfSpecialUnitsPerType) BlockSpecialUnit(unitType, true);
}

bool UnitCallInSystem::AllowsFlight(const std::string& helicopter) const {
  return std::ranges::none_of(calledSpecialUnitCountPerType, [&](const auto& called) {
    return helicopter.starts_with(called.first) && called.second >= MaximumNumberOfSpecialUnitsPerType;
  });
}

void UnitCallInSystem::BlockSpecialUnit(const std::string& unitType, bool isBlocked) {
  if (const auto* helicopter = HelicopterKind::Find(unitType)) EventManager->QueueEvent(helicopter->Block, isBlocked);
}

void UnitCallInSystem::Block(const std::string& unitType) {
  UnitSystem::AddBlockedUnit(*EventManager, unitType);
  ++calledInUnits[unitType];
}

// --- The fast alarm

void UnitCallInSystem::OnFastAlarmRequested(const Ptr<automissions::RequestedUnitItemsData>& units) {
  if (!CheatCallInPresets::IsActive && units->HasBlockedMinimalUnits())
    return EventManager->QueueEvent(automissions::AutoMissionEvent::OpenCancelAutoMissions, units);
  const auto alarm = New<FastAlarmData>();
  alarm->Surcharge = units->GetSurcharge();
  alarm->CreditsCost = units->CalculateCost() + alarm->Surcharge;
  for (const auto& item : units->items)
    if (item->GetFastAlarmCount() > 0) alarm->Units[item->UnitItem->Type] = item->GetFastAlarmCount();
  AskForPayment(alarm->CreditsCost, NewEvent(RealTimeOperationEvent::UnitCallInPresetCheckedBalance, alarm));
}

// The server makes the same list by itself. Should it know of other free units, that is no reason to end the operation.
void UnitCallInSystem::OnFastAlarmPaid(const Ptr<FastAlarmData>& alarm) {
  analytics::TrackFeature(*EventManager, analytics::AnalyticsFeatures::RealTimeEvent::QUICKCALL);
  if (CheatCallInPresets::IsActive) return void(shell::SceneManager::Instance->StartRoutine(CallInRequiredUnits()));
  if (!cheatUnitMode)
    BaseSystem->Do(MakeCall("all units", alarm),
                   [=, this, operation = running->OperationServerId](const auto& onDone, const auto& onError) {
                     BaseSystem->Backend->RealTimeOperations->PresetUnitCallIn(operation, alarm->UseEmeralds, onDone, onError);
                   });
  auto unitTypes = New<List<std::string>>();
  for (const auto& [unitType, count] : alarm->Units)
    for (int i = 0; i < count; ++i) {
      unitTypes->push_back(unitType);
      Block(unitType);
    }
  const int paid = GameSession::Instance().Operation->FastAlarmExtraCostPayed;
  EventManager->QueueEvent(RealTimeOperationEvent::SetFastAlarmExtraCostPayed, paid + alarm->Surcharge);
  EventManager->FireImmediately(RealTimeOperationEvent::PresetUnitsCalledIn, unitTypes);
}

// Ends with its operation: a unit called in after the clean-up would stay blocked.
Routine UnitCallInSystem::CallInRequiredUnits() {
  const Ref<realtimeoperations::OperationBase> operation = GameSession::Instance().Operation;
  const auto required = EntityManager->GetComponent<locking::LockedByRescueTeamsComponent>(running->OperationEntityId);
  for (const auto& team : required->RequiredRescueTeams)
    for (int i = 0; i < team->Count && operation; ++i) {
      ConfirmUnit(team->TypeId);
      co_await Seconds(secondsBetweenCheatedUnits);
    }
}

// --- Going home

// The server has no request for this, so the unit is freed locally.
void UnitCallInSystem::OnUnitCallBackRequest(const std::string& unitType) {
  if (int& calledIn = calledInUnits[unitType]; calledIn > 0) {
    --calledIn;
    UnitSystem::RemoveBlockedUnit(*EventManager, unitType);
    if (TypeIdComparator::IsSpecialUnit(unitType) && calledSpecialUnitCountPerType[unitType]-- == MaximumNumberOfSpecialUnitsPerType)
      BlockSpecialUnit(unitType, false);
  }
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCalledBack, unitType);
}

void UnitCallInSystem::OnResetCalledInUnitsCount() { calledSpecialUnitCountPerType.clear(); }

void UnitCallInSystem::OnCleanUpOperation() {
  Logger(this).LogInfo("[RealTimeOperationSystem.OnCleanUpOperation] clean it up");
  for (const auto& [unitType, count] : std::exchange(calledInUnits, {}))
    for (int i = 0; i < count; ++i) UnitSystem::RemoveBlockedUnit(*EventManager, unitType);
}

// --- For developers

void UnitCallInSystem::OnCheatAvailableUnits() {
  cheatUnitMode = true;
  constexpr int planes = 1, otherUnits = 9;
  const int player = player::PlayerEntity::Id;
  const auto units = EntityManager->GetComponent<units::AvailableUnitsComponent>(player);
  if (!units) return;
  for (const auto& unitType : units::VantorPrototypeSort::entrance) {
    units->ResetBlockedUnits(unitType);
    units->SetExistingOwnedUnits(unitType, unitType == "F_CAR_LF" ? planes : otherUnits);
  }
  EventManager->QueueEvent(units::UnitEvent::ExistingUnitsChanged, player);
  EventManager->QueueEvent(units::UnitEvent::AvailableUnitsChanged, player);
}

}  // namespace vantor::operations
