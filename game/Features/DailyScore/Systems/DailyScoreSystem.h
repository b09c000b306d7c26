#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Backend/DailyScore/IBackendDailyScore.h"

namespace vantor::dailyscore {

// Reads the scores of the last days when the HQ loads, and claims the emeralds that they earned.
class DailyScoreSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(DailyScoreSystem, BASE(BackendSystem))

 private:
  void OnDailyScoreAppStartCheck();
  void OnDailyScoreTable(const Ptr<backend::dailyscore::DailyScoreData>& table);
  void ShowDays(const std::vector<Ptr<backend::dailyscore::DayScoreData>>& days);
  void FinishCheck();
  void OnClaimDayReward(int day);
  void Claim(int day);
  void OnSuccessClaim();

  int tableDay = 0;  // on which the table was read, in days since the Unix epoch
};

}  // namespace vantor::dailyscore
