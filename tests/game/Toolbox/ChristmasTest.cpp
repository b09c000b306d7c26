#include "engine/Graphics/ModelLibrary.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Device.h"
#include "game/Features/Features.h"

namespace vantor::toolbox {

TEST(ChristmasTest, OneVersionDressesTheHq) {
  RegisterFeatures();
  const auto load = [](const std::string& version) {
    Device::Current().ApplicationVersion = version;
    World::Clear();
    return World::LoadNow("converted_map_hq", LoadMode::Single)->GetRoots().front();
  };
  const auto isDressed = [](const Ptr<SceneObject>& map) {
    const bool snows = ModelLibrary::Shared().Season == "winter";
    EXPECT_EQ(map->FindBelow("ChristmasMarket")->IsActive(), snows);
    return snows;
  };
  EXPECT_FALSE(isDressed(load("1.2.2")));
  EXPECT_TRUE(isDressed(load("1.3.0")));
  EXPECT_FALSE(isDressed(load("1.3.1")));
}

}  // namespace vantor::toolbox
