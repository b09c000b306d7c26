#include <gtest/gtest.h>

#include "game/Features/Leaderboards/Utils/LeagueResetUtils.h"
#include "game/Features/Leaderboards/Utils/LeagueZones.h"

namespace vantor::test {

using leaderboards::LeagueResetUtils;

TEST(LeagueRulesTest, PointsBetweenThresholdsAreInterpolatedToAPercent) {
  for (const auto& [points, percent] : {std::pair{2000, 1}, {1000, 1}, {750, 25}, {500, 50}, {300, 75}, {100, 99}, {0, 99}})
    EXPECT_EQ(LeagueResetUtils::TryGetPercentFromPointValues({1000, 500, 100}, points), percent) << points;
  EXPECT_FALSE(LeagueResetUtils::TryGetPercentFromPointValues({1000}, 5));
}

TEST(LeagueRulesTest, ZonesDependOnTheLeaguesLevelAndSize) {
  struct Case {
    int Level, Entries;
    std::string Ranks;
  };
  backend::leagues::LeagueLevelUpDownData rules;
  rules.LeagueLevelUpCount = rules.LeagueLevelDownCount = 3;
  for (const auto& [level, entries, expected] : {Case{2, 11, "+++--------"}, {2, 12, "+++......---"}, {1, 12, "+++........."}}) {
    const leaderboards::LeagueZones zones(rules, level, entries);
    std::string ranks;
    for (int rank = 1; rank <= entries; ++rank) ranks += zones.WillAscend(rank) ? '+' : zones.WillDescend(rank) ? '-' : '.';
    EXPECT_EQ(ranks, expected);
  }
}

TEST(LeagueRulesTest, TheForecastMovesOnlyTheOutermostRanksAndToleratesAShortTable) {
  backend::leagues::LeagueLevelUpDownData rules;
  rules.LeagueLevelUpCount = rules.LeagueLevelDownCount = 10;
  leaderboards::LeagueResetData season{.MedalId = 2, .MedalLevel = 2, .PlayersInLeague = 20};
  for (const auto& [rank, header] : {std::pair{3, "Promotion"}, {4, "Unchanged"}, {16, "Unchanged"}, {17, "Relegation"}}) {
    season.Rank = rank;
    const auto next = LeagueResetUtils::GetNewLeagueResetData(season, rules);
    EXPECT_TRUE(LeagueResetUtils::GetHeaderTextId(next, season).ends_with(header)) << rank;
    EXPECT_EQ(next.CreditReward, 0);
  }
}

}  // namespace vantor::test
