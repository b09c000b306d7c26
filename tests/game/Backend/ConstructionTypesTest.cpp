/*
 * Checks how building types are read from the settings and how building areas lock each other. A
 * type's shape is text that turns into tiles, and the tiles placed at the preset coordinates
 * decide which areas touch. What the server already lists in hq/get tells the unlocked areas from
 * the locked ones.
 */
#include "game/Backend/ConstructionAreas/IBackendConstructionAreas.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/ConstructionTypes/TileList.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::constructiontypes;
using Tiles = std::vector<Vector2I>;

TEST(ConstructionTypesTest, ShapesBecomeTiles) {
  // The column is x and the row is y, and the first row sets the width. In "1\n11" the second 1 of
  // the lower row lies beyond that width and is cut off, and after an empty first row nothing is
  // left. Rows may be shorter, and a line break at the end adds nothing.
  const std::map<std::string, Tiles> shapes{{"110\n011", {{0, 0}, {1, 0}, {1, 1}, {2, 1}}},
                                            {"1\n11", {{0, 0}, {0, 1}}},
                                            {"11\n1\n", {{0, 0}, {1, 0}, {0, 1}}},
                                            {"\n11", {}},
                                            {"", {}}};
  for (const auto& [shape, tiles] : shapes) EXPECT_EQ(ConvertToTileList(shape), tiles) << shape;
}

// The settings name the headquarters by identifier only. Its type exists only if the given
// buildings contain it.
static Ptr<RecordedBackend> CreateBackend(const std::string& buildings) {
  auto backend = New<RecordedBackend>();
  backend->Game->Values = {{"settings", R"({"general": {"hq_identifier": "B_HQ", "dev_identifier": "B_RESEARCH"}})"},
                           {"buildings", buildings}};
  return backend;
}

TEST(ConstructionTypesTest, KeepsTheCatalogue) {
  const auto backend = CreateBackend(R"([
    {"base_data": {"identifier": "B_DEPOT_F_CAR_LB", "depot_vehicle_identifier": "F_CAR_LB", "allow_multiple": true, "object_shape": "11"},
     "demolition": {"allow_demolition": true, "demolition_cost_em": 4},
     "Levels": [{"build_time": 3600, "cost_cr": 500, "requires_hq_level": 2, "max_credits": 80, "depot_slots": 2}]}])");
  auto& types = *backend->ConstructionTypes;
  // Asking before Init throws, whereas an unknown type after Init gives null, as B_HQ does here
  // because it is not in the catalogue.
  EXPECT_THROW(types.GetConstructionType("B_HQ"), InvalidOperationError);
  types.Init({}, {});
  EXPECT_EQ(types.GetHeadquarterTypeId(), "B_HQ");
  EXPECT_FALSE(types.GetConstructionType("B_HQ"));

  const auto depot = types.GetConstructionForUnit("F_CAR_LB");
  ASSERT_TRUE(depot);
  EXPECT_EQ(depot, types.GetConstructionType("B_DEPOT_F_CAR_LB"));
  EXPECT_FALSE(depot->Unique);
  EXPECT_EQ(depot->Demolition.DemolitionCostEm, 4);
  // The settings give just a level for requires_hq_level; the construction it refers to comes from
  // hq_identifier.
  EXPECT_EQ(depot->Levels.at(0).RequiredConstruction, "B_HQ");
  EXPECT_EQ(depot->Levels.at(0).RequiredConstructionLevel, 2);
  EXPECT_EQ(depot->Levels.at(0).Duration, 3600);
  EXPECT_EQ(depot->GetCreditsBuffer(0), 80);
  // Levels count from 0 and there is one, so 1 and -1 are both outside and yield 0 instead of
  // failing.
  EXPECT_EQ(depot->GetCreditsBuffer(1), 0);
  EXPECT_EQ(depot->GetCreditsBuffer(-1), 0);
  EXPECT_TRUE(types.IsDepotType(depot->TypeId));
  EXPECT_FALSE(types.IsDepotType("b_depot_f_car_lb"));
}

// Three areas in a row, with the HQ beside the first:  HQ A B C, and C ends at the border of the building land.
TEST(ConstructionTypesTest, AreasAreLockedByTheirNeighbours) {
  const auto backend =
      CreateBackend(R"([{"base_data": {"identifier": "A", "object_shape": "1"}}, {"base_data": {"identifier": "B", "object_shape": "1"}},
                                         {"base_data": {"identifier": "C", "object_shape": "11"}}, {"base_data": {"identifier": "B_HQ", "object_shape": "1"}}])");
  backend->Game->Values["presets"] = R"({"buildings": [
    {"identifier": "B_HQ", "x_coordinate": 186, "y_coordinate": 101}, {"identifier": "A", "x_coordinate": 187, "y_coordinate": 101},
    {"identifier": "B", "x_coordinate": 188, "y_coordinate": 101}, {"identifier": "C", "x_coordinate": 189, "y_coordinate": 101},
    {"identifier": "U", "x_coordinate": 187, "y_coordinate": 102},
    {"identifier": "LONG", "x_coordinate": 188, "y_coordinate": 102}]})";
  // Replaces the buildings given above. This must happen before Init reads them.
  backend->Game->Values["buildings"] = R"([
    {"base_data": {"identifier": "A", "object_shape": "1"}}, {"base_data": {"identifier": "B", "object_shape": "1"}},
    {"base_data": {"identifier": "C", "object_shape": "11"}}, {"base_data": {"identifier": "LONG", "object_shape": "111"}}])";
  backend->Answers["hq/get"] =
      R"({"Items": [{"Id": 1, "Slug": "B_HQ"}, {"Id": 2, "Slug": "A"}, {"Id": 3, "Slug": "B"}, {"Id": 4, "Slug": "LONG"}]})";
  backend->ConstructionTypes->Init({}, {});
  // The types come first because the areas need their shapes: LONG starts at x 188 and touches C
  // at 189 only through its width of three.
  auto& areas = *backend->ConstructionAreas;
  EXPECT_FALSE(areas.IsConstructionArea("A"));
  areas.Init({}, {});

  using Names = std::set<std::string>;
  // A touches the HQ and is locked by nobody, even though B is its neighbour.
  EXPECT_EQ(areas.GetLockingNeighbors("A"), Names());
  EXPECT_EQ(areas.GetLockingNeighbors("B"), Names({"A", "C", "LONG"}));
  EXPECT_EQ(areas.GetLockingNeighbors("C"), Names({"B", "LONG"}));
  EXPECT_TRUE(areas.IsConstructionArea("C"));
  EXPECT_FALSE(areas.IsConstructionArea("B_HQ"));
  // Counted are the preset areas that hq/get does not list.
  EXPECT_EQ(areas.GetInitialUnlockedConstructionAreaCount(), 2);  // C and the unknown U are gone
  // Here the HQ is included, together with A, B and LONG.
  EXPECT_EQ(areas.GetInitialServerConstructions().size(), 4u);
}

}  // namespace vantor::test
