#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::backend::automissions {
struct DeleteAutoMissionResponseData;
struct FindAllAutoMissionsResponseData;
struct ServerAutoMission;
struct StartAutoMissionResponseData;
}  // namespace vantor::backend::automissions

namespace vantor::automissions {

struct AutoMission;
struct ClaimAutoMissionData;
struct DeleteAnotherAutoMissionData;
struct RequestedUnitItemsData;

// Offers errands, and starts, cancels, pays and discards them. The offer is in AutoMissionSystemOffers.cpp.
class AutoMissionSystem : public BackendSystemSingleton<AutoMissionSystem> {
 public:
  AutoMissionSystem();
  ~AutoMissionSystem() override;
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void OnRegularSystemUpdate(float seconds) override;

  bool IsAutoMissionStartable(const std::string& typeId);  // reports missing units, just as starting does
  bool IsAutoMissionClaimable(const std::string& typeId) const;
  FIELDS(AutoMissionSystem, BASE(BackendSystem))

 private:
  using Catalogue = backend::automissions::FindAllAutoMissionsResponseData;
  using Record = Ptr<backend::automissions::ServerAutoMission>;

  // The offer
  void OnInit();
  void OnCatalogueLoaded(const Ptr<Catalogue>& loaded);
  void MakeDueOffers();
  void OnRefresh(bool rearm);
  bool MakeOffer();  // false if the list is full or nothing suits the player
  void RestartOfferTimer();
  Record ChooseMission() const;
  void ScheduleOfferAfter(float secondsSinceStart);
  void OnRequestTutorialEvent();
  void OnBackFromVisit();

  // The list
  void Add(const Record& record);
  void Remove(const Ptr<AutoMission>& mission);
  void ReportCounts();
  void UpdateRewardsAmount();
  void OnOpenCancelAutoMissions(const Ptr<RequestedUnitItemsData>& units);
  void SaveLastTriggerTimestamp();
  void SaveCurrentMissionsToRegistry(backend::OnSuccess<bool> onSuccess = {});
  int CountNotRunning() const;
  int64_t GetLockInterval() const;                                // seconds
  Ptr<AutoMission> GetAutoMissionByEntityId(int entityId) const;  // both return null if there is none
  Ptr<AutoMission> GetAutoMissionByTypeId(const std::string& typeId) const;

  // Asking the server
  Ptr<AutoMission> FindIdle(int entityId) const;  // null if there is none, or if the server is deciding about it
  backend::Deed MakeDeed(const AutoMission& mission, backend::MessageErrorCodes errorCode);
  void ExplainRefusal(const Ptr<AutoMission>& mission, const std::string& reason);
  void FollowOtherDevice(const Ptr<AutoMission>& mission);
  void JoinRunning(AutoMission& mission, const backend::automissions::ServerAutoMission& running);

  // Running
  void OnStart(int entityId);
  bool EnoughUnitsAvailableToStart(const AutoMission& mission);
  void OnStarted(const Ptr<AutoMission>& mission, const Ptr<backend::automissions::StartAutoMissionResponseData>& answer);
  void OnStartRefused(const Ptr<AutoMission>& mission);
  void OnCancel(int entityId);
  void OnCancelled(const Ptr<AutoMission>& mission);
  void CallBack(AutoMission& mission);
  void OnClaimReward(const Ptr<ClaimAutoMissionData>& claim);
  void OnCompleteImmediately(const Ptr<ClaimAutoMissionData>& claim);
  void Claim(const Ptr<ClaimAutoMissionData>& claim, bool isEarly);  // early for emeralds
  void TakeAway(const Ptr<AutoMission>& mission);
  void OnClaimed(const Ptr<AutoMission>& mission, const Ptr<ClaimAutoMissionData>& claim, bool isEarly);
  void Finish(AutoMission& mission);
  void BlockUnits(const AutoMission& mission);
  void FreeUnits(const AutoMission& mission);

  // Discarding
  void OnDeleteMissionStarted(int entityId);
  void SetDiscarded(AutoMission& mission, bool isDiscarded);
  void OnDiscarded(const Ptr<AutoMission>& mission, const Ptr<backend::automissions::DeleteAutoMissionResponseData>& answer);
  void OnDeletedMissionFinished(int entityId);
  void OnDeletedMissionFinishedImmediately(int entityId);
  void OnDeletedMissionFinishedImmediatelyAndDeleteAnother(const Ptr<DeleteAnotherAutoMissionData>& data);
  void FinishDiscard(int entityId, int nextEntityId);
  void OnDiscardShortened(const Ptr<AutoMission>& mission, float seconds);

  Ptr<Catalogue> catalogue;
  std::vector<Ptr<AutoMission>> missions;      // in the order of their offer
  int64_t nextOfferTimestamp = 0;              // server time in seconds, like the next
  std::vector<int64_t> replacementTimestamps;  // for errands that were claimed early
  bool systemInitialized = false;
  bool lastFinishedMissionWasDeleted = false;
};

}  // namespace vantor::automissions
