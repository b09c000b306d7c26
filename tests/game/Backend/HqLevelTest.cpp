/*
 * Follows one service from its state before a table is loaded to lookups at several levels. The
 * current level is set once before loading and still applies afterwards, so getters without a
 * level argument read the second entry until the level is raised to 4. Tables shorter than the
 * level are part of the test.
 */
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

TEST(HqLevelTest, LooksValuesUpByLevel) {
  const auto backend = New<RecordedBackend>();
  auto& levels = *backend->HqLevel;
  levels.SetCurrentHQLevel(2);
  // No table is loaded yet, so these are the built-in defaults.
  EXPECT_EQ(levels.GetCurrentRTETriggerInterval(3), 360);
  EXPECT_EQ(levels.GetAETriggerPercentage(), 30);
  EXPECT_EQ(levels.GetTotalMaxCredits(), 0);

  backend->Game->Values["hqlevels"] = R"([
    {"var_name": "UNLOCK_BASE-MAP_TERRITORY", "var_values": [2, 4, 6]}, {"var_name": "VALUE_MAX_AE", "var_values": ["1", "oops", "3"]},
    {"var_name": "TOTAL_MAX_CREDITS", "var_values": ["1000", "2500"]}, {"var_name": "SYNDICATE_COST_CR", "var_values": ["100", "5000", "7000"]},
    {"var_name": "UNLOCK_EVENT-MAP_TERRITORY", "var_values": ["A", "B", "C"]}, {"var_name": "TIMEBONUS_FACTOR_XP", "var_values": ["1.5", 2]},
    {"var_name": "DEFUSE_HINT_TIME", "var_values": ["25"]}])";
  levels.Init({}, {});
  const std::map<int, int> areas{{1, 6}, {2, 4}, {3, 6}, {5, 6}};
  for (const auto& [level, count] : areas) EXPECT_EQ(levels.GetMaximumUnlockedConstructionAreas(level), count) << level;
  // Levels outside the table use its nearest end: 0 reads the first value and 9 the third. The
  // unreadable "oops" at level 2 gives 0.
  const std::map<int, int> missions{{0, 1}, {1, 1}, {2, 0}, {3, 3}, {9, 3}};
  for (const auto& [level, count] : missions) EXPECT_EQ(levels.GetMaximumAE(level), count) << level;

  // Level 2 reads the second entry. Level 3 has none, so the preview of the next level is 0.
  EXPECT_EQ(levels.GetTotalMaxCredits(), 2500);
  EXPECT_EQ(levels.GetNextLevelTotalMaxCredits(), 0);
  EXPECT_EQ(levels.GetTimeBonusFactorXP(), 2);
  EXPECT_EQ(levels.GetUnlockedMaps(), std::vector<std::string>({"A", "B"}));
  EXPECT_EQ(levels.GetUnlockableMaps().size(), 3u);
  levels.SetCurrentHQLevel(4);
  EXPECT_EQ(levels.GetSyndicateCreditsCost(), 0);
  EXPECT_EQ(levels.GetTotalMaxCredits(), 2500) << "a level that the table lacks takes no credits away";

  // The hint times are shared through a singleton. Only the defuse hint is in the table; the heal
  // hint keeps its default of 90.
  const auto hints = hqlevel::CurrentHqLevelData::GetInstance().HintTimeData;
  EXPECT_EQ(hints->DefuseHint, 25);
  EXPECT_EQ(hints->HealHint, 90);
}

}  // namespace vantor::test
