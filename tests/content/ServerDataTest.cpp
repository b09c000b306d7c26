#include <algorithm>
#include <climits>
#include <map>
#include <sstream>

#include "engine/Graphics/ModelLibrary.h"
#include "engine/Graphics/Pictures.h"
#include "engine/Storage/Resources.h"
#include "game/Backend/Data/OperationTypes.h"
#include "game/Backend/Data/ResearchUtils.h"
#include "game/Core/TextTable.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "game/UI/SpriteNameConversion.h"
#include "tests/content/ServerData.h"

namespace vantor::content {
namespace {

using backend::research::ResearchUtils;
using Tile = std::pair<int, int>;

// --- Shape of the records

// Compares a value with its record: a key with "!" must be there, and a key that the record does not list is a typing error.
void Check(const json& value, const json& record, const std::string& where) {
  if (record.is_object()) {
    ASSERT_TRUE(value.is_object()) << where;
    for (const auto& [key, type] : record.items()) {
      const bool required = key.back() == '!';
      const std::string name = required ? key.substr(0, key.size() - 1) : key;
      if (value.contains(name)) {
        Check(value[name], type, where + "." + name);
      } else {
        EXPECT_FALSE(required) << where << " lacks " << name;
      }
    }
    for (const auto& [key, member] : value.items())
      EXPECT_TRUE(record.contains(key) || record.contains(key + "!")) << where << " has an unknown " << key;
  } else if (record.is_array()) {
    ASSERT_TRUE(value.is_array()) << where;
    for (size_t i = 0; i < value.size(); ++i) Check(value[i], record[0], where + "[" + std::to_string(i) + "]");
  } else {
    const std::string type = record;
    const bool fits = type == "any" || (type == "text" && value.is_string()) || (type == "flag" && value.is_boolean()) ||
                      (type == "int" && value.is_number_integer()) || (type == "number" && value.is_number());
    EXPECT_TRUE(fits) << where << " is no " << type;
  }
}

TEST(ServerData, EveryFileHoldsTheRecordsItsReadersExpect) {
  std::ifstream file("tests/content/ServerDataRecords.json");
  const json records = json::parse(file);
  for (const auto& [name, record] : records.items()) Check(LoadServerData(name), record, name);
}

// --- References between the files

void ExpectAll(const std::set<std::string>& known, const json& records, const std::string& user, const std::string& key = "identifier") {
  for (const json& record : records) EXPECT_TRUE(known.contains(record.at(key))) << user << " names the unknown " << record.at(key);
}

struct Catalogue {
  std::map<std::string, json> buildings;
  std::map<std::string, std::string> depots;  // by unit
  std::map<std::string, json> hqLevels;

  Catalogue() {
    for (const json& building : LoadServerData("buildings")) {
      const json& base = building.at("base_data");
      EXPECT_TRUE(buildings.emplace(base.at("identifier"), building).second) << base.at("identifier");
      if (base.contains("depot_vehicle_identifier")) depots[base["depot_vehicle_identifier"]] = base["identifier"];
    }
    for (const json& column : LoadServerData("hqlevels")) hqLevels[column.at("var_name")] = column.at("var_values");
  }

  int AtHqLevel(const std::string& column, int level) const { return std::stoi(hqLevels.at(column).at(level - 1).get<std::string>()); }

  int UnitsAtHqLevel(const std::string& unit, int hqLevel) const {
    int units = 0;
    if (!depots.contains(unit)) return 0;
    for (const json& level : buildings.at(depots.at(unit)).at("Levels"))
      if (level.value("requires_hq_level", 0) <= hqLevel) units = level.at("depot_slots");
    return units;
  }
};

TEST(ServerData, AllResearchCanBePaidOnceTheHqHasGrown) {
  const int lastHqLevel = 7;  // of players who began lately
  const int purse = Catalogue().AtHqLevel("TOTAL_MAX_CREDITS", lastHqLevel);
  for (const json& force : LoadServerData("forces"))
    for (const json& level : force.at("levels"))
      EXPECT_LE(level.value("cost_cr", 0), purse) << force.at("identifier") << " level " << level.at("level");
}

TEST(ServerData, EveryPriceFitsIntoThePurseOfTheHqLevelThatAsksForIt) {
  const Catalogue catalogue;
  for (const auto& [id, building] : catalogue.buildings) {
    int previous = 0;
    for (const json& level : building.at("Levels")) {
      const int price = level.value("cost_cr", 0), hqLevel = std::max(level.value("requires_hq_level", 1), 1);
      if (hqLevel > 8) continue;  // not for sale
      EXPECT_LE(price, catalogue.AtHqLevel("TOTAL_MAX_CREDITS", hqLevel)) << id << " level " << level.at("Level");
      if (previous > 0 && price > 0) {
        EXPECT_TRUE(price > previous && price <= 6 * previous) << id << " grows unevenly at level " << level.at("Level");
      }
      previous = price;
    }
    const json& demolition = building.at("demolition");
    const int from = demolition.value("demolishable_from_hq_level", 1);
    EXPECT_LE(demolition.value("demolition_cost_cr", 0), catalogue.AtHqLevel("TOTAL_MAX_CREDITS", from)) << id;
  }
}

void ExpectInsideFootprint(const std::string& model) {
  SCOPED_TRACE(model);
  const auto bounds = ModelLibrary::Shared().Get(model)->Bounds;
  const auto size = glm::vec2(ModelLibrary::Shared().GetFootprint(model)) * TileSize;
  constexpr float tolerance = .01f;
  EXPECT_GE(bounds.Min.x, -size.x - tolerance);
  EXPECT_LE(bounds.Max.x, tolerance);
  EXPECT_GE(bounds.Min.z, -tolerance);
  EXPECT_LE(bounds.Max.z, size.y + tolerance);
}

TEST(ServerData, EveryConstructionHasAModelOfItsSize) {
  auto& library = ModelLibrary::Shared();
  for (const auto& [id, building] : Catalogue().buildings) {
    const std::string shape = building.at("base_data").at("object_shape");
    if (!library.Has(id + "_1")) {
      ADD_FAILURE() << "There is no model " << id;
      continue;
    }
    const glm::ivec2 size(std::min(shape.find('\n'), shape.size()), std::count(shape.begin(), shape.end(), '\n') + 1);
    EXPECT_EQ(library.GetFootprint(id + "_1"), size) << id << " must have the footprint " << size.x << "x" << size.y;
    for (size_t level = 1; level <= building.at("Levels").size(); ++level) {
      ExpectInsideFootprint(id + "_" + std::to_string(level));
      ExpectInsideFootprint(id + "_" + std::to_string(level) + "_CONSTRUCTION");
    }
  }
}

TEST(ServerData, UnitsHaveADepotACrewAndResearch) {
  const Catalogue catalogue;
  const std::set<std::string> vehicles = Ids(LoadServerData("vehicles")), forces = Ids(LoadServerData("forces"));
  for (const auto& [unit, depot] : catalogue.depots) {
    EXPECT_EQ(depot, "B_DEPOT_" + unit);
    EXPECT_TRUE(vehicles.contains(unit) && forces.contains(unit)) << unit;
  }
  for (const json& vehicle : LoadServerData("vehicles")) ExpectAll(forces, vehicle.at("personnel"), vehicle.at("identifier"));
  for (const json& force : LoadServerData("forces"))
    for (const json& level : force.at("levels")) {
      EXPECT_LE(level.at("shop_available_from_dev_level"), catalogue.buildings.at("B_DEV").at("Levels").size()) << force.at("identifier");
      for (const json& setting : level.at("settings"))
        EXPECT_NE(ResearchUtils::StringToUnitAction(setting.at("key")), research::UnitActionType::None) << setting;
    }
}

TEST(ServerData, TheTableOfUnitsKnowsEachOfThem) {
  std::set<std::string> listed;
  for (const auto& type : units::UnitTypes::All()) listed.insert(type.Id);
  EXPECT_EQ(listed, Ids(LoadServerData("forces")));

  for (const json& vehicle : LoadServerData("vehicles"))
    for (const json& person : vehicle.at("personnel"))
      EXPECT_EQ(units::UnitTypes::Find(person.at("identifier").get<std::string>())->Vehicle, vehicle.at("identifier").get<std::string>());

  std::set<std::string> vehicles;
  for (const auto& [unit, depot] : Catalogue().depots) vehicles.insert(unit);
  const auto& shown = units::VantorPrototypeSort::entrance;
  EXPECT_EQ(std::set(shown.begin(), shown.end()), vehicles);
}

TEST(ServerData, EachVehicleHasWhatTheGameShowsAndSends) {
  using enum realtimeoperations::UnitCategory;
  std::set<std::string> needed;
  for (const json& mission : LoadServerData("missions")) needed.merge(Ids(mission.at("min_forces")));
  const realtimeoperations::VantorPrototypeManager prototypes;
  const std::string hq = *Resources::Read("scenes/converted_map_hq.xml");
  for (const auto& [unit, depot] : Catalogue().depots) {
    const auto* type = units::UnitTypes::FindOfDepot(depot);
    ASSERT_TRUE(type) << depot;
    EXPECT_FALSE(type->DepotSound.empty()) << unit;
    EXPECT_EQ(type->Category == VEHICLE, type->WayOut == glm::vec3()) << unit;
    EXPECT_EQ(type->Category == SHIP || type->Category == AIRPLANE, TypeIdComparator::IsWaterDepot(depot)) << unit;
    EXPECT_TRUE(ModelLibrary::Shared().Has(unit)) << unit;
    EXPECT_TRUE(Resources::Exists("templates/Objects/Vehicle/Vehicle_Squad/" + unit + ".xml")) << unit;
    EXPECT_TRUE(prototypes.Load(realtimeoperations::ActorType::AT_CAR, ToName(type->Squad))) << unit;
    EXPECT_TRUE(Pictures::Exists(ui::SpriteNameConversion::BuildingTypeIdToCombinedSpriteName(depot))) << depot;
    EXPECT_TRUE(Pictures::Exists(ui::SpriteNameConversion::BuildingTypeIdToUnlockedFeatureCombinedSpriteName(depot))) << depot;
    EXPECT_EQ(type->Category == VEHICLE, hq.find('"' + depot + '"') != hq.npos) << depot << " and the HQ scene's list of doors";
    EXPECT_TRUE(needed.contains(unit)) << "no operation asks for " << unit;
  }
}

TEST(ServerData, EveryOperationCanBePlayedAndPays) {
  const Catalogue catalogue;
  const std::set<std::string> objectives = Ids(LoadServerData("objectives")), triggers = Ids(LoadServerData("triggers"));
  const std::vector<std::string> medals = {"bronze", "silver", "gold", "platin", "diamond"};
  std::map<int, int> offered;  // by HQ level
  std::set<std::string> ids;
  for (const json& mission : LoadServerData("missions")) {
    const std::string id = mission.at("identifier");
    EXPECT_TRUE(ids.insert(id).second) << id;
    EXPECT_EQ(std::count_if(id.begin(), id.begin() + 3, isdigit), 3) << id << " is sorted by its number";
    for (const json& objective : mission.at("objectives")) EXPECT_TRUE(objectives.contains(objective)) << id;
    for (const json& force : mission.at("min_forces")) {
      const std::string unit = force.at("identifier");
      EXPECT_GE(catalogue.UnitsAtHqLevel(unit, mission.at("HQ_MIN")), force.at("min_number_of_units"))
          << id << " asks for too many " << unit;
    }
    EXPECT_EQ(mission.at("event_rewards")[0].at("Type"), "coins") << id;
    EXPECT_GT(mission["event_rewards"][0].at("Amount"), mission.at("expected_cost")) << id;
    int slower = INT_MAX;
    for (size_t i = 0; i < medals.size(); ++i) {
      const json& medal = mission.at("medals").at(i);
      EXPECT_EQ(medal.at("level"), medals[i]) << id;
      EXPECT_LT(medal.at("max_time"), slower) << id;
      slower = medal["max_time"];
    }
    if (mission.at("spawn_type") == "REGULAR")
      for (int level = mission.at("HQ_MIN"); level <= mission.at("HQ_MAX"); ++level) ++offered[level];
  }
  for (int level = 1; level <= 8; ++level)
    EXPECT_GE(offered[level], 3 * catalogue.AtHqLevel("VALUE_MAX_EV", level)) << "HQ level " << level;

  for (const json& objective : LoadServerData("objectives")) {
    std::set<std::string> names;
    for (const json& target : objective.at("targets"))
      EXPECT_TRUE(names.insert(target.at("target_name")).second) << objective.at("identifier") << " " << target.at("target_name");
    std::istringstream scripts(objective.at("trigger").get<std::string>());
    for (std::string script; std::getline(scripts, script, ';');) EXPECT_TRUE(script == "None" || triggers.contains(script)) << script;
  }
  for (const json& errand : LoadServerData("autoevents"))
    for (const json& force : errand.at("forces"))
      EXPECT_GE(catalogue.UnitsAtHqLevel(force.at("identifier"), 7), force.at("number_of_units")) << errand.at("identifier");
}

// The income of a stage comes from its newest depots, and from operations of the difficulties that it offers.
TEST(ServerData, AWonOperationPaysMoreThanAFullDepot) {
  const Catalogue catalogue;
  const json scalings = LoadServerData("scalings"), missions = LoadServerData("missions");
  const auto factors = std::ranges::find(scalings, "scaling_factor", [](const json& row) {
                         return row.at("var_name").get<std::string>();
                       })->at("var_values");
  for (int level = 1; level <= 8; ++level) {
    const int hardest = catalogue.AtHqLevel("RTE_DIFFICULTY_LEVEL", level),
              spread = catalogue.AtHqLevel("RTE_DIFFICULTY_DIFFERENCE", level);
    std::vector<double> pays;
    for (const json& mission : missions)
      if (mission.at("spawn_type") == "REGULAR" && mission.at("HQ_MIN") <= level && mission.at("HQ_MAX") >= level)
        for (int difficulty = hardest - spread; difficulty <= hardest; ++difficulty)
          pays.push_back(mission.at("event_rewards")[0].at("Amount").get<double>() * factors.at(difficulty - 1).get<double>());
    std::vector<double> depots;
    for (const auto& [unit, depot] : catalogue.depots)
      for (const json& step : catalogue.buildings.at(depot).at("Levels"))
        if (step.at("requires_hq_level") == level) depots.push_back(step.at("max_credits"));
    if (depots.empty()) continue;
    std::ranges::sort(pays);
    std::ranges::sort(depots);
    EXPECT_GT(pays[pays.size() / 2], depots[depots.size() / 2]) << "HQ level " << level;
  }
}

// For whoever has built what his HQ level offers, and researched what was offered two levels before. Errands of a minute pass while he
// waits.
TEST(ServerData, AnErrandPaysMoreThanAFullDepotWhereverItIsOffered) {
  const Catalogue catalogue;
  std::map<std::string, json> research;
  for (const json& force : LoadServerData("forces")) research[force.at("identifier")] = force.at("levels");
  const auto getFactor = [&](const std::string& unit, int hqLevel) {
    double factor = 1;
    for (const json& step : research.at(unit))
      if (step.at("shop_available_from_dev_level") <= hqLevel) factor = step.at("ae_reward_cr_factor");
    return factor;
  };
  for (int level = 1; level <= 8; ++level) {
    int fullest = 0, shortOnes = 0;
    for (const auto& [unit, depot] : catalogue.depots)
      for (const json& step : catalogue.buildings.at(depot).at("Levels"))
        if (step.at("requires_hq_level") <= level) fullest = std::max<int>(fullest, step.at("max_credits"));
    const auto count = [&](const json& force) { return catalogue.UnitsAtHqLevel(force.at("identifier"), level); };
    for (const json& errand : LoadServerData("autoevents")) {
      const bool isOffered =
          std::ranges::all_of(errand.at("forces"), [&](const json& force) { return count(force) >= force.at("number_of_units"); }) &&
          std::ranges::all_of(errand.at("min_max_forces"), [&](const json& most) { return count(most) <= most.at("max_number_of_units"); });
      if (!isOffered || errand.at("duration") <= 1) continue;
      double pay = 0;
      for (const json& force : errand.at("forces"))
        pay += force.at("reward_cr").get<double>() * getFactor(force.at("identifier"), level - 2);
      EXPECT_GT(pay, fullest) << errand.at("identifier") << " at HQ level " << level;
      if (errand.at("duration") <= 30) ++shortOnes;
    }
    EXPECT_GE(shortOnes, catalogue.AtHqLevel("VALUE_MAX_AE", level)) << "HQ level " << level;
  }
}

template <NamedEnum E>
void ExpectName(const std::string& word, const json& user) {
  E value{};
  EXPECT_TRUE(FromName(word, value)) << user << " has the unknown " << word;
}

// The game reads a word that it doesn't know as its default, without a message.
TEST(ServerData, OperationsUseWordsThatTheGameKnows) {
  using namespace backend::realtimeoperations;
  const std::set<std::string> steps = {"SetInjured",
                                       "SetDrowning",
                                       "SetBHRescueReady",
                                       "SetHouseRescue",
                                       "SetBombVisibility",
                                       "SetBurning",
                                       "SetExplosion",
                                       "SetBuried",
                                       "CarBecomeWreck",
                                       "TrappedPerson",
                                       "SetGangster",
                                       "SetTerrorist",
                                       "ActivateNonInteractiveObject",
                                       "SetHint",
                                       "SetBomb"};
  for (const json& mission : LoadServerData("missions")) {
    ExpectName<RealTimeEventType>(mission.at("event_type"), mission.at("identifier"));
    for (const json& failure : mission.at("looseCondition")) {
      ExpectName<OperationLooseCondition>(failure.at("valueID"), mission.at("identifier"));
      EXPECT_NE(failure.at("valueID"), "MAX_PERSON_INJURED") << mission.at("identifier") << " cannot be lost by it";
    }
  }
  for (const json& objective : LoadServerData("objectives"))
    for (const json& target : objective.at("targets")) {
      ExpectName<TargetTypes>(target.at("target_type"), objective.at("identifier"));
      for (const json& state : target.at("target_state")) ExpectName<TargetStates>(state, objective.at("identifier"));
    }
  for (const json& script : LoadServerData("triggers"))
    for (const json& event : script.at("events")) {
      const std::string step = event.at("event");
      EXPECT_TRUE(steps.contains(step.substr(step.find('.') + 1))) << script.at("identifier") << " " << step;
    }
}

// --- The map of the headquarters

std::set<Tile> Tiles(const json& building, const json& place) {
  std::set<Tile> tiles;
  int column = 0, row = 0, height = 0;
  const std::string shape = building.at("base_data").at("object_shape");
  height = 1 + std::count(shape.begin(), shape.end(), '\n');
  for (char c : shape) {
    Tile tile{column, row};
    if (place.at("rotation") == "e" || place.at("rotation") == "w") tile = {height - 1 - row, column};  // a quarter turn
    if (c == '1') tiles.insert({place.at("x_coordinate").get<int>() + tile.first, place.at("y_coordinate").get<int>() + tile.second});
    column = c == '\n' ? 0 : column + 1;
    row += c == '\n';
  }
  return tiles;
}

TEST(ServerData, PlayersStandOnBuildableGroundWithTheirDepotsAtAStreet) {
  const Catalogue catalogue;
  json neighbour = LoadServerData("newplayer").at("constructions");
  const json neighbours = LoadServerData("neighbours");
  for (const json& place : neighbours.at("constructions")) neighbour.push_back(place);
  for (const json& own :
       {LoadServerData("newplayer").at("constructions"), LoadServerData("tutorialplayer").at("constructions"), neighbour}) {
    std::map<Tile, std::string> taken;
    json places = LoadServerData("presets").at("buildings");
    places.insert(places.end(), own.begin(), own.end());
    for (const json& place : places) {
      const std::string id = place.at("identifier");
      for (const Tile& tile : Tiles(catalogue.buildings.at(id), place)) {
        EXPECT_TRUE(taken.emplace(tile, id).second) << id << " overlaps at " << tile.first << ", " << tile.second;
        EXPECT_TRUE(tile.first >= 120 && tile.first <= 190 && tile.second >= 101 && tile.second <= 148) << id;
      }
    }
    for (const json& place : places) {
      if (!place.at("identifier").get<std::string>().starts_with("B_DEPOT_") || place.at("rotation") != "e") continue;
      const int x = place.at("x_coordinate"), y = place.at("y_coordinate");
      for (int door : {3, 4}) EXPECT_EQ((taken[{x + 8, y + door}]), "D_STREET_01") << place.at("identifier");
    }
  }
}

TEST(ServerData, TheFirstEventsOfANewPlayerExist) {
  const std::set<std::string> missions = Ids(LoadServerData("missions"));
  const json player = LoadServerData("newplayer");
  for (const json& area : player.at("registry").at("area_events")) ExpectAll(missions, area.at("Events"), "newplayer", "EventIdentifier");
  for (const char* id : {"172Tut_M01", "173Tut_M02", "174Tut_M03", "020_E", "038_E", "001_E", "004_E", "292_E", "229_E", "002_E",
                         "017_E",      "067_E",      "165_E",      "190_E", "187_E", "193_E", "195_E", "202_E", "301_E", "310_E"})
    EXPECT_TRUE(missions.contains(id)) << "the game asks for " << id;
}

TEST(ServerData, NeighboursAreInOneSyndicateAtMost) {
  const json neighbours = LoadServerData("neighbours");
  std::set<int> players, members;
  for (const json& player : neighbours.at("players")) EXPECT_TRUE(players.insert(player.at("id").get<int>()).second) << player;
  for (const json& syndicate : neighbours.at("syndicates"))
    for (const int member : syndicate.at("members")) EXPECT_TRUE(players.contains(member) && members.insert(member).second) << member;
}

// --- Texts

TEST(ServerData, EverythingHasAnEnglishName) {
  std::set<std::string> used;
  const Catalogue catalogue;
  for (const auto& [id, building] : catalogue.buildings) used.insert((id.starts_with("D_") ? "Decoration." : "Building.") + id + ".Name");
  for (const json& force : LoadServerData("forces")) {
    used.insert("Unit." + force.at("identifier").get<std::string>());
    for (const json& level : force.at("levels"))
      for (const json& setting : level.at("settings"))
        if (setting.value("research_visible", false)) used.insert("UnitSetting." + setting.at("key").get<std::string>());
  }
  for (const std::string& id : Ids(LoadServerData("autoevents"))) used.insert(id);
  for (const std::string& id : Ids(LoadServerData("triggers"))) used.insert(id);
  for (const std::string& id : Ids(LoadServerData("achievements"), "group_id"))
    used.insert({"Achievement." + id + ".Name", "Achievement." + id + ".Description"});
  for (const json& mission : LoadServerData("missions")) {
    const std::string name = mission.at("mission_name");
    used.insert({name, mission.at("mission_desc"), "Event." + name + ".Name", "Event." + name + ".Description"});
  }
  core::TextTable texts;
  for (const auto& file : engine::Resources::List("texts")) texts.Add(*engine::Resources::Read(file));
  for (const std::string& key : used) EXPECT_TRUE(texts.Find("English", key)) << key;
}

}  // namespace
}  // namespace vantor::content
