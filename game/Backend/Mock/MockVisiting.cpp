#include "game/Backend/Mock/MockVisiting.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Backend/Mock/MockLeagues.h"
#include "game/Core/TypeIdComparator.h"

namespace vantor::backend::mock {

void MockVisiting::AddEndpoints() { server->Serve("hq/visit", this, &MockVisiting::Visit); }

// All neighbours share one layout, which grows with the HQ level.
std::vector<constructions::HQItemData> MockVisiting::GetItems(int hqLevel) const {
  std::vector<constructions::HQItemData> items;
  const auto add = [&](const constructionareas::PresetBuildingData& building, int level) {
    const auto* type = server->GameData.FindBuilding(building.Identifier);
    if (!type) return;
    auto& item = items.emplace_back();
    item.Id = static_cast<int>(items.size());
    item.Slug = building.Identifier;
    item.BuildingLevel = std::clamp(level, 1, static_cast<int>(type->Levels.size()));
    item.PositionX = building.X;
    item.PositionY = building.Y;
    item.Rotation = building.Rotation;
  };
  int clearedAreas = static_cast<int>(server->GameData.GetAtHqLevel("UNLOCK_BASE-MAP_TERRITORY", hqLevel));
  for (const auto& building : server->GameData.Presets.Buildings)
    if (!TypeIdComparator::IsConstructionArea(building.Identifier) || clearedAreas-- <= 0) add(building, hqLevel);
  for (const auto& building : server->GameData.NewPlayer.Constructions) add(building, hqLevel);
  for (const auto& building : server->GameData.Neighbours.Constructions)
    if (building.FromHqLevel <= hqLevel) add(building, hqLevel - building.FromHqLevel + 1);
  return items;
}

// A visit lists the same counters as "user/counters", without their prefix.
static visiting::HqVisitPlayerCountersData ToVisitCounters(const playerstatus::CountersResponseData& counters) {
  nlohmann::json byName;
  for (const auto& [key, count] : counters.ToDictionary()) byName[key.substr(key.find('.') + 1)] = count;
  return *FromJson<visiting::HqVisitPlayerCountersData>(byName);
}

visiting::HqVisitPlayerData MockVisiting::DescribeOwnPlayer() const {
  const auto& own = server->State.PlayerStatus;
  visiting::HqVisitPlayerData player;
  player.Account.Level = own.Level;
  player.Account.Exp = own.Experience;
  auto counters = own.Counters;
  counters.LeagueLevel = server->Leagues->GetLevel();
  player.Counters = ToVisitCounters(counters);
  player.League.LeagueLevel = own.Counters.LeagueLevel;
  player.League.OperationPoints = own.Counters.LeagueOp;
  for (const auto& level : server->State.ClaimedAchievements) player.Achievements.emplace_back().Identifier = level;
  return player;
}

visiting::HqVisitPlayerData MockVisiting::Describe(const NeighbourData& neighbour) const {
  const auto& ranks = server->GameData.Ranks;
  visiting::HqVisitPlayerData player;
  player.Account.Level = neighbour.Level;
  player.Account.Exp = ranks.at(std::min<size_t>(neighbour.Level, ranks.size()) - 1) * neighbour.Skill / 100;
  auto counters = neighbour.GetCounters();
  server->Leagues->DescribeSeasons(neighbour, counters);
  player.Counters = ToVisitCounters(counters);
  player.League.LeagueLevel = server->Leagues->GetLevel();
  player.League.OperationPoints = server->Leagues->GetPoints(neighbour, server->GetSeconds());
  for (const auto& level : neighbour.Achievements) player.Achievements.emplace_back().Identifier = level;
  return player;
}

visiting::HqVisitResponseData MockVisiting::Visit(const MockRequest& request) {
  const int id = request.GetInt("player_id");
  const auto* neighbour = server->GameData.Neighbours.Find(id);
  if (!neighbour && id != server->State.PlayerStatus.Id) throw MockRefusal("1", "No player found with id ", id);

  visiting::HqVisitResponseData answer;
  answer.Items = neighbour ? GetItems(neighbour->HqLevel) : server->Constructions->GetItems();
  answer.Player = neighbour ? Describe(*neighbour) : DescribeOwnPlayer();
  answer.Player.ScreenName = server->GetName(id);
  answer.Player.Registry.Flag = server->GetFlag(id);
  if (const auto syndicate = server->FindSyndicateOf(id)) {
    answer.Player.Syndicate = New<visiting::HqVisitSyndicateData>();
    answer.Player.Syndicate->Title = syndicate->Title;
    answer.Player.Syndicate->IconId = syndicate->IconId;
    if (const auto& own = server->State.Syndicate; own.Members.contains(id)) {
      answer.Player.Syndicate->PrevOverallTop = own.Syndicate.PreviousOverallTop;
      answer.Player.Syndicate->PrevOverallRank = own.Syndicate.PreviousOverallRank;
      answer.Player.Syndicate->PreviousSkipped = own.Syndicate.PreviousSkip;
    }
  }
  return answer;
}

}  // namespace vantor::backend::mock
