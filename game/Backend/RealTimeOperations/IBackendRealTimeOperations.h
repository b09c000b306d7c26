#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Features/Player/Data/Counter.h"
#include "game/Features/RealTimeOperations/Data/MedalType.h"

namespace vantor::backend::realtimeoperations {

// How an operation ended. Only the time, the experience bonus and the server's own counters are sent.
struct ServerOperationResult : Object {
  std::string OperationId;
  int Difficulty = 0;        // it and the next stand again if the victory doesn't count
  float FormerBestTime = 0;  // in seconds, 0 without one
  std::map<player::Counter, int> Counters;
  RealTimeEventType FinishedEventType = RealTimeEventType::Undefined;
  operations::MissionOutcome Outcome = operations::MissionOutcome::Defeat;
  int Score = 0;
  float UsedTime = 0;  // seconds
  int ExpBonus = 0;
  FIELDS(ServerOperationResult, OperationId, Difficulty, FormerBestTime, Counters, FinishedEventType, UsedTime, ExpBonus)
};

struct ServerFinishedRealTimeEventType : Object {
  RealTimeEventType Type = RealTimeEventType::Undefined;
  int Count = 0;
  FIELDS(ServerFinishedRealTimeEventType, Type, Count)
};

struct ServerFinishedEventData : Object {
  int Count = 0;
  std::string EventType;
  FIELDS(ServerFinishedEventData, Count, EventType)
};

struct FindAllResponseData : Object {
  std::vector<Ptr<ServerRealTimeOperationObjective>> Objectives;
  std::vector<Ptr<ServerRealTimeOperationArea>> Areas;
  std::vector<Ptr<ServerRealTimeAreaEvent>> AreaEvents;
  std::vector<std::string> LastTenSpawnedEvents;
  std::vector<std::string> LastTenPlayedEvents;
  std::map<std::string, float> EventBestTimes;  // seconds
};

struct FindFinishedEventsResponseData : Object {
  std::vector<Ptr<ServerFinishedEventData>> FinishedEvents;
  std::vector<Ptr<ServerFinishedRealTimeEventType>> FinishedEventTypes;
};

struct MissionCompleteResponseData : Object {
  int CreditsGranted = 0;
  int EMeraldsGranted = 0;
  int TYPGranted = 0;
  int ExperienceGranted = 0;
  int OperationPointsGranted = 0;
  std::string AchievedMedal;
  FIELDS(MissionCompleteResponseData, KEY(CreditsGranted, "cr"), KEY(EMeraldsGranted, "em"), KEY(TYPGranted, "typ"),
         KEY(ExperienceGranted, "exp"), KEY(OperationPointsGranted, "op"), KEY(AchievedMedal, "medal"))
};

struct StartResponseData : Object {
  int ServerId = 0;  // the running operation's id
  int TYP = 0;
};

struct UnitCallInResponseData : Object {
  std::map<std::string, int> NewUnits;  // by unit type
  int CreditsPaid = 0;
  int EmeraldsPaid = 0;
  FIELDS(UnitCallInResponseData, KEY(NewUnits, "new_units"), KEY(CreditsPaid, "valid_from"), KEY(EmeraldsPaid, "em_paid"))
};

struct UnitCallBackResponseData : Object {
  std::string UnitType;
};

struct GetMedalsResponseData : Object {
  struct OperationMedal {
    vantor::realtimeoperations::MedalType Medal{};
    std::string OperationId;
  };

  std::map<std::string, OperationMedal> Medals;  // by operation
};

struct RTECountersResponseData : Object {
  std::map<std::string, int> Counters;  // by operation
};

// The operations that the map offers, and the requests made during a running one.
class IBackendRealTimeOperations : public Object {
 public:
  using Texts = std::vector<std::string>;

  // Raised when the server has decided about a victory whose result had to wait. The answer is null if the victory doesn't count, and holds
  // no more than the player's medal if it was lost.
  Event<Ptr<ServerOperationResult>, Ptr<MissionCompleteResponseData>> LateDecision;

  virtual void Init() = 0;
  virtual void FindAll(OnSuccess<Ptr<FindAllResponseData>> onSuccess, OnError onError) = 0;
  virtual void FindFinishedEvents(int playerId, OnSuccess<Ptr<FindFinishedEventsResponseData>> onSuccess, OnError onError) = 0;
  // A victory. If the line or a busy server is the reason for an error, play goes on without the reward, which comes later: see
  // LateDecision.
  virtual void Finish(int gameId, const Ptr<ServerOperationResult>& result, OnSuccess<Ptr<MissionCompleteResponseData>> onSuccess,
                      OnError onError) = 0;
  virtual void FinishFromLastRun(const std::string& kept) = 0;
  virtual void Abort(int gameId, OnSuccess<> onSuccess, OnError onError) = 0;
  virtual void Skip(int gameId, OnSuccess<> onSuccess, OnError onError) = 0;
  virtual void Start(const std::string& operationId, RealTimeOperationType operationType, int difficultiyLevel,
                     OnSuccess<Ptr<StartResponseData>> onSuccess, OnError onError) = 0;
  virtual void SaveAreaEvents(const std::vector<Ptr<ServerRealTimeAreaEvent>>& areaData, OnSuccess<> onSuccess = {},
                              OnError onError = {}) = 0;
  virtual void UnitCallIn(int operationServerId, const std::string& unitType, bool useEmeralds,
                          OnSuccess<Ptr<UnitCallInResponseData>> onSuccess, OnError onError) = 0;
  virtual void PresetUnitCallIn(int operationServerId, bool useEmeralds, OnSuccess<Ptr<UnitCallInResponseData>> onSuccess,
                                OnError onError) = 0;
  virtual void UnitCallBack(const std::string& unitType, OnSuccess<Ptr<UnitCallBackResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetLastTenSpawnedEvents(OnSuccess<Texts> onSuccess, OnError onError) = 0;
  virtual void SaveLastTenSpawnedEvents(const Texts& list, OnSuccess<> onSuccess = {}, OnError onError = {}) = 0;
  virtual void GetLastTenPlayedEvents(OnSuccess<Texts> onSuccess, OnError onError) = 0;
  virtual void SaveLastTenPlayedEvents(const Texts& list, OnSuccess<> onSuccess = {}, OnError onError = {}) = 0;
  virtual void GetMedals(const Texts& operationIds, OnSuccess<Ptr<GetMedalsResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetRTECounters(const Texts& operationIds, OnSuccess<Ptr<RTECountersResponseData>> onSuccess, OnError onError) = 0;
  virtual void AddFinishedEventType(RealTimeEventType realTimeEventType) = 0;
};

}  // namespace vantor::backend::realtimeoperations
