#include "game/Features/Positioning/Data/GridRotationUtils.h"
#include "game/Features/Positioning/Data/GridTileUsage.h"

namespace vantor::positioning {

using Tiles = std::vector<Vector2I>;

TEST(ConstructionGridTest, FootprintsTurnAndBeginAtTheOriginAgain) {
  const Tiles row{{0, 0}, {1, 0}, {2, 0}};
  EXPECT_EQ(GridRotationUtils::Rotate(row, GridRotation::North), row);
  EXPECT_EQ(GridRotationUtils::Rotate(row, GridRotation::East), (Tiles{{0, 0}, {0, 1}, {0, 2}}));
  const Tiles corner{{0, 0}, {1, 0}, {0, 1}};
  EXPECT_EQ(GridRotationUtils::Rotate(corner, GridRotation::South), (Tiles{{1, 1}, {0, 1}, {1, 0}}));
  EXPECT_EQ(GridRotationUtils::Rotate(corner, GridRotation::West), (Tiles{{0, 1}, {0, 0}, {1, 1}}));
}

TEST(ConstructionGridTest, OnlyTheBuildingLandIsFree) {
  const GridTileUsage grid({230, 252});
  for (const Vector2I inside : {Vector2I(120, 101), Vector2I(190, 148)}) EXPECT_TRUE(grid.IsFree(inside));
  for (const Vector2I outside : {Vector2I(119, 101), Vector2I(120, 100), Vector2I(191, 148), Vector2I(190, 149), Vector2I(-1, 0)})
    EXPECT_FALSE(grid.IsFree(outside));
  EXPECT_EQ(grid.GetTileUsage({500, 0}), 0);
}

TEST(ConstructionGridTest, ConstructionsTakeTheirTilesAndGiveThemBack) {
  GridTileUsage grid({230, 252});
  const Tiles house{{0, 0}, {1, 0}, {2, 0}};
  grid.SetTileUsage({130, 110}, house, GridRotation::East, 7);
  EXPECT_EQ(grid.GetTileUsage({130, 112}), 7);
  EXPECT_FALSE(grid.IsFree({129, 112}, house, GridRotation::South));
  EXPECT_TRUE(grid.IsFree({131, 112}, house, GridRotation::South));
  EXPECT_THAT(grid.GetAllTileUsages(), ::testing::ElementsAre(7));
  grid.SetTileUsage({130, 110}, house, GridRotation::East, GridTileUsage::Free);
  EXPECT_TRUE(grid.GetAllTileUsages().empty());
}

}  // namespace vantor::positioning
