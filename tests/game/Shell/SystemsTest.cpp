#include <gmock/gmock.h>

#include "game/Features/Features.h"
#include "game/Shell/Systems.h"

namespace vantor::test {

static const std::vector<std::string> notBuiltYet = {
    "ExitSystem",
    "HarborSystem",

    "HourglassSystem",
    "HighlightNewAreaSystem",
    "OfflineEventTimerSystem",
    "RealTimeEventMusicSystem",
    "RealTimeEventPoolSystem",
    "RealTimeEventStartStopSystem",
    "RealTimeOperationSystem",
    "RealTimeServerSystem",
    "QualityTagSystem",
    "TriggerOperationSystem",
    "UnitSystem",
    "LoadingSelectEventSystem",
};

TEST(SystemsTest, NoSystemIsSkippedByMistake) {
  RegisterFeatures();
  EXPECT_THAT(Systems::FindUnregistered(), testing::IsSubsetOf(notBuiltYet));
}

}  // namespace vantor::test
