/*
 * Checks how league rankings from the server are merged with what the game itself knows about the
 * player and the player's syndicate. The fixture registers a player entity whose points are newer
 * than the server's, and the tests then compare the order, ranks and titles of the rows. Recorded
 * requests show when an answer came from a cache. The player, the game host and the own syndicate
 * are reached through static members, so they must be set before the service is asked.
 */
#include "engine/Scene/Time.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Shell/GameBehaviour.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::leagues;
using syndicate::SyndicateItem;

// A player in a league, with 50 points that the server does not know about yet.
struct LeaguesTest : testing::Test {
  Ptr<RecordedBackend> backend = New<RecordedBackend>();
  Ptr<IBackendLeagues> service = backend->Leagues;
  Ptr<shell::GameBehaviour> host = New<shell::GameBehaviour>();
  Ptr<player::LeagueIdComponent> league;

  // The host needs a game before entities can be created, and PlayerEntity::Id must name the
  // entity that carries the components. The id 7 is a different thing: it is the player's id on
  // the server and marks the own row in rankings.
  LeaguesTest() {
    shell::GameBehaviour::Instance = host;
    host->SetGame(New<Game>());
    auto& entities = *host->GetGame()->EntityManager;
    const int id = entities.CreateEntity();
    entities.AddComponent<player::PlayerNameComponent>(id)->Name = "Kim";
    entities.AddComponent<player::OperationPointsComponent>(id)->LeagueOperationPoints = 50;
    league = entities.AddComponent<player::LeagueIdComponent>(id);
    league->LeagueLevel = 3;
    player::PlayerEntity::Id = id;
    backend->PlayerId = 7;
    backend->User->Values["flag"] = R"("Flag-FR")";
  }
};

// Writes rows as "rank:id " in their order, so that one string checks order, ranks and ids
// together. A missing rank shows as -1 and a missing id as 0; wrapping in an optional lets plain
// and optional fields share this code.
template <class T>
static std::string ToText(const T& rows) {
  std::string text;
  for (const auto& row : rows)
    text +=
        std::to_string(std::optional<int>(row->Rank).value_or(-1)) + ":" + std::to_string(std::optional<int>(row->Id).value_or(0)) + " ";
  return text;
}

TEST_F(LeaguesTest, TheOwnRowIsUpToDate) {
  backend->Answers["league/show"] = R"({"League": {"players_count": 3}, "Players": [
    {"id": 1, "op": 50, "rank": 4}, {"id": 2, "op": 50, "rank": 2}, {"id": 3, "op": 90, "rank": 1}]})";
  Answer<Ptr<LeagueShowResponseData>> ranking;
  service->GetLeague(5, ranking, {});
  // The server does not list player 7, so the row is added with the local 50 points. Player 3
  // leads with 90; among the three with 50 the own row comes first, then the server's ranks
  // decide, 2 before 4. Ranks are then numbered anew.
  EXPECT_EQ(ToText(ranking->Players), "1:3 2:7 3:2 4:1 ");
  EXPECT_EQ(ranking->Players[1]->PlayerName, "Kim");
  EXPECT_EQ(ranking->Players[1]->PlayerFlag, "Flag-FR");
  EXPECT_EQ(ranking->League.PlayersCount, 3);

  service->GetLeague(5, ranking, {});
  EXPECT_EQ(ranking->League.PlayersCount, 4);
  // Two calls left one request, so the second was answered from the cache. Clearing it makes the
  // next call ask again.
  EXPECT_EQ(backend->Requests, std::vector<std::string>{"league/show item_id=5"});
  service->ClearCache();
  service->GetLeague(5, ranking, {});
  EXPECT_EQ(backend->Requests.size(), 2u);

  // At league level 16 the own row is not added, and the tie at 50 is again settled by the
  // server's ranks.
  league->LeagueLevel = 16;
  service->ClearCache();
  service->GetLeague(5, ranking, {});
  EXPECT_EQ(ToText(ranking->Players), "1:3 2:2 3:1 ");
}

TEST_F(LeaguesTest, LaddersAreKeptForFiveMinutes) {
  backend->Answers["league/ops"] =
      R"({"League": {"season_id": 4}, "Players": [{"id": 1, "op": 20}, {"id": 7, "op": 10, "syndicate": {"icon_id": 1}}, {"op": 20}]})";
  Answer<Ptr<LeagueOpsResponseData>> ladder;
  service->GetPlayerLadder(ladder, {});
  // The local 50 points replace the 10 from the server and lift player 7 to the top. The row
  // without an id is kept and shows as 0.
  EXPECT_EQ(ToText(ladder->Players), "1:7 2:1 3:0 ");
  EXPECT_EQ(ladder->Players[0]->OperationPoints, 50);
  // Clearing the cache does not touch the ladder. It expires by time: after 299 seconds it is
  // still used, after 301 it is requested again.
  service->ClearCache();
  Time::Advance(299);
  service->GetPlayerLadder(ladder, {});
  EXPECT_EQ(backend->Requests.size(), 1u);
  Time::Advance(2);
  service->GetPlayerLadder(ladder, {});
  EXPECT_EQ(backend->Requests.size(), 2u);
}

TEST_F(LeaguesTest, TheOwnSyndicateIsUpToDate) {
  backend->Answers["league/show"] = R"({"Syndicates": [{"id": 1, "op": 5, "rank": 9}, {"id": 2, "op": 6, "rank": 8}]})";
  Answer<Ptr<LeagueShowSyndicatesResponseData>> ranking;
  service->GetSyndicateLeague(5, ranking, {});
  // Without an own syndicate the rows keep the order and ranks of the server.
  EXPECT_EQ(ToText(ranking->Syndicates), "9:1 8:2 ");

  SyndicateItem::Mine = New<SyndicateItem>();
  // The id is a text here but a number in the rows. With 6 points the own syndicate ties with
  // syndicate 2 and is placed before it; syndicate 1 follows with 5.
  SyndicateItem::Mine->Id = "3";
  SyndicateItem::Mine->LeagueId = 5;
  SyndicateItem::Mine->OperationPoints = 6;
  service->GetSyndicateLeague(5, ranking, {});
  EXPECT_EQ(ToText(ranking->Syndicates), "1:3 2:2 3:1 ");
  EXPECT_EQ(ranking->League.SyndicatesCount, 3);

  SyndicateItem::Mine->Title = "Day Shift";
  service->GetSyndicateLeague(5, ranking, {});
  EXPECT_EQ(ranking->Syndicates.front()->Title, "Day Shift") << "it was renamed";
}

TEST_F(LeaguesTest, RowsFollowWhoIsInThePlayersSyndicate) {
  SyndicateItem::Mine = New<SyndicateItem>();
  SyndicateItem::Mine->Id = "3";
  SyndicateItem::Mine->Title = "Ours";
  SyndicateItem::Mine->Members.push_back(New<SyndicateItem::MembersData>());
  SyndicateItem::Mine->Members[0]->PlayerId = 1;
  backend->Answers["league/ops"] = R"({"Players": [{"id": 1, "op": 90}, {"id": 2, "op": 80, "syndicate": {"title": "Ours"}},
                                                   {"id": 4, "op": 70, "syndicate": {"title": "Theirs"}}, {"id": 7}]})";
  Answer<Ptr<LeagueOpsResponseData>> ladder;
  service->GetPlayerLadder(ladder, {});
  std::string titles;
  for (const auto& row : ladder->Players) titles += (row->Syndicate ? row->Syndicate->Title : "-") + " ";
  // The local member list overrules the server: player 1 is listed and gains the title, while
  // player 2 is not and loses it. Other syndicates are left alone, and the player's own row always
  // belongs to "Ours".
  EXPECT_EQ(titles, "Ours - Theirs Ours ");
}

TEST_F(LeaguesTest, RulesComeFromTheSettings) {
  backend->Game->Values["settings"] = R"({"league": {"level_up_pct": 5, "level_down_pct": 3, "levels": [{"syndicate_rewards": [9, 6]}]}})";
  Answer<Ptr<LeagueLevelUpDownData>> rules;
  // The percentage level_up_pct ends up in LeagueLevelUpCount unchanged, as 5.
  service->GetLeagueLevelUpDownData(rules, {}, true);
  EXPECT_EQ(rules->LeagueLevelUpCount, 5);
  EXPECT_EQ(rules->Levels.at(0).SyndicateRewards.at(1), 6);
}

}  // namespace vantor::test
