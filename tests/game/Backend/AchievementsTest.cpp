/*
 * Feeds canned JSON to the achievement, daily score and cheat services and checks what they make
 * of it. Game->Values holds the settings, Answers the server's reply for each path, and Requests
 * records what was sent.
 */
#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/Cheats/IBackendCheats.h"
#include "game/Backend/DailyScore/IBackendDailyScore.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

TEST(AchievementsTest, LevelsAreGroupedAndMarkedWhenClaimed) {
  using namespace backend::achievements;
  const auto backend = New<RecordedBackend>();
  backend->Game->Values["achievements"] = R"([
    {"identifier": "A", "group_id": "FIRES", "group_level": 2, "rewards": [{"Type": "ap", "Amount": 5}, {"Type": "ap", "Amount": 10}, {"Type": "xp", "Amount": 1}]},
    {"identifier": "B", "group_id": "FIRES", "group_level": 1, "conditions": [{"identifier": "counter.burns", "operand": 7}]},
    {"identifier": "RESEARCH", "group_level": 1},
    {"identifier": "NEWER", "rewards": [{"Type": "ap", "Amount": 20}]}])";
  backend->Answers["user/achievements"] = R"([{"achievement_identifier": "B"}, {"achievement_identifier": "?"}])";
  Answer<Ptr<FindAllResponseData>> found;
  backend->Achievements->FindAll(found, {});
  // The second call must not add the points again.
  backend->Achievements->FindAll(found, {});
  // A gives 5 + 10 and NEWER gives 20, while xp is not counted. NEWER adds to the total although
  // it is missing from the list below.
  EXPECT_EQ(backend->Achievements->GetTotalAchievementPoints(), 35);
  ASSERT_EQ(found->Achievements.size(), 2u);
  const auto group = found->Achievements[0];
  EXPECT_EQ(group->TypeId, "FIRES");
  // Levels are ordered by group_level and start at 0, so B with level 1 comes before A although it
  // is listed later.
  EXPECT_EQ(group->Levels.at(0)->Identifier, "B");
  EXPECT_EQ(group->Levels.at(0)->TargetValue, 7);
  // The unknown identifier "?" among the claimed ones is passed over.
  EXPECT_TRUE(group->Levels.at(0)->ClaimedReward);
  EXPECT_FALSE(group->Levels.at(0)->Reward);
  // Both ap rewards are added up: 5 + 10.
  EXPECT_EQ(group->Levels.at(1)->Reward->Points, 15);
  // Without a group_id the achievement's own identifier names the group.
  EXPECT_EQ(found->Achievements[1]->TypeId, "RESEARCH");
}

TEST(DailyScoreTest, ReadsTheDaysThatThereAre) {
  using namespace backend::dailyscore;
  const auto backend = New<RecordedBackend>();
  backend->Answers = {{"user/daily", R"({"2": {"score": 30, "em_available": 2}, "3": {"score": 60}, "4": null, "last_reset": "today"})"},
                      {"user/daily_claim", R"({"em": 2})"}};
  Answer<Ptr<DailyScoreData>> table;
  backend->DailyScore->GetDailyScoreTable(table, {});
  ASSERT_EQ(table->dayScores.size(), 2u);
  // The server's key "2" becomes day 1, one less. The null day and last_reset make no entry.
  EXPECT_EQ(table->dayScores[0]->Day, 1);
  EXPECT_EQ(table->dayScores[0]->EM_Available, 2);
  EXPECT_EQ(table->dayScores[1]->Day, 2);
  EXPECT_EQ(table->LastReset, "today");

  // Drops the request for the table, so that only claims are compared.
  backend->TakeRequests();
  backend->DailyScore->ClaimDailyReward(4, {}, {});
  backend->DailyScore->ClaimDailyRewards({2, 5}, {}, {});
  // An empty list sends no request at all.
  backend->DailyScore->ClaimDailyRewards({}, {}, {});
  EXPECT_EQ(backend->Requests, std::vector<std::string>({"user/daily_claim days=4", "user/daily_claim days=2,5"}));
}

TEST(CheatsTest, TheServerGivesNothingAway) {
  const auto backend = New<RecordedBackend>();
  Answer<Ptr<backend::cheats::AddCreditsResponseData>> added;
  backend->Cheats->AddCredits(1000, added, added.GetError());
  // The refusal is made locally, without asking the server.
  EXPECT_EQ(added.Code, "1");
  EXPECT_TRUE(backend->Requests.empty());
}

}  // namespace vantor::test
