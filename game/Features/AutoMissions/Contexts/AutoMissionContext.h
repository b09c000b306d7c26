#pragma once
#include "game/Features/AutoMissions/Contexts/RequiredUnitContext.h"

namespace vantor::automissions {

// The card of an automatic mission.
class AutoMissionContext : public GameContext {
 public:
  int EntityId = 0;
  int PlayerId = 0;

  Property<std::string> TypeId, TypeIdLoca;
  Property<float> TotalDuration, RemainingDuration, TotalPercent;  // seconds
  Property<int> RewardCredits, RewardExperience, BoosterCredits, BoosterExperience;
  Collection<Ptr<RequiredUnitContext>> RequiredUnits;
  Collection<int> EmptyUnits;  // a place holder for each free place

  Property<bool> Running, Fullfiled, Claim, Deleted;
  Property<int> NewMissionCost;  // emeralds for another mission at once
  Property<bool> Selected;
  Property<std::string> BackgroundSprite;
  Property<bool> IsLocked, IsLockedEvenAfterReturningUnits, IsLockedByMissingStreetConnection, IsLockedByMissingDepot;
  Property<bool> IsFinishImmediatelyInteractable{true}, IsRunningButtonsInteractable{true}, IsButtonEnabled{true};
  FIELDS(AutoMissionContext, BASE(GameContext), TypeId, TypeIdLoca, TotalDuration, RemainingDuration, TotalPercent, RewardCredits,
         RewardExperience, BoosterCredits, BoosterExperience, RequiredUnits, EmptyUnits, Running, Fullfiled, Claim, Deleted, NewMissionCost,
         Selected, BackgroundSprite, IsLocked, IsLockedEvenAfterReturningUnits, IsLockedByMissingStreetConnection, IsLockedByMissingDepot,
         IsFinishImmediatelyInteractable, IsRunningButtonsInteractable, IsButtonEnabled)
};

}  // namespace vantor::automissions
