#include <gmock/gmock.h>

#include "game/Features/Features.h"
#include "game/Shell/Systems.h"

namespace vantor::test {

static const std::vector<std::string> notBuiltYet = {
    "AchievementSystem",
    "ExitSystem",
    "DailyScoreSystem",
    "FriendsSystem",
    "InvitedFriendsSystem",
    "HarborSystem",

    "HourglassSystem",
    "LeaderboardTimerSystem",
    "PlayerLadderSystem",
    "PlayerLeagueResetSystem",
    "PlayerLeagueSystem",
    "SyndicateLadderSystem",
    "SyndicateLeagueResetSystem",
    "SyndicateLeagueSystem",
    "HighlightNewAreaSystem",
    "OfflineEventTimerSystem",
    "RealTimeEventMusicSystem",
    "RealTimeEventPoolSystem",
    "RealTimeEventStartStopSystem",
    "RealTimeOperationSystem",
    "RealTimeServerSystem",
    "QualityTagSystem",
    "SupplyCrateSystem",
    "TriggerOperationSystem",
    "UnitSystem",
    "VisitPlayerSystem",
    "LoadingSelectEventSystem",
};

TEST(SystemsTest, NoSystemIsSkippedByMistake) {
  RegisterFeatures();
  EXPECT_THAT(Systems::FindUnregistered(), testing::IsSubsetOf(notBuiltYet));
}

}  // namespace vantor::test
