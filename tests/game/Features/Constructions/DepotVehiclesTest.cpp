#include "engine/Graphics/Model.h"
#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"
#include "game/Features/Constructions/Bindings/ConstructionModelBinding.h"
#include "game/Features/Constructions/Bindings/DepotVehicleSpawnPoint.h"
#include "game/Features/Units/Contexts/UnitProviderContext.h"
#include "game/Shell/EntityGameObjectMap.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::constructions {

using test::GameDriver;

struct DepotVehiclesTest : test::PlacingFixture {};

TEST_F(DepotVehiclesTest, VehiclesDriveOutOfTheirDepotAndParkBeforeIt) {
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  const auto spawnPoint = shell::EntityGameObjectMap::Instance->Find(depot->EntityId)->GetBelow<DepotVehicleSpawnPoint>();
  const auto& vehicle = spawnPoint->GetObject();
  GameDriver::Step(90);
  const auto place = vehicle.GetPosition();
  const auto getDistance = [&] { return glm::distance(vehicle.GetPosition(), place); };
  EXPECT_TRUE(vehicle.Get<Model>()->IsEnabled());

  Send(ConstructionEvent::ResetDepotVehicle, depot->UnitProvider->UnitTypeId.Get());  // it was out with the player
  EXPECT_GT(getDistance(), 5);
  Send(shell::LoadingEvent::BackToHQLoaded);
  EXPECT_LT(getDistance(), .01f);

  depot->SpawnUnit = true;
  GameDriver::Until([&] { return !depot->SpawnUnit; }, 5);

  depot->UnitsInDepot = 0;
  EXPECT_FALSE(vehicle.Get<Model>()->IsEnabled());
}

TEST_F(DepotVehiclesTest, BoatsPlanesAndHelicoptersWaitInTheirBasinOrOnTheirPad) {
  for (const std::string type : {"F_CAR_LB", "R_CAR_RB", "F_CAR_LF", "T_CAR_BH"}) {
    SCOPED_TRACE(type);
    const bool isInland = type == "T_CAR_BH";
    const auto depot = Choose("B_DEPOT_" + type, 0, isInland ? Vector2I(165, 115) : Vector2I(183, 101), GridRotation::East);
    depot->Level = 2;
    depot->UnitsInDepot = 2;
    GameDriver::Step(60);
    GameDriver::Picture("depot-" + type);
    const auto& object = *shell::EntityGameObjectMap::Instance->Find(depot->EntityId);
    const auto ground = object.GetBelow<ConstructionModelBinding>()->GetObject().Get<Model>();
    int vehicles = 0;
    for (const auto& place : object.GetAllBelow<DepotVehicleSpawnPoint>()) {
      if (!place->IsVehicleActive()) continue;
      ++vehicles;
      const auto& vehicle = place->GetObject();
      const auto getGround = [&](float way) {  // above the vehicle's own height
        constexpr glm::vec3 above{0, 20, 0};
        return above.y - ground->Intersect({vehicle.ToWorld({0, 0, way}) + above, {0, -1, 0}}).value_or(0);
      };
      EXPECT_NEAR(getGround(0), 0, .35f);
      const auto& bounds = vehicle.Get<Model>()->GetMesh()->Bounds;
      for (float way = bounds.Min.z; way < bounds.Max.z; way += .25f) EXPECT_LT(getGround(way), getGround(0) + .1f) << "at " << way;
    }
    EXPECT_EQ(vehicles, type.ends_with("B") ? 2 : 1);
    AutoMissionRetractLogic::Send(object, type, 1, {{0, 0, 100}});
    GameDriver::Step(10);
    const auto isShown = [](const auto& place) {
      return place->IsVehicleActive() && place->GetObject().template Get<Model>()->IsEnabled();
    };
    EXPECT_EQ(std::ranges::count_if(object.GetAllBelow<DepotVehicleSpawnPoint>(), isShown), vehicles - 1) << "the next needs the place";
    AutoMissionRetractLogic::RemoveAll();
    Send(building::BuildingContextMenuEvent::OnBuildAbort);
    GameDriver::Settle();
  }
}

}  // namespace vantor::constructions
