#include "game/Features/Leaderboards/Data/LeagueToMedalConverter.h"
#include "game/Features/Leaderboards/Utils/LeagueReward.h"

namespace vantor::leaderboards {

TEST(LeagueRewardTest, MedalsRiseWithTheLeague) {
  const std::vector<std::pair<int, int>> medals{{3, 3}, {3, 2}, {3, 1}, {2, 2}, {2, 1}, {1, 2}, {1, 1}, {0, 2}};  // from no league on
  for (int league = 0; league < static_cast<int>(medals.size()); ++league) {
    EXPECT_EQ(LeagueToMedalConverter::LeagueToMedalId(league), medals[static_cast<size_t>(league)].first) << league;
    EXPECT_EQ(LeagueToMedalConverter::LeagueToMedalLevel(league), medals[static_cast<size_t>(league)].second) << league;
  }
}

TEST(LeagueRewardTest, LeaguesPayByLevelAndPlace) {
  LeagueReward::Leagues leagues;
  EXPECT_EQ(LeagueReward::GetLeagueReward(leagues, 1, "coins"), 0);

  leagues.Levels.resize(2);
  leagues.Levels[0].Rewards.resize(1);
  leagues.Levels[0].Rewards[0].Type = "coins";
  leagues.Levels[0].Rewards[0].Amount = 50;
  leagues.Levels[1].SyndicateRewards = {30, 20};
  EXPECT_EQ(LeagueReward::GetLeagueReward(leagues, 1, "coins"), 50);
  EXPECT_EQ(LeagueReward::GetLeagueReward(leagues, 1, "exp"), 0);
  EXPECT_EQ(LeagueReward::GetLeagueReward(leagues, 0, "coins"), 0);
  EXPECT_EQ(LeagueReward::GetSyndicateLeagueRewardForPlace(leagues, 5, 1), 20);
  for (int place : {-1, 2}) EXPECT_EQ(LeagueReward::GetSyndicateLeagueRewardForPlace(leagues, 2, place), 0) << place;
}

}  // namespace vantor::leaderboards
