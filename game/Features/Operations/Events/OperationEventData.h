#pragma once
#include "game/Backend/Data/OperationTypes.h"
#include "game/Core/RecordText.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Operations/Data/OperationData.h"

namespace vantor::backend::realtimeoperations {
struct ServerFinishedRealTimeEventType;
struct ServerOperationResult;
}  // namespace vantor::backend::realtimeoperations
namespace vantor::operations {

struct RealTimeAreaData;

// --- The operation map

struct OperationsInitializedData : Object {
  std::vector<Ptr<RealTimeAreaData>> Areas;  // those that the HQ's level unlocks
  std::vector<int> DebugAreas;               // all areas' entities
  std::vector<Ptr<backend::realtimeoperations::ServerFinishedRealTimeEventType>> FinishedEventTypes;

  std::string ToText() const override;
};

struct RealTimeOperationEventAddedData : Object {
  int AreaEntity = 0;
  int EventEntity = 0;
  int Index = -1;  // the slot in its area
};

struct RealTimeEventRemovedData : Object {
  int AreaEntityId = 0;
  int EventEntityId = 0;
};

struct EventTimerStartedData : Object {
  int64_t LastEventUnixTimestamp = 0;       // seconds
  float RealTimeEventCreationInterval = 0;  // seconds

  std::string ToText() const override {
    return core::RecordText(
        {{"LastEventUnixTimestamp", Value(LastEventUnixTimestamp)}, {"RealTimeEventCreationInterval", RealTimeEventCreationInterval}});
  }
};

struct UpdateMedalsData : Object {
  std::string OperationId;
  realtimeoperations::MedalType Medal{};
};

struct UpdateRTECountersData : Object {
  std::string OperationId;
  int Count = 0;
};

// --- The life of an operation

struct LevelCheatData : Object {
  int EntityId = 0;
  int Difficulty = 0;
};

struct RealTimeEventStartedData : Object {
  int OperationEntityId = 0;
  int OperationServerId = 0;
  int PlayerEntityId = 0;
  int RewardedTYP = 0;
};

struct FinishRealTimeOperationData : Object {
  Ptr<backend::realtimeoperations::ServerOperationResult> Result;  // sent to the server
  std::vector<std::string> SuccessfulTargetStates, FailedTargetStates;
};

struct OperationShowResultData : Object {
  MissionOutcome Outcome = MissionOutcome::Defeat;
  bool Canceled = false;
  float UsedTime = 0, BestTime = 0;  // seconds
  int Credits = 0, EMeralds = 0, TYP = 0;
  currency::CurrencyComponent BalanceBefore;  // without these
  int Experience = 0;
  int OperationPoints = 0;
  realtimeoperations::MedalType AchievedMedal{};
  std::vector<std::string> SuccessfulTargetStates, FailedTargetStates;
};

struct OperationFinishedData : Object {
  int EntityId = 0;
  MissionOutcome BestOutcome = MissionOutcome::Defeat;
  int Highscore = 0;

  std::string ToText() const override {
    return core::RecordText({{"EntityId", EntityId}, {"BestOutcome", BestOutcome}, {"Highscore", Highscore}});
  }
};

struct EventFinishedData : Object {
  std::string MapName;

  std::string ToText() const override { return core::RecordText({{"MapName", MapName}}); }
};

struct EventTypeFinishedData : Object {
  backend::realtimeoperations::RealTimeEventType Type{};

  std::string ToText() const override { return core::RecordText({{"RealTimeEventType", Type}}); }
};

}  // namespace vantor::operations
