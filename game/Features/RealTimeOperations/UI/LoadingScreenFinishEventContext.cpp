#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"

#include "game/Features/Operations/Events/OperationEventData.h"

namespace vantor::realtimeoperations {

void LoadingScreenFinishEventContext::SetResult(const operations::OperationShowResultData& result,
                                                const operations::OperationData& operation) {
  SetOperation(operation);
  OperationId = operation.ServerId;
  Victorious = result.Outcome != operations::MissionOutcome::Defeat;
  ScreenTypeId = result.Canceled ? Canceled : Victorious ? Won : Lost;
  TotalRewardCredits = result.Credits;
  TotalRewardTYP = result.TYP;
  TotalRewardExperience = result.Experience;
  RepeatNumber = operation.RepeatNumber + (Victorious ? 1 : 0);
  RepeatBonusLimit = operation.RepeatBonusLimit;
  RepeatBonusFactor = operation.RepeatBonusFactor;
  UsedTime = result.UsedTime;
  UsedTimeText = FormatBonusTime(static_cast<int>(result.UsedTime));
  SetBestTime(result.BestTime);
  NewBestTime = result.UsedTime == result.BestTime;
  SetAchievedMedal(std::max(operation.AchievedMedal, result.AchievedMedal));
  SetCurrentMedal(result.AchievedMedal);
  // Some defeats come from an objective, and the event does not list them.
  auto conditions = operation.LooseConditions;
  const auto reason = operation.ReasonForLoosing;
  if (reason != backend::realtimeoperations::OperationLooseCondition::NONE) conditions.try_emplace(ToName(reason));
  for (const auto& [condition, limit] : conditions) {
    auto row = New<LoadingScreenFinishEventFailConditionContext>();
    row->FailCondition = condition;
    row->ReasonForLoosing = ScreenTypeId == Lost && condition == ToName(reason);
    FailConditions.Add(row);
  }
}

void LoadingScreenFinishEventContext::SetCurrentMedal(MedalType medal) {
  CurrentMedal = medal;
  MarkOnly(medal, {&CurrentlyAchievedBronze, &CurrentlyAchievedSilver, &CurrentlyAchievedGold, &CurrentlyAchievedPlatinum,
                   &CurrentlyAchievedDiamond});
}

void LoadingScreenFinishEventContext::SplitPay(int repeatFactor, float boosterFactor) {
  repeatFactor = std::max(repeatFactor, 1);
  const auto getBoosterShare = [&](int total) {
    return boosterFactor > 0 ? int(std::round(float(total) / float(repeatFactor) * (1 - 1 / boosterFactor))) : -1;
  };
  const auto getRest = [&](int total, int explained, int boosterShare) {
    return std::max(total / repeatFactor - explained - std::max(boosterShare, 0), 0);
  };
  HasBooster = boosterFactor > 0;
  HasRepeatBonus = Victorious && repeatFactor > 1;
  BoosterCredit = getBoosterShare(TotalRewardCredits);
  BoosterXP = getBoosterShare(TotalRewardExperience);
  BonusTimeCredit = getRest(TotalRewardCredits, RewardCredits + LeagueRewardCoin, BoosterCredit);
  BonusTimeXP = getRest(TotalRewardExperience, RewardExperience + ActionBonusExperience + LeagueRewardXP, BoosterXP);
  BonusTimeEP = getRest(TotalRewardOperationPoints, RewardOperationPoints, 0);
}

}  // namespace vantor::realtimeoperations
