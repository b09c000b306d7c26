#pragma once
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"

namespace vantor::operations {
struct OperationShowResultData;
}

namespace vantor::realtimeoperations {

class LoadingScreenFinishEventObjectiveContext : public Context {
 public:
  Property<bool> Completed;
  Property<std::string> Objective;
  Property<int> CountMax, CountFullfilled;
  Property<bool> IsCountVisible{true};
  Property<int> ScreenType;  // as the whole screen's
  FIELDS(LoadingScreenFinishEventObjectiveContext, BASE(Context), Completed, Objective, CountMax, CountFullfilled, IsCountVisible,
         ScreenType)
};

class LoadingScreenFinishEventFailConditionContext : public Context {
 public:
  Property<std::string> FailCondition;
  Property<bool> ReasonForLoosing;
  FIELDS(LoadingScreenFinishEventFailConditionContext, BASE(Context), FailCondition, ReasonForLoosing)
};

// What an operation brought, while the HQ loads again.
class LoadingScreenFinishEventContext : public LoadingScreenMedals {
 public:
  static constexpr int Won = 1, Lost = 2, Canceled = 3;

  std::string OperationId;  // to repeat it

  Property<int> ScreenTypeId{Won};
  Property<bool> SimpleScreen{true};  // or with all details
  Property<bool> BeforeLoading{true};
  Property<bool> SeasonalEvent, Victorious;
  Property<std::string> EventId, EventDescriptionId, EventIconName;

  // What was earned, and how it comes about: -1 for a booster that does not run.
  Property<int> TotalRewardCredits, TotalRewardTYP, TotalRewardExperience, TotalRewardOperationPoints;
  Property<int> RewardCredits, RewardExperience, RewardOperationPoints, ActionBonusExperience;
  Property<int> LeagueRewardCoin, LeagueRewardXP, BoosterCredit, BoosterXP, BonusTimeCredit, BonusTimeXP, BonusTimeEP;
  Property<int> RepeatNumber, RepeatBonusLimit, RepeatBonusFactor;
  Property<bool> HasBooster, HasRepeatBonus, CanPayRepeat;
  Property<std::string> ActiveExperienceBoostIdentifier;

  // What the player has now.
  Property<int> PlayerTotalCredits, PlayerTotalEMeralds, PlayerTotalExperience, PlayerTotalOperationPoints, PlayerTotalTYP;
  Property<int> PlayerTotalREP, REPCost{1};  // to repeat the operation at once

  Property<float> UsedTime;
  Property<std::string> UsedTimeText;
  Property<bool> NewBestTime;
  Property<MedalType> CurrentMedal;  // of this time
  Property<bool> CurrentlyAchievedBronze, CurrentlyAchievedSilver, CurrentlyAchievedGold, CurrentlyAchievedPlatinum,
      CurrentlyAchievedDiamond;
  Property<int> UnitCosts;
  Collection<Ptr<LoadingScreenFinishEventObjectiveContext>> Objectives;
  Collection<Ptr<LoadingScreenFinishEventFailConditionContext>> FailConditions;
  Collection<Ptr<LoadingScreenStartEventUnitContext>> Units;  // that were called in

  void SetResult(const operations::OperationShowResultData& result, const operations::OperationData& operation);
  void SetCurrentMedal(MedalType medal);
  // Works out the booster's share of the totals; what no other part explains is the bonus for speed. The factor is 0 without a booster.
  void SplitPay(int repeatFactor, float boosterFactor);
  void Fill(LoadingScreenFinishEventContext& other);  // with everything that another one shows
  void OnViewDetails() { SimpleScreen = false; }
  void OnViewSimple() { SimpleScreen = true; }
  FIELDS(LoadingScreenFinishEventContext, BASE(LoadingScreenMedals), ScreenTypeId, SimpleScreen, BeforeLoading, SeasonalEvent, Victorious,
         EventId, EventDescriptionId, EventIconName, TotalRewardCredits, TotalRewardTYP, TotalRewardExperience, TotalRewardOperationPoints,
         RewardCredits, RewardExperience, RewardOperationPoints, ActionBonusExperience, LeagueRewardCoin, LeagueRewardXP, BoosterCredit,
         BoosterXP, BonusTimeCredit, BonusTimeXP, BonusTimeEP, RepeatNumber, RepeatBonusLimit, RepeatBonusFactor,
         ActiveExperienceBoostIdentifier, PlayerTotalCredits, PlayerTotalEMeralds, PlayerTotalExperience, PlayerTotalOperationPoints,
         PlayerTotalTYP, PlayerTotalREP, REPCost, CanPayRepeat, HasBooster, HasRepeatBonus, UsedTime, UsedTimeText, NewBestTime,
         CurrentMedal, CurrentlyAchievedBronze, CurrentlyAchievedSilver, CurrentlyAchievedGold, CurrentlyAchievedPlatinum,
         CurrentlyAchievedDiamond, UnitCosts, Objectives, FailConditions, Units, OnViewDetails, OnViewSimple)
};

}  // namespace vantor::realtimeoperations
