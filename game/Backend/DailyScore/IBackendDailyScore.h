#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::dailyscore {

struct DayScoreData : Object {
  int Day = 0;
  int Score = 0;
  int EM_Rewarded = 0;
  int EM_Available = 0;  // unclaimed emeralds
  FIELDS(DayScoreData, KEY(Score, "score"), KEY(EM_Rewarded, "em_rewarded"), KEY(EM_Available, "em_available"))
};

struct DailyScoreData : Object {
  std::vector<Ptr<DayScoreData>> dayScores;
  std::string LastChecked;
  std::string LastReset;
};

class IBackendDailyScore : public Object {
 public:
  virtual void GetDailyScoreTable(OnSuccess<Ptr<DailyScoreData>> onSuccess, OnError onError) = 0;
  virtual void ClaimDailyReward(int day, OnSuccess<> onSuccess, OnError onError) = 0;
  virtual void ClaimDailyRewards(const std::vector<int>& days, OnSuccess<> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::dailyscore
