#include <fstream>
#include <map>
#include <nlohmann/json.hpp>
#include <set>

namespace vantor::content {
namespace {

using nlohmann::json;

json Load(const std::string& name) {
  std::ifstream file(VANTOR_SOURCE_DIR "/content/server/" + name + ".json");
  return json::parse(file);
}

using Tile = std::pair<int, int>;

std::set<Tile> Tiles(const json& building, int x, int y) {
  std::set<Tile> tiles;
  int column = 0, row = 0;
  for (char c : building.at("base_data").at("object_shape").get<std::string>()) {
    if (c == '1') tiles.insert({x + column, y + row});
    column = c == '\n' ? 0 : column + 1;
    row += c == '\n';
  }
  return tiles;
}

TEST(ServerData, PresetBuildingsStandOnTheBuildableGroundWithoutTouchingEachOther) {
  std::map<std::string, json> types;
  for (const json& building : Load("buildings")) types[building.at("base_data").at("identifier")] = building;
  std::set<Tile> taken;
  for (const json& preset : Load("presets").at("buildings")) {
    const std::string id = preset.at("identifier");
    ASSERT_TRUE(types.contains(id)) << id;
    for (const Tile& tile : Tiles(types[id], preset.at("x_coordinate"), preset.at("y_coordinate"))) {
      EXPECT_TRUE(taken.insert(tile).second) << id << " overlaps at " << tile.first << ", " << tile.second;
      EXPECT_TRUE(tile.first >= 120 && tile.first <= 190 && tile.second >= 101 && tile.second <= 148) << id;
    }
  }
}

}  // namespace
}  // namespace vantor::content
