#include "game/Backend/Mock/MockDailyScore.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/Mock/MockPlayerStatus.h"

namespace vantor::backend::mock {

static constexpr int tableSize = 8;  // seven past days, and today

static int GetReward(const MockDay& day) { return std::min(day.Points / 15, 6); }

void MockDailyScore::AddEndpoints() {
  server->Serve("user/daily", this, &MockDailyScore::GetDays);
  server->Serve("user/daily_claim", this, &MockDailyScore::Claim);
}

int MockDailyScore::GetFirstDay() const { return static_cast<int>(server->GetSeconds() / 86400) - tableSize + 1; }

void MockDailyScore::AddOperationPoints(int points) {
  auto& days = server->State.Days;
  days.erase(days.begin(), days.lower_bound(GetFirstDay()));
  days[GetFirstDay() + tableSize - 1].Points += points;
}

std::map<std::string, dailyscore::DayScoreData> MockDailyScore::GetDays(const MockRequest&) {
  std::map<std::string, dailyscore::DayScoreData> answer;
  for (int i = 0; i < tableSize; ++i) {
    auto& entry = answer[std::to_string(i + 1)];
    const auto day = server->State.Days.find(GetFirstDay() + i);
    if (day == server->State.Days.end()) continue;
    const bool isPast = i + 1 < tableSize;
    entry.Score = day->second.Points * 100;  // in hundredths
    entry.EM_Rewarded = day->second.IsClaimed ? GetReward(day->second) : 0;
    entry.EM_Available = isPast && !day->second.IsClaimed ? GetReward(day->second) : 0;
  }
  return answer;
}

MockDailyScore::Reward MockDailyScore::Claim(const MockRequest& request) {
  Reward reward;
  auto table = GetDays(request);
  for (const auto& number : request.GetList("days")) {
    const auto entry = table.find(number);
    if (entry == table.end() || entry->second.EM_Available == 0) continue;
    reward.EMeralds += std::exchange(entry->second.EM_Available, 0);
    server->State.Days[GetFirstDay() + ParseNumber<int>(number).value_or(0) - 1].IsClaimed = true;
  }
  server->PlayerStatus->Earn({.EMeralds = reward.EMeralds});
  return reward;
}

}  // namespace vantor::backend::mock
