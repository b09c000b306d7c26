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
  Property<int> ScreenType;  // the debriefing's ScreenTypeId
  FIELDS(LoadingScreenFinishEventObjectiveContext, BASE(Context), Completed, Objective, CountMax, CountFullfilled, IsCountVisible,
         ScreenType)
};

class LoadingScreenFinishEventFailConditionContext : public Context {
 public:
  Property<std::string> FailCondition;
  Property<bool> ReasonForLoosing;
  FIELDS(LoadingScreenFinishEventFailConditionContext, BASE(Context), FailCondition, ReasonForLoosing)
};

// The debriefing: an operation's result and rewards, shown while the HQ loads.
class LoadingScreenFinishEventContext : public LoadingScreenMedals {
 public:
  static constexpr int Won = 1, Lost = 2, Canceled = 3;

  std::string OperationId;  // the event that a replay starts

  Property<int> ScreenTypeId{Won};
  Property<bool> SimpleScreen{true};  // false shows the breakdown of the pay
  Property<bool> BeforeLoading{true};
  Property<bool> SeasonalEvent, Victorious;
  Property<std::string> EventId, EventDescriptionId, EventIconName;

  // The rewards and their parts. The booster's shares are -1 if none is active.
  Property<int> TotalRewardCredits, TotalRewardTYP, TotalRewardExperience, TotalRewardOperationPoints;
  Property<int> RewardCredits, RewardExperience, RewardOperationPoints, ActionBonusExperience;
  Property<int> LeagueRewardCoin, LeagueRewardXP, BoosterCredit, BoosterXP, BonusTimeCredit, BonusTimeXP, BonusTimeEP;
  Property<int> RepeatNumber, RepeatBonusLimit, RepeatBonusFactor;
  Property<bool> HasBooster, HasRepeatBonus;
  Property<std::string> ActiveExperienceBoostIdentifier;

  // What the player has now.
  Property<int> PlayerTotalCredits, PlayerTotalEMeralds, PlayerTotalExperience, PlayerTotalOperationPoints, PlayerTotalTYP;
  Property<int> PlayerTotalREP, REPCost{1};  // the cost of repeating the operation at once
  Property<int> LostCredits;                 // rewarded, but above the HQ's limit

  Property<float> UsedTime;
  Property<std::string> UsedTimeText;
  Property<bool> NewBestTime;
  Property<MedalType> CurrentMedal;  // won in this run
  Property<bool> CurrentlyAchievedBronze, CurrentlyAchievedSilver, CurrentlyAchievedGold, CurrentlyAchievedPlatinum,
      CurrentlyAchievedDiamond;
  Property<std::string> Lesson{"LoadingScreen.Comfort"};  // what the chief says where there is no pay
  Property<int> UnitCosts;
  Collection<Ptr<LoadingScreenFinishEventObjectiveContext>> Objectives;
  Collection<Ptr<LoadingScreenFinishEventFailConditionContext>> FailConditions;
  Collection<Ptr<LoadingScreenStartEventUnitContext>> Units;  // those that were called in

  void SetResult(const operations::OperationShowResultData& result, const operations::OperationData& operation);
  void SetCurrentMedal(MedalType medal);
  // Works out the booster's share of the totals; what no other part explains is the bonus for speed. The factor is 0 without a booster.
  void SplitPay(int repeatFactor, float boosterFactor);
  void OnViewDetails() { SimpleScreen = false; }
  void OnViewSimple() { SimpleScreen = true; }
  FIELDS(LoadingScreenFinishEventContext, BASE(LoadingScreenMedals), ScreenTypeId, SimpleScreen, BeforeLoading, SeasonalEvent, Victorious,
         EventId, EventDescriptionId, EventIconName, TotalRewardCredits, TotalRewardTYP, TotalRewardExperience, TotalRewardOperationPoints,
         RewardCredits, RewardExperience, RewardOperationPoints, ActionBonusExperience, LeagueRewardCoin, LeagueRewardXP, BoosterCredit,
         BoosterXP, BonusTimeCredit, BonusTimeXP, BonusTimeEP, RepeatNumber, RepeatBonusLimit, RepeatBonusFactor,
         ActiveExperienceBoostIdentifier, PlayerTotalCredits, PlayerTotalEMeralds, PlayerTotalExperience, PlayerTotalOperationPoints,
         PlayerTotalTYP, PlayerTotalREP, REPCost, LostCredits, HasBooster, HasRepeatBonus, UsedTime, UsedTimeText, NewBestTime,
         CurrentMedal, CurrentlyAchievedBronze, CurrentlyAchievedSilver, CurrentlyAchievedGold, CurrentlyAchievedPlatinum,
         CurrentlyAchievedDiamond, Lesson, UnitCosts, Objectives, FailConditions, Units, OnViewDetails, OnViewSimple)
};

}  // namespace vantor::realtimeoperations
