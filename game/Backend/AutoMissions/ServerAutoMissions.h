#pragma once
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend::automissions {

class ServerAutoMissions : public ServerService<IBackendAutoMissions> {
 public:
  using ServerService::ServerService;

  void Init() override { backend->AddDelayTime("hq/collect", 3); }
  void CancelMission(int serverId, OnSuccess<Ptr<CancelAutoMissionResponseData>> onSuccess, OnError onError) override;
  void ClaimMissionReward(int serverId, OnSuccess<Ptr<ClaimMissionRewardResponseData>, Ptr<MissionClaimResponseData>> onSuccess,
                          OnError onError) override;
  void ClaimFromDepot(int serverId, int64_t timestamp,
                      OnSuccess<Ptr<MissionDepotClaimResponseData>, Ptr<ClaimMissionRewardResponseData>> onSuccess,
                      OnError onError) override;
  void CompleteMissionImmediately(int serverId,
                                  OnSuccess<Ptr<CompleteMissionImmediatelyResponseData>, Ptr<MissionClaimResponseData>> onSuccess,
                                  OnError onError) override;
  void FindAll(OnSuccess<Ptr<FindAllAutoMissionsResponseData>> onSuccess, OnError onError) override;
  void StartMission(const std::string& missionIdentifier, OnSuccess<Ptr<StartAutoMissionResponseData>> onSuccess, OnError onError) override;
  void StartDeleteMission(const std::string& missionIdentifier, OnSuccess<Ptr<DeleteAutoMissionResponseData>> onSuccess,
                          OnError onError) override;
  void DeleteMissionImmediately(const std::string& missionIdentifier,
                                OnSuccess<Ptr<DeleteMissionImmediatelyResponseData>, Ptr<MissionDeletedFinishedResponseData>> onSuccess,
                                OnError onError) override;
  void SaveActiveMissions(const Ptr<ActiveMissionsArrayPlayerRegistry>& missionData, OnSuccess<bool> onSuccess, OnError onError) override;
  void LoadActiveMissions(OnSuccess<Ptr<ActiveMissionsArrayPlayerRegistry>> onSuccess, OnError onError) override;

 private:
  using OnFound = OnSuccess<Ptr<FindAllAutoMissionsResponseData>>;

  void AddRunningMissions(const Ptr<FindAllAutoMissionsResponseData>& response, OnFound onSuccess);
  void AddActiveMissions(const Ptr<FindAllAutoMissionsResponseData>& response, OnFound onSuccess);
  void AddLocks(const Ptr<FindAllAutoMissionsResponseData>& response, OnFound onSuccess);

  ActiveMissionsArrayPlayerRegistry unknownMissions;  // which another client has stored, and which stay so
};

}  // namespace vantor::backend::automissions
