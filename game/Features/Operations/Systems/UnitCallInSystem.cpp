#include "game/Features/Operations/Systems/UnitCallInSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Utils/Tracking.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Data/UnitCategory.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Units/Systems/UnitSystem.h"
#include "game/Shell/SceneManager.h"

namespace vantor::operations {

using realtimeoperations::GameSession;
using units::UnitSystem;

static constexpr float secondsBetweenCheatedUnits = 1.3f;

void UnitCallInSystem::Init() {
  using Self = UnitCallInSystem;
  Listen(RealTimeOperationEvent::UnitCallInRequest, &Self::OnUnitCallInRequest);
  Listen(RealTimeOperationEvent::UnitCallInPresetRequest, &Self::OnUnitCallInPresetRequest);
  Listen(RealTimeOperationEvent::UnitCallInPresetDoNotWaitForServer, &Self::OnUnitCallInPresetDoNotWaitForServer);
  Listen(RealTimeOperationEvent::UnitCallInPresetCheated, &Self::OnUnitCallInPresetCheated);
  Listen(RealTimeOperationEvent::UnitCallBackRequest, &Self::OnUnitCallBackRequest);
  Listen(RealTimeOperationEvent::SpecialCarCalling, &Self::ConfirmUnit);
  Listen(RealTimeEventStartStopEvent::ResetCalledInUnitsCount, &Self::OnResetCalledInUnitsCount);
  Listen(RealTimeEventStartStopEvent::CleanUp, &Self::OnCleanUpOperation);
  Listen(units::UnitEvent::CheatAvailableUnits, &Self::OnCheatAvailableUnits);
}

// A busy server may look at the call only when the operation has ended.
backend::OnError UnitCallInSystem::FailingOnlyDuringOperation() const {
  return [operation = Ref<realtimeoperations::OperationBase>(GameSession::Instance().Operation),
          onError = BaseSystem->Backend->DefaultError(MessageErrorCodes::BACKEND_MISSION_CALL)](const auto& error) {
    if (operation && operation->IsOperationTimerRunning()) onError(error);
  };
}

// --- One unit

void UnitCallInSystem::OnUnitCallInRequest(const Ptr<UnitCallInRequest>& request) {
  const auto& call = request->callinUnitData;
  if (!cheatUnitMode)
    BaseSystem->Backend->RealTimeOperations->UnitCallIn(request->operationServerId, call->UnitType, call->UseEmeralds, {},
                                                        FailingOnlyDuringOperation());
  ConfirmUnit(call->UnitType);
}

void UnitCallInSystem::ConfirmUnit(const std::string& unitType) {
  Block(unitType);
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCalledIn, unitType);
  if (!TypeIdComparator::IsSpecialUnit(unitType) || ++calledSpecialUnitCountPerType[unitType] < MaximumNumberOfSpecialUnitsPerType) return;
  if (unitType == "S_CAR_LH") EventManager->QueueEvent(RealTimeOperationEvent::BlockSpecialUnitSFU, true);
  if (unitType == "S_CAR_RH") EventManager->QueueEvent(RealTimeOperationEvent::BlockSpecialUnitSRU, true);
}

void UnitCallInSystem::Block(const std::string& unitType) {
  UnitSystem::AddBlockedUnit(*EventManager, unitType);
  ++calledInUnits[unitType];
}

// --- The quick call

void UnitCallInSystem::OnUnitCallInPresetRequest(const Ptr<UnitCallInPresetRequest>& request) {
  if (!cheatUnitMode) Logger(this).LogInfo("<color=white>Call in preset units</color>");
  const auto onAnswer = Guarded(this, [this](const auto& answer) { OnPresetAnswered(*answer); });
  if (!cheatUnitMode)
    BaseSystem->Backend->RealTimeOperations->PresetUnitCallIn(request->operationServerId, request->callInPresetData->UseEmeralds, onAnswer,
                                                              FailingOnlyDuringOperation());
  Logger(this).LogInfo("[RealTimeOperationSystem.TrackQuickCallUsed]");
  analytics::TrackFeature(*EventManager, analytics::AnalyticsFeatures::RealTimeEvent::QUICKCALL);
}

void UnitCallInSystem::OnPresetAnswered(const UnitCallInResponseData& answer) {
  const auto predicted = std::exchange(presetData, nullptr);
  if (predicted && predicted->NewUnits.size() != answer.NewUnits.size())
    BaseSystem->Backend->OnServerResponseValidityError("Unit count differs in unit call response from server",
                                                       MessageErrorCodes::UNIT_COUNT_DIFFERS);
}

void UnitCallInSystem::OnUnitCallInPresetDoNotWaitForServer(const Ptr<UnitCallInResponseData>& prediction) {
  presetData = prediction;
  auto unitTypes = New<List<std::string>>();
  for (const auto& [unitType, count] : prediction->NewUnits)
    for (int i = 0; i < count; ++i) {
      unitTypes->push_back(unitType);
      Block(unitType);
    }
  EventManager->FireImmediately(RealTimeOperationEvent::PresetUnitsCalledIn, unitTypes);
}

void UnitCallInSystem::OnUnitCallInPresetCheated() {
  shell::SceneManager::Instance->StartRoutine(CallInCheatedPreset(diagnostics::CheatCallInPresets::RequiredUnits));
}

// Ends with its operation: a unit called in after the clean-up would stay blocked.
Routine UnitCallInSystem::CallInCheatedPreset(std::map<std::string, int> units) {
  const Ref<realtimeoperations::OperationBase> operation = GameSession::Instance().Operation;
  for (const auto& [unitType, count] : units) GameSession::Instance().NumberOfOtherSpawns += count;
  for (const auto& [unitType, count] : units)
    for (int i = 0; i < count && operation; ++i) {
      --GameSession::Instance().NumberOfOtherSpawns;
      ConfirmUnit(unitType);
      co_await Seconds(secondsBetweenCheatedUnits);
    }
}

// --- Going home

// The server has no request for this, so the unit is freed locally.
void UnitCallInSystem::OnUnitCallBackRequest(const std::string& unitType) {
  if (int& calledIn = calledInUnits[unitType]; calledIn > 0) {
    --calledIn;
    UnitSystem::RemoveBlockedUnit(*EventManager, unitType);
  }
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCalledBack, unitType);
}

void UnitCallInSystem::OnResetCalledInUnitsCount() { calledSpecialUnitCountPerType.clear(); }

void UnitCallInSystem::OnCleanUpOperation() {
  Logger(this).LogInfo("[RealTimeOperationSystem.OnCleanUpOperation] clean it up");
  for (const auto& [unitType, count] : std::exchange(calledInUnits, {}))
    for (int i = 0; i < count; ++i) UnitSystem::RemoveBlockedUnit(*EventManager, unitType);
}

}  // namespace vantor::operations
