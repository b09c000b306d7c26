#include "engine/Scene/World.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::dressing {

using test::GameDriver;

struct FreeLandDressingTest : test::PlacingFixture {
  static bool IsShown(const std::string& ground) { return World::FindObject(ground) != nullptr; }
};

TEST_F(FreeLandDressingTest, TheGroundsMakeRoomForWhatThePlayerBuilds) {
  GameDriver::Settle();
  EXPECT_TRUE(IsShown("Plaza"));
  EXPECT_TRUE(IsShown("Pitch"));
  EXPECT_FALSE(IsShown("Orchard")) << "it lies under an area that has to be cleared";

  Choose("D_TREE_01", 100, {176, 115});  // a corner of the plaza
  GameDriver::Settle();
  EXPECT_FALSE(IsShown("Pitch")) << "the land is bare while the player looks for a place";
  TapRingMenu("Place");
  GameDriver::Settle();
  EXPECT_TRUE(IsShown("Pitch"));
  EXPECT_FALSE(IsShown("Plaza"));

  const auto tree = New<positioning::StartPositioningData>();
  tree->EntityId = Find("D_TREE_01")->EntityId;
  Send(positioning::PositioningAction::StartPositioning, tree);
  const auto elsewhere = New<positioning::ChangePositionData>();
  elsewhere->Position = {165, 115};
  Send(positioning::PositioningAction::ChangePosition, elsewhere);
  Send(building::BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Settle();
  EXPECT_TRUE(IsShown("Plaza"));
}

TEST_F(FreeLandDressingTest, AVisitedHqHasGroundsOfItsOwn) {
  constexpr int playerWithLargeHq = 102;
  Visit(playerWithLargeHq);
  EXPECT_FALSE(IsShown("Plaza"));
  GoHome();
  EXPECT_TRUE(IsShown("Plaza"));
}

}  // namespace vantor::dressing
