#include "engine/Graphics/Model.h"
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

}  // namespace vantor::constructions
