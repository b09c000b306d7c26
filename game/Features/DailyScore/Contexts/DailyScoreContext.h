#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::dailyscore {

class DayScoreContext : public GameContext {
 public:
  Property<int> Day;
  Property<float> Score;
  Property<int> RewardedEmeralds, AvailableEmeralds, ShownEmeralds;
  Property<bool> IsRewardTaken, IsRewardReady, IsRewardMissing;
  FIELDS(DayScoreContext, BASE(GameContext), Day, Score, RewardedEmeralds, AvailableEmeralds, ShownEmeralds, IsRewardTaken, IsRewardReady,
         IsRewardMissing)
};

class DailyScoreContext : public GameContext {
 public:
  Property<std::string> BackgroundImage;
  Collection<Ptr<DayScoreContext>> DailyScoreTableList;
  Property<Ptr<DayScoreContext>> SelectedDailyScore;
  Property<bool> AllRewardsTaken{true};
  FIELDS(DailyScoreContext, BASE(GameContext), BackgroundImage, DailyScoreTableList, SelectedDailyScore, AllRewardsTaken)
};

}  // namespace vantor::dailyscore
