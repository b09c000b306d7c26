#pragma once

#include "game/Shell/GameContext.h"

namespace vantor::backend::dailyscore {
struct DayScoreData;
}

namespace vantor::dailyscore {

class DailyScoreContext;
class DailyScoreWindowContext;

// One day's score and its emeralds.
class DayScoreContext : public GameContext {
 public:
  Ref<DailyScoreContext> Parent;

  Property<int> Day;
  Property<std::string> Weekday;
  Property<float> Score;
  Property<int> RewardedEmeralds, AvailableEmeralds, ShownEmeralds;
  Property<bool> IsRewardTaken, IsRewardReady, IsRewardMissing, IsClaimUnderWay, IsSelected;

  void Show(const backend::dailyscore::DayScoreData& day);
  void OnClaim();
  void OnSelect();
  FIELDS(DayScoreContext, BASE(GameContext), Day, Weekday, Score, RewardedEmeralds, AvailableEmeralds, ShownEmeralds, IsRewardTaken,
         IsRewardReady, IsRewardMissing, IsClaimUnderWay, IsSelected, OnClaim, OnSelect)
};

// The last seven days.
class DailyScoreContext : public GameContext {
 public:
  Property<std::string> BackgroundImage;
  Collection<Ptr<DayScoreContext>> DailyScoreTableList;
  Property<Ptr<DayScoreContext>> SelectedDailyScore;
  Property<bool> AllRewardsTaken{true};

  void OnSelect(const Ptr<DayScoreContext>& slot);
  FIELDS(DailyScoreContext, BASE(GameContext), BackgroundImage, DailyScoreTableList, SelectedDailyScore, AllRewardsTaken)

 private:
  void SetEventListeners() override;
  void OnAddDayScore(const Ptr<backend::dailyscore::DayScoreData>& day);
  void ShowAllDays();
  void NameDays(int count);
  void OnScoresAdded(int count);
  void OnHqLevelChanged(int level);
  void OnOpenTable();
  Ptr<DayScoreContext> GetSlot(int day);  // a new one if there is none yet

  Ref<DailyScoreWindowContext> announced;  // until the player has closed it
};

}  // namespace vantor::dailyscore
