#include <gmock/gmock.h>

#include <fstream>

#include "engine/Scene/World.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Resources.h"
#include "game/Features/Features.h"
#include "game/Features/RealTimeOperations/Game/MapAssembly.h"
#include "game/Shell/Quality/QualityManager.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::test {

using realtimeoperations::MapAssembly;

// Three boxes along x. With its margins the event's area reaches from -26 to 66 for loading, and from -18 to 38 for merging.
struct MapAssemblyTest : testing::Test {
  void SetUp() override {
    RegisterFeatures();
    shell::QualityManager::SetLevel(shell::QualityLevel::High);
    std::filesystem::create_directory(content.Path / "scenes");
    Write("BaseScene", R"(
      <object name="Grid Edge Object Set"> <GridEdgeObjectSet gridEdgeObjectNames="well"/> </object>
      <object name="Grid Boxes">
        <object name="Grid Box 0_0" position="-20 0 0"> <BoxCollider Size="60 4 60"/> </object>
        <object name="Grid Box 1_0" position="40 0 0"> <BoxCollider Size="60 4 60"/> </object>
        <object name="Grid Box 2_0" position="100 0 0"> <BoxCollider Size="60 4 60"/> </object>
      </object>
      <object name="Event Groups">
        <object name="Market">
          <EventGroup Name="Market" ChildIds="stall"/>
          <object name="Event Area" position="0 70 0"> <BoundsVolume Size="20 2 20"/> </object>
        </object>
        <object name="Mill" position="100 0 0"> <EventGroup Name="Mill"/> </object>
      </object>)");
    constexpr auto well = R"(<object name="Well" position="10 0 0"> <HirachyInformation id="well"/> <SelfDestructionBehaviour/> </object>)";
    Write("Grid Box 0_0", std::string(R"(
      <object tag="Event Group Children">
        <object name="Stall"> <HirachyInformation id="stall"/> </object>
        <object name="Unclaimed"> <HirachyInformation id="other"/> </object>
      </object>
      <object name="Untagged"/>
      <object tag="GFX">)") + well +
                              "</object>");
    Write("Grid Box 1_0", std::string(R"(<object tag="GFX">)") + well + R"(
        <object name="Row" position="60 0 0"> <object name="NearTree" position="-25 0 0"/> <object name="FarTree"/> </object>
        <object name="Farm" tag="Inseperable"> <object name="FarBarn" position="60 0 0"/> </object>
        <object name="LongWall" position="48 0 0"> <BoxCollider Size="20 1 1"/> </object>
        <object name="FarWall" position="49 0 0"> <BoxCollider Size="20 1 1"/> </object>
      </object>)");
  }
  void Write(const std::string& name, const std::string& objects) {
    std::ofstream(content.Path / ("scenes/town_" + name + ".xml")) << "<scene>" << objects << "</scene>";
    Resources::SetRoot(content.Path);
  }
  static std::string Load(const std::string& mapName, const std::string& group) {
    const auto host = SceneObject::Create("Host");
    World::KeepAlive(host);
    const auto map = New<MapAssembly>(mapName, group);
    const auto task = host->Add<Behaviour>()->StartRoutine(map->Load([](float) {}));
    for (int frame = 0; frame < 20; ++frame) World::Step(0);
    return task->IsDone() ? map->GetError() : "still loading";
  }
  static std::string PathOf(std::string_view name) { return World::FindObject(name) ? World::FindObject(name)->GetPath() : "gone"; }

  TemporaryFolder content;
};

TEST_F(MapAssemblyTest, KeepsWhatReachesTheEventsArea) {
  ASSERT_EQ(Load("town", "Market"), "");  // the third box has no file, and is not asked for

  EXPECT_EQ(World::GetScenes().size(), 1u);
  EXPECT_EQ(PathOf("Stall"), "Event Groups/Market/Stall");
  EXPECT_EQ(PathOf("NearTree"), "GFX/Row/NearTree");
  EXPECT_EQ(PathOf("FarBarn"), "GFX/Farm/FarBarn");
  EXPECT_EQ(PathOf("LongWall"), "GFX/LongWall");
  for (const char* name : {"FarTree", "FarWall", "Unclaimed", "Untagged", "Mill", "Grid Boxes", "Grid Edge Object Set"})
    EXPECT_EQ(PathOf(name), "gone") << name;

  World::FindObject("Well")->DestroyNow();
  EXPECT_EQ(PathOf("Well"), "gone") << "both boxes hold it, but the map only once";
}

TEST_F(MapAssemblyTest, ADeveloperLoadsAConvertedMapWhole) {
  std::ofstream(content.Path / "scenes/converted_pvp01.xml") << R"(<scene> <object name="FarTree" position="900 0 0"/> </scene>)";
  Resources::SetRoot(content.Path);
  Device::Current().IsDevelopmentBuild = true;
  ASSERT_EQ(Load("converted_pvp01", "Market"), "");
  EXPECT_EQ(PathOf("FarTree"), "FarTree");

  Device::Current().IsDevelopmentBuild = false;
  EXPECT_THAT(Load("converted_pvp01", "Market"), testing::HasSubstr("converted_pvp01_BaseScene could not be loaded"));
}

TEST_F(MapAssemblyTest, EndsWithAReasonWhenSomethingIsMissing) {
  using testing::HasSubstr;
  EXPECT_THAT(Load("../town", "Market"), HasSubstr("../town_BaseScene could not be loaded"));
  EXPECT_THAT(Load("town", "Harbour"), HasSubstr("no event group 'Harbour'"));
  EXPECT_THAT(Load("town", "Mill"), HasSubstr("Grid Box 2_0 could not be loaded"));
}

}  // namespace vantor::test
