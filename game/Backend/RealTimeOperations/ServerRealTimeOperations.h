#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"

namespace vantor::backend::realtimeoperations {

struct MissionsRegistryData;

class ServerRealTimeOperations : public ServerService<IBackendRealTimeOperations> {
 public:
  using ServerService::ServerService;

  void Init() override { backend->AddDelayTime("mission/call", 3); }
  void FindAll(OnSuccess<Ptr<FindAllResponseData>> onSuccess, OnError onError) override;
  void FindFinishedEvents(int playerId, OnSuccess<Ptr<FindFinishedEventsResponseData>> onSuccess, OnError onError) override;
  void Finish(int gameId, const Ptr<ServerOperationResult>& result, OnSuccess<Ptr<MissionCompleteResponseData>> onSuccess,
              OnError onError) override;
  void FinishFromLastRun(const std::string& kept) override;
  void Abort(int gameId, OnSuccess<> onSuccess, OnError onError) override;
  void Skip(int gameId, OnSuccess<> onSuccess, OnError onError) override;
  void Start(const std::string& operationId, RealTimeOperationType operationType, int difficultiyLevel,
             OnSuccess<Ptr<StartResponseData>> onSuccess, OnError onError) override;
  void SaveAreaEvents(const std::vector<Ptr<ServerRealTimeAreaEvent>>& areaData, OnSuccess<> onSuccess, OnError onError) override;
  void UnitCallIn(int operationServerId, const std::string& unitType, bool useEmeralds, OnSuccess<Ptr<UnitCallInResponseData>> onSuccess,
                  OnError onError) override;
  void PresetUnitCallIn(int operationServerId, bool useEmeralds, OnSuccess<Ptr<UnitCallInResponseData>> onSuccess,
                        OnError onError) override;
  void UnitCallBack(const std::string& unitType, OnSuccess<Ptr<UnitCallBackResponseData>> onSuccess, OnError onError) override;
  void GetLastTenSpawnedEvents(OnSuccess<Texts> onSuccess, OnError onError) override;
  void SaveLastTenSpawnedEvents(const Texts& list, OnSuccess<> onSuccess, OnError onError) override;
  void GetLastTenPlayedEvents(OnSuccess<Texts> onSuccess, OnError onError) override;
  void SaveLastTenPlayedEvents(const Texts& list, OnSuccess<> onSuccess, OnError onError) override;
  void GetMedals(const Texts& operationIds, OnSuccess<Ptr<GetMedalsResponseData>> onSuccess, OnError onError) override;
  void GetRTECounters(const Texts& operationIds, OnSuccess<Ptr<RTECountersResponseData>> onSuccess, OnError onError) override;
  void AddFinishedEventType(RealTimeEventType realTimeEventType) override;

 private:
  struct Victory;

  void SetNewerEventsAside(const std::vector<MissionsRegistryData>& missions, FindAllResponseData& found);
  void SendVictory(const Victory& victory, OnSuccess<Ptr<MissionCompleteResponseData>> onSuccess, OnError onError, Asking asking);
  void SendLateVictory(const Victory& victory);
  void FindOutDecision(const Ptr<ServerOperationResult>& result);
  void Count(const ServerOperationResult& victory);
  void AddToStored(const std::string& key, int gained);

  std::map<int, std::vector<ServerRealTimeAreaEvent::EventValues>> newerEvents;  // by area
  Ref<Victory> unanswered;                                                       // until it is decided, or late
};

}  // namespace vantor::backend::realtimeoperations
