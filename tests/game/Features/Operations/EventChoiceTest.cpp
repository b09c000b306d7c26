#include <gmock/gmock.h>

#include "game/Features/Operations/Spawning/EventScores.h"

namespace vantor::test {

using operations::EventScores;
using testing::ElementsAre;

// Events "0", "1" … of these lengths.
static operations::Candidates MakeCandidates(std::initializer_list<int> bronzeTimes) {
  operations::Candidates candidates;
  for (const int time : bronzeTimes) {
    auto event = New<operations::ServerRealTimeOperation>();
    event->ServerId = std::to_string(candidates.size());
    event->BonusTimeBronze = time;
    candidates.push_back({.ServerData = event});
  }
  return candidates;
}

static std::vector<float> GetPenalties(const operations::Candidates& candidates) {
  std::vector<float> values;
  for (const auto& candidate : candidates) values.push_back(candidate.Value);
  return values;
}

TEST(EventChoiceTest, LengthsThatCrowdTheMapAreHeldBack) {
  auto candidates = MakeCandidates({70, 10, 20, 30, 40, 50, 60});
  candidates[1].IsOnMap = candidates[2].IsOnMap = true;
  EventScores::CalculateValueBonusTime(candidates);
  EXPECT_THAT(GetPenalties(candidates), ElementsAre(1, 1, 1, 0, 0, 0, 0));
}

TEST(EventChoiceTest, RecentAndShortEventsAddUpTheirPenalties) {
  auto candidates = MakeCandidates({10, 20, 30, 20});
  EventScores::CalculateValueInLastTen(candidates, {"1", "2", "1"});
  EventScores::CalculateValueInLastTen(candidates, {"9", "1"});
  EventScores::CalculateValueMiniEvents(candidates);
  EXPECT_THAT(GetPenalties(candidates), ElementsAre(9, 102, 3, 0));
}

TEST(EventChoiceTest, SpawnTypesDecideWhatAppearsAndWhatStays) {
  const std::tuple<const char*, bool, bool> cases[] = {{"", true, true},
                                                       {"never| NEVER", true, true},
                                                       {"REGULAR|NO_SPAWN", false, true},
                                                       {"REGULAR|x|NEVER", false, false},
                                                       {"OKTOBERFEST_2018_ON", false, false},
                                                       {"OKTOBERFEST_2018_OFF", true, true}};
  for (const auto& [text, appears, stays] : cases) {
    EXPECT_EQ(operations::IsValidSpawnType(text), appears) << text;
    EXPECT_EQ(operations::MayStayOnMap(text), stays) << text;
  }
}

}  // namespace vantor::test
