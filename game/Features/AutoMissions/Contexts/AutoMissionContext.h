#pragma once
#include "game/Features/AutoMissions/Components/AutoMissionComponents.h"
#include "game/Features/AutoMissions/Contexts/SelectableCardContext.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::research {
struct AERewardFactorData;
}

namespace vantor::automissions {

struct ClaimAutoMissionData;

// The card of an automatic mission. Why it can't start is worked out in AutoMissionContextLocks.cpp.
class AutoMissionContext : public SelectableCardContext {
 public:
  static constexpr const char* ConfirmCancelAutoMissionWindowId = "ConfirmCancelAutoMission";

  AutoMissionContext() = default;
  AutoMissionContext(AbstractAutoMissionsContext* list, int entityId);

  int EntityId = 0;

  Property<std::string> TypeId, TypeIdLoca, SpriteName;
  Property<float> TotalDuration, RemainingDuration, TotalPercent;  // seconds
  Property<int> RewardCredits, RewardExperience, BoosterCredits, BoosterExperience;

  Property<bool> Fullfiled;  // on offer: neither Running, Claim nor Deleted
  Property<bool> Claim, Deleted;
  Property<int> NewMissionCost;  // emeralds for another mission at once
  Property<bool> IsTutorialMission;
  Property<bool> IsLocked, IsLockedEvenAfterReturningUnits;
  Property<bool> IsLockedByMissingStreetConnection, IsLockedByMissingDepot, IsLockedByMissingUnits;
  Property<int> NeededHqLevel;  // before the depots can hold its units; 0 if they can
  Property<bool> IsStartable;   // if need be, once its units have been called back
  Property<bool> IsFinishImmediatelyInteractable{true}, IsRunningButtonsInteractable{true};

  void InitProperties();
  void ReadState();
  void Update(float seconds) override;

  void OnSelect();
  void OnOpenAutoMissionOverview();
  void OnStart();
  void OnCancel();
  void OnClaimReward();
  void OnFinish();
  void OnDelete();
  void OnFinishDeletedImmediately();
  FIELDS(AutoMissionContext, BASE(SelectableCardContext), TypeId, TypeIdLoca, SpriteName, TotalDuration, RemainingDuration, TotalPercent,
         RewardCredits, RewardExperience, BoosterCredits, BoosterExperience, Fullfiled, Claim, Deleted, NewMissionCost, IsTutorialMission,
         IsLocked, IsLockedEvenAfterReturningUnits, IsLockedByMissingStreetConnection, IsLockedByMissingDepot, IsLockedByMissingUnits,
         NeededHqLevel, IsStartable, IsFinishImmediatelyInteractable, IsRunningButtonsInteractable, OnSelect, OnOpenAutoMissionOverview,
         OnStart, OnCancel, OnClaimReward, OnFinish, OnDelete, OnFinishDeletedImmediately)

 protected:
  void SetEventListeners() override;

 private:
  void ReadBooster();
  void OnRewardFactorFound(const Ptr<research::AERewardFactorData>& data);
  void OnServerAsked() { IsRunningButtonsInteractable = IsFinishImmediatelyInteractable = false; }
  void OnServerAnswered() { IsRunningButtonsInteractable = IsFinishImmediatelyInteractable = true; }
  void OnEnableCollectButton(bool isEnabled) { IsButtonEnabled = isEnabled; }
  Ptr<ClaimAutoMissionData> MakeClaim() const;
  // In emeralds; 0 if there is no reason to pay.
  int GetRecallPrice() const;
  int GetFinishPrice() const;
  int GetReplacementPrice() const { return Deleted ? NewMissionCost.Get() : 0; }

  void UpdateLockState();
  bool FindBlockingLoans();  // false if calling loans back is not enough
  void UpdateLockReason(RequiredUnitContext& unit) const;
  void OnReturnAllBlockingLoans(const Ptr<AutoMissionContext>& card);

  Ref<AbstractAutoMissionsContext> parentContext;
  Ptr<AutoMissionComponent> mission;
  Ptr<AutoMissionRewardComponent> reward;
  Ptr<AutoMissionTimingComponent> timing;
  Ptr<locking::LockedByRescueTeamsComponent> requirements;
  Ptr<units::AvailableUnitsComponent> availableUnits;
  std::vector<Ptr<units::Loan>> blockingLoans;
  float timeUntilNextLockStateUpdate = 0;
};

}  // namespace vantor::automissions
