#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Backend/DailyScore/IBackendDailyScore.h"

namespace vantor::dailyscore {

// Reads the scores of the last days when the HQ loads and after each midnight, and claims the emeralds that they earned.
class DailyScoreSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void OnRegularSystemUpdate(float seconds) override;
  FIELDS(DailyScoreSystem, BASE(BackendSystem))

 private:
  using DayScoreData = backend::dailyscore::DayScoreData;

  void OnDailyScoreAppStartCheck();
  void OnFirstTable(int askedOn, const Ptr<backend::dailyscore::DailyScoreData>& table);
  void OnTutorialFinished() { tableDay = 0; }  // it withheld the days
  void FinishCheck();
  void OnTable(int askedOn, const Ptr<backend::dailyscore::DailyScoreData>& table);
  void OnClaimDayReward(int day);
  void Claim(const Ptr<DayScoreData>& day);
  void OnClaimed(const Ptr<DayScoreData>& day);

  std::vector<Ptr<DayScoreData>> days;  // the past ones of the server's table
  int tableDay = 0;                     // on which the table was asked for, in days since the Unix epoch; 0 before the first
  int timesAsked = 0;                   // for today's table, which has not come yet
  bool isChecked = false;               // the HQ has asked for the first table
};

}  // namespace vantor::dailyscore
