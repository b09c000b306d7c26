#include "game/Backend/Mock/MockVisiting.h"

#include "game/Backend/Mock/MockBackendConstructions.h"

namespace vantor::backend::mock {

void MockVisiting::AddEndpoints() { server->Serve("hq/visit", this, &MockVisiting::Visit); }

// Everybody builds on the same ground, and further with every level.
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
    if (!building.Identifier.starts_with("CA_") || clearedAreas-- <= 0) add(building, hqLevel);
  for (const auto& building : server->GameData.NewPlayer.Constructions) add(building, hqLevel);
  for (const auto& building : server->GameData.Neighbours.Constructions)
    if (building.FromHqLevel <= hqLevel) add(building, hqLevel - building.FromHqLevel + 1);
  return items;
}

visiting::HqVisitResponseData MockVisiting::Visit(const MockRequest& request) {
  const int id = request.GetInt("player_id");
  const auto& own = server->State.PlayerStatus;
  visiting::HqVisitResponseData answer;
  if (id == own.Id) {
    answer.Items = server->Constructions->GetItems();
    answer.Player.ScreenName = own.Name;
    answer.Player.Account.Level = own.Level;
    answer.Player.Account.Exp = own.Experience;
    return answer;
  }
  const auto* player = server->GameData.Neighbours.Find(id);
  if (!player) throw MockRefusal("1", "No player found with id ", id);
  answer.Items = GetItems(player->HqLevel);
  answer.Player.ScreenName = player->Name;
  answer.Player.Account.Level = player->Level;
  answer.Player.Registry.Flag = player->Flag;
  auto& counters = answer.Player.Counters;
  counters.SuccessfulOperations = player->Level * 6;
  counters.ExtinguishedFires = player->Level * 9;
  counters.TreatedInjuries = player->Level * 7;
  counters.RemovedWrecks = player->Level * 3;
  counters.ArrestedCriminals = player->Level * 2;
  counters.OperationPoints = player->Level * player->Skill;
  counters.AchievementPoints = player->Level * 4;
  counters.DepotsBuilt = player->HqLevel * 2;
  if (const auto syndicate = server->FindSyndicateOf(id)) {
    answer.Player.Syndicate = New<visiting::HqVisitSyndicateData>();
    answer.Player.Syndicate->Title = syndicate->Title;
    answer.Player.Syndicate->IconId = syndicate->IconId;
  }
  return answer;
}

}  // namespace vantor::backend::mock
