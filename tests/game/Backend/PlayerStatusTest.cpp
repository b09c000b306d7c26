#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/Visiting/IBackendVisiting.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::playerstatus;
using player::Counter;
using Counters = IBackendPlayerStatus::Counters;

struct PlayerStatusTest : testing::Test {
  Ptr<RecordedBackend> backend = New<RecordedBackend>();
  Ptr<IBackendPlayerStatus> service = backend->PlayerStatus;
};

TEST_F(PlayerStatusTest, ThePlayerComesWithTheExperienceTable) {
  EXPECT_EQ(service->GetExperienceRequiredForLevelUpAt(3), 0);
  backend->Answers["user/get"] = R"({"id": 7, "screen_name": "Kim", "account": {"cr": "12.5", "lvl": 3}, "boosters": {"exp": null}})";
  backend->Game->Values["ranks"] = "[100, 300, 600]";
  Answer<Ptr<UserGetResponseData>> player;
  service->GetPlayer(player, {}, true);
  EXPECT_EQ(player->UserName, "Kim");
  EXPECT_EQ(player->Account.Credits, 12.5f);
  EXPECT_FALSE(player->Boosters.ExperienceBoosterData);
  EXPECT_EQ(player->RankCount, 3);
  EXPECT_EQ(backend->PlayerId, 7);
  service->GetPlayer({}, {}, true);
  EXPECT_EQ(backend->Requests.size(), 1u);

  const std::map<int, int> required{{0, 0}, {1, 100}, {3, 600}, {4, 600}, {100, 600}};
  for (const auto& [level, experience] : required) EXPECT_EQ(service->GetExperienceRequiredForLevelUpAt(level), experience) << level;
  EXPECT_EQ(service->GetTotalExperienceRequiredForLevel(1), 0);
  EXPECT_EQ(service->GetTotalExperienceRequiredForLevel(3), 400);
}

TEST_F(PlayerStatusTest, WithoutTheExperienceTableNobodyPlays) {
  backend->Answers["user/get"] = R"({"id": 1})";
  backend->Game->IsBroken = true;
  Answer<Ptr<UserGetResponseData>> player;
  service->GetPlayer(player, {}, false);
  EXPECT_FALSE(player.Value);
  EXPECT_EQ(backend->Errors, std::vector{backend::MessageErrorCodes::BACKEND_GET_REGISTRY});
}

TEST_F(PlayerStatusTest, ANewPlayerMayHaveNoCountersButAnAccount) {
  for (const auto* answer : {"{}", "[]", "null"}) {
    backend->Answers["user/counters"] = backend->Answers["user/get"] = answer;
    Answer<Ptr<CountersResponseData>> counters;
    service->GetCounters(counters, {}, false);
    EXPECT_TRUE(counters.Value) << answer;
    Answer<Ptr<UserGetResponseData>> player;
    service->GetPlayer(player, {}, false);
    EXPECT_FALSE(player.Value) << answer;
  }
}

TEST_F(PlayerStatusTest, CountersComeFromTheServerAndFromThePlayersRegistry) {
  backend->Answers["user/counters"] =
      R"({"counter.burns": 4, "counter.medals_gold": 2, "counter.prev_skip": 1, "counter.prev_overall_rank": 57, "player.league_op": 33})";
  backend->User->Values["counters"] = R"({"ExtinguishedFires": 99, "MedalsGold": 88, "Invalid": 1})";
  Answer<Ptr<OperationCountersResponseData>> operations;
  service->GetOperationCounters(operations, {}, false);
  EXPECT_EQ(operations->OperationCounters.at(Counter::ExtinguishedFires), 4);
  EXPECT_EQ(operations->OperationCounters.at(Counter::MedalsGold), 2);
  EXPECT_EQ(operations->OperationCounters.at(Counter::PreviousOverallRank), 0);
  EXPECT_EQ(operations->OperationCounters.size(), 30u);

  Answer<Ptr<OperationPointsResponseData>> points;
  service->GetOperationPoints(points, {}, true);
  EXPECT_EQ(points->LeagueOperationPoints, 33);
  Answer<Ptr<CountersResponseData>> counters;
  service->GetCounters(counters, {}, true);
  const auto dictionary = counters->ToDictionary();
  EXPECT_EQ(dictionary.size(), 39u);
  EXPECT_EQ(dictionary.at("counter.burns"), 4);
  EXPECT_EQ(dictionary.at("counter.prev_overall_rank"), 0);
  EXPECT_EQ(backend->Requests.size(), 1u);
}

TEST_F(PlayerStatusTest, SmallValuesLiveInTheRegistry) {
  Answer<std::string> version;
  service->GetAccountVersion(version, {});
  EXPECT_EQ(*version, "");
  service->SaveAccountVersion("1.2.2", {}, {});
  service->GetAccountVersion(version, {});
  EXPECT_EQ(*version, "1.2.2");
  service->ChangeAdvertisingWatched(true, {}, {});
  Answer<Ptr<PlayerAdvertisingWatchedData>> watched;
  service->WasAdvertisingWasWatched(watched, {});
  EXPECT_TRUE(watched->Watched);
}

TEST_F(PlayerStatusTest, OtherPlayersAreVisited) {
  backend->Answers["hq/visit"] = R"({"Player": {"Counters": {"burns": 4, "prev_skip": 1, "prev_overall_rank": 12}}})";
  Answer<Ptr<backend::visiting::HqVisitResponseData>> visit;
  backend->Visiting->VisitPlayer(4711, visit, {});
  EXPECT_EQ(backend->Requests.at(0), "hq/visit player_id=4711 map_id=1");
  const auto dictionary = visit->Player.Counters.ToDictionary();
  EXPECT_EQ(dictionary.size(), 34u);
  EXPECT_EQ(dictionary.at("counter.burns"), 4);
  EXPECT_EQ(dictionary.at("counter.prev_overall_rank"), 0);

  backend->OtherPlayers[4711] = New<RecordedRegistry>();
  backend->OtherPlayers[4711]->Values["counters"] = R"({"SuccessfulOperations": 6})";
  Answer<Ptr<backend::visiting::PlayerCountersResponseData>> counters;
  backend->Visiting->GetPlayerCounters(4711, counters, {});
  EXPECT_EQ(counters->Counters, Counters({{Counter::SuccessfulOperations, 6}}));
}

}  // namespace vantor::test
