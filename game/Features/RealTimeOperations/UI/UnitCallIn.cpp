#include "game/Features/RealTimeOperations/UI/UnitCallIn.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/UnitCallinComponent.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RealTimeOperations/UI/UnitPool.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Shell/SceneManager.h"

namespace vantor::realtimeoperations {

using currency::CheckBalanceData;
using currency::CurrencyAction;
using operations::RealTimeOperationAction;
using operations::RealTimeOperationEvent;

static SceneObject& GetSpawnerHost() { return shell::SceneManager::Instance->GetObject(); }

UnitCallIn::UnitCallIn(RealTimeContext* screen) : screen(screen), unitPool(New<UnitPool>()) {}

UnitCallIn::~UnitCallIn() = default;

void UnitCallIn::SetEventListeners() {
  Listen(RealTimeOperationEvent::UnitCallInRequestType, &UnitCallIn::OnUnitCallInRequestType);
  Listen(RealTimeOperationEvent::UnitCallInRequestTypeCheckedBalance, &UnitCallIn::CallInUnit);
  Listen(RealTimeOperationEvent::UnitCalledIn, &UnitCallIn::OnUnitCalledIn);
  Listen(RealTimeOperationEvent::ResetLocalAvailableCount, &UnitCallIn::OnResetLocalAvailableCount);
  Listen(RealTimeOperationEvent::UnitCallInPresetCheckBalance, &UnitCallIn::OnUnitCallInPresetCheckBalance);
  Listen(RealTimeOperationEvent::UnitCallInPresetPrepareRequest, &UnitCallIn::OnUnitCallInPresetPrepareRequest);
  Listen(RealTimeOperationEvent::PresetUnitsCalledIn, &UnitCallIn::OnPresetUnitsCalledIn);
  Listen(RealTimeOperationAction::FinishRealTimeOperation, &UnitCallIn::ClearSpawnPresetList);
  Listen(RealTimeOperationAction::CancelRealTimeOperation, &UnitCallIn::ClearSpawnPresetList);
  Listen(units::UnitEvent::CheatAvailableUnits, &UnitCallIn::OnCheatAvailableUnitsEvent);
}

void UnitCallIn::Begin(const operations::RealTimeEventStartedData& start, const operations::OperationData& operation) {
  operationServerId = start.OperationServerId;
  unitsToSpawn.clear();
  GameSession::Instance().NumberOfOtherSpawns = 0;
  unitPool = New<UnitPool>(operation);
  EventManager->QueueEvent(RealTimeOperationEvent::UnitPoolListUpdate, unitPool);
}

// --- One unit

void UnitCallIn::OnUnitCallInRequestType(const Ptr<CallinUnitData>& data) {
  if (TypeIdComparator::IsSpecialUnit(data->UnitType))
    return EventManager->QueueEvent(inventory::InventoryAction::UseSpezialCar, data->UnitType);
  const auto refusal = New<GameEvent>(RealTimeOperationEvent::ResetLocalAvailableCount, data->UnitType);
  if (screen->AlertingContext->IsUnitCategoryFull(data->UnitType)) return EventManager->QueueEvent(*refusal);
  auto payment = New<CheckBalanceData>();
  payment->Action = New<GameEvent>(RealTimeOperationEvent::UnitCallInRequestTypeCheckedBalance, data);
  payment->FailedAction = refusal;
  payment->CreditsCost = data->CreditsCost;
  EventManager->QueueEvent(CurrencyAction::CheckBalance, payment);
}

void UnitCallIn::CallInUnit(const Ptr<CallinUnitData>& data) {
  auto request = New<operations::UnitCallInRequest>();
  request->operationServerId = operationServerId;
  request->callinUnitData = data;
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCallInRequest, request);
}

void UnitCallIn::OnUnitCalledIn(const std::string& unitType) {
  HandToSpawner(unitType);
  unitPool->Remove(unitType);
  EventManager->QueueEvent(RealTimeOperationEvent::UnitPoolListUpdate, unitPool);
}

void UnitCallIn::OnResetLocalAvailableCount(const std::string& unitType) {
  screen->RescueTeamContext->windowContext->GetUnitItemContext(unitType)->ResetLocalAvailableCount();
}

void UnitCallIn::HandToSpawner(const std::string& unitType) {
  auto spawner = GetSpawnerHost().Get<UnitCallinComponent>();
  if (!spawner) {
    spawner = GetSpawnerHost().Add<UnitCallinComponent>();
    spawner->Init(EventManager, GameSession::Instance().Operation);
  }
  spawner->AddUnitToList(unitType);
}

// --- The fast alarm

void UnitCallIn::OnUnitCallInPresetCheckBalance(int cost) {
  auto payment = New<CheckBalanceData>();
  payment->Action = New<GameEvent>(RealTimeOperationEvent::UnitCallInPresetCheckedBalance, New<currency::CurrencyActionData>());
  payment->CreditsCost = cost;
  EventManager->FireImmediately(CurrencyAction::CheckBalance, payment);
}

void UnitCallIn::OnUnitCallInPresetPrepareRequest(const Ptr<currency::CurrencyActionData>& payment) {
  auto request = New<operations::UnitCallInPresetRequest>();
  request->operationServerId = operationServerId;
  request->callInPresetData = payment;
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCallInPresetRequest, request);
}

void UnitCallIn::OnPresetUnitsCalledIn(const Ptr<List<std::string>>& unitTypes) {
  for (const auto& unitType : *unitTypes) {
    unitsToSpawn.push_back(unitType);
    unitPool->Remove(unitType);
    ++GameSession::Instance().NumberOfOtherSpawns;
  }
  EventManager->QueueEvent(RealTimeOperationEvent::UnitPoolListUpdate, unitPool);
  timerBeforeNextUnitSpawn = UnitCallinComponent::TIME_BETWEEN_CALLIN;
}

void UnitCallIn::Update(float seconds) {
  GameContext::Update(seconds);
  if (unitsToSpawn.empty()) return;
  const auto operation = GameSession::Instance().Operation;
  if (!operation || !operation->IsOperationTimerRunning()) {
    Logger(this).LogError("Code | We still have units left which are reserved but didn't enter");
    unitsToSpawn.clear();
    GameSession::Instance().NumberOfOtherSpawns = 0;
    return;
  }
  timerBeforeNextUnitSpawn += seconds;
  if (timerBeforeNextUnitSpawn < UnitCallinComponent::TIME_BETWEEN_CALLIN) return;
  timerBeforeNextUnitSpawn = 0;
  SpawnNextPreset();
}

void UnitCallIn::SpawnNextPreset() {
  GameSession::Instance().NumberOfOtherSpawns = std::max(GameSession::Instance().NumberOfOtherSpawns - 1, 0);
  HandToSpawner(unitsToSpawn.front());
  unitsToSpawn.pop_front();
}

void UnitCallIn::ClearSpawnPresetList() {
  while (!unitsToSpawn.empty()) SpawnNextPreset();
  if (const auto spawner = GetSpawnerHost().Get<UnitCallinComponent>()) spawner->ClearList();
}

// --- For developers

void UnitCallIn::OnCheatAvailableUnitsEvent() {
  static const std::string unitTypes[]{"F_CAR_RW", "F_CAR_TL",  "F_CAR_DL", "F_CAR_LB", "F_CAR_LF", "R_CAR_NA", "R_CAR_RW", "R_CAR_RB",
                                       "P_CAR_SW", "P_CAR_SEK", "T_CAR_AW", "T_CAR_KF", "T_CAR_IG", "T_CAR_BH", "R_CAR_SH"};
  constexpr int planes = 1, otherUnits = 9;
  const int player = player::PlayerStatusSystem::EntityId;
  const auto units = EntityManager->GetComponent<units::AvailableUnitsComponent>(player);
  if (!units) return;
  for (const auto& unitType : unitTypes) {
    units->ResetBlockedUnits(unitType);
    units->SetExistingOwnedUnits(unitType, unitType == "F_CAR_LF" ? planes : otherUnits);
  }
  EventManager->QueueEvent(units::UnitEvent::ExistingUnitsChanged, player);
  EventManager->QueueEvent(units::UnitEvent::AvailableUnitsChanged, player);
}

}  // namespace vantor::realtimeoperations
