#include "game/Backend/DailyScore/ServerDailyScore.h"

namespace vantor::backend::dailyscore {

namespace {

struct DailyScoreTableResponse : Object {
  Ptr<DayScoreData> DayOne, DayTwo, DayThree, DayFour, DayFive, DaySix, DaySeven, DayEight;
  std::string LastChecked;
  std::string LastReset;
  FIELDS(DailyScoreTableResponse, KEY(DayOne, "1"), KEY(DayTwo, "2"), KEY(DayThree, "3"), KEY(DayFour, "4"), KEY(DayFive, "5"),
         KEY(DaySix, "6"), KEY(DaySeven, "7"), KEY(DayEight, "8"), KEY(LastChecked, "last_checked"), KEY(LastReset, "last_reset"))
};

}  // namespace

void ServerDailyScore::GetDailyScoreTable(OnSuccess<Ptr<DailyScoreData>> onSuccess, OnError onError) {
  backend->Read<Ptr<DailyScoreTableResponse>>(
      "user/daily", {},
      [=](const Ptr<DailyScoreTableResponse>& table) {
        auto response = New<DailyScoreData>();
        response->LastChecked = table->LastChecked;
        response->LastReset = table->LastReset;
        for (const auto& day : {table->DayOne, table->DayTwo, table->DayThree, table->DayFour, table->DayFive, table->DaySix,
                                table->DaySeven, table->DayEight}) {
          if (!day) continue;
          response->dayScores.push_back(day);
          day->Day = static_cast<int>(response->dayScores.size());
        }
        onSuccess(response);
      },
      onError);
}

void ServerDailyScore::ClaimDailyRewards(const std::vector<int>& days, OnSuccess<> onSuccess, OnError onError) {
  if (days.empty()) return Console::Error("Invalid input for ClaimDailyRewards: no days");
  backend->Change("user/daily_claim", {{"days", days}}, onSuccess, onError);
}

}  // namespace vantor::backend::dailyscore
