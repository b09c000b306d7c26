#pragma once
#include "game/Backend/DailyScore/IBackendDailyScore.h"
#include "game/Backend/Mock/MockService.h"

namespace vantor::backend::mock {

// What the player achieved on each of the last days, with emeralds for the good ones.
class MockDailyScore : public MockService {
 public:
  using MockService::MockService;

  void AddOperationPoints(int points);

  void AddEndpoints() override;

 private:
  struct Reward : Object {
    int EMeralds = 0;
    FIELDS(Reward, KEY(EMeralds, "em"))
  };

  std::map<std::string, dailyscore::DayScoreData> GetDays(const MockRequest& request);
  Reward Claim(const MockRequest& request);
  int GetFirstDay() const;  // the table's first day, in days since the Unix epoch
};

}  // namespace vantor::backend::mock
