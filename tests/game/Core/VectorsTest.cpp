#include "game/Core/Direction.h"
#include "game/Core/VectorExtensions.h"

namespace vantor::core {

using ::testing::ElementsAre;

TEST(VectorExtensionsTest, MeasuresTiles) {
  const VectorExtensions::Tiles tiles = {{2, 5}, {4, 5}, {3, 9}};
  EXPECT_EQ(VectorExtensions::GetWidth(tiles), 3);
  EXPECT_EQ(VectorExtensions::GetHeight(tiles), 5);
  EXPECT_EQ(VectorExtensions::GetWidth({}), 0);
  EXPECT_EQ(VectorExtensions::GetTopLeftTile({{1, 1}, {0, 2}, {1, 0}}), Vector2I(1, 0));
  EXPECT_EQ(VectorExtensions::GetTopLeftTile({}), std::nullopt);
  EXPECT_EQ(VectorExtensions::Area({0, 0}, {2, 0}, {0, 3}), 6);
  EXPECT_TRUE(VectorExtensions::Collinear({0, 0}, {1, 2}, {3, 6}));
  EXPECT_FALSE(VectorExtensions::Collinear({0, 0}, {1, 2}, {3, 7}));
}

TEST(VectorExtensionsTest, FindsWhatHangsTogether) {
  EXPECT_THAT(VectorExtensions::GetConnectedComponents({{0, 0}, {5, 5}, {1, 0}, {0, 1}, {6, 5}}),
              ElementsAre(ElementsAre(Vector2I(0, 0), Vector2I(1, 0), Vector2I(0, 1)), ElementsAre(Vector2I(5, 5), Vector2I(6, 5))));
  EXPECT_EQ(VectorExtensions::GetConnectedComponents({{0, 0}, {1, 1}}).size(), 2u);
}

TEST(DirectionTest, LeadsFromSidesToVectorsAndBack) {
  const struct {
    DirectionType Sides;
    Vector2I Vector;
    DirectionType Opposite;
  } cases[] = {
      {DirectionType::NorthEast, {1, 1}, DirectionType::SouthWest}, {DirectionType::West, {-1, 0}, DirectionType::East},
      {DirectionType::Horizontal, {-1, 0}, DirectionType::East},    {DirectionType::All, {-1, 1}, DirectionType::SouthEast},
      {DirectionType::None, {0, 0}, DirectionType::None},
  };
  for (const auto& [sides, vector, opposite] : cases) {
    EXPECT_EQ(Direction::ToVector2I(sides), vector) << ToName(sides);
    EXPECT_EQ(Direction::Opposite(sides), opposite) << ToName(sides);
  }
  EXPECT_EQ(Direction::ToDirections(Vector2I(3, -2)), DirectionType::SouthEast);
  EXPECT_EQ(Direction::GetCardinalDirectionIndex(DirectionType::West), 3);
  EXPECT_THROW(Direction::GetCardinalDirectionIndex(DirectionType::NorthEast), ArgumentError);
}

TEST(DirectionTest, FindsTheNearestSide) {
  const std::pair<Vector2F, DirectionType> cases[] = {
      {{0, 1}, DirectionType::North}, {{-1, 0}, DirectionType::West},  {{0, -1}, DirectionType::South},  {{1, 0}, DirectionType::East},
      {{1, 1}, DirectionType::North}, {{-1, 1}, DirectionType::West},  {{-1, -1}, DirectionType::South}, {{1, -1}, DirectionType::East},
      {{1, 3}, DirectionType::North}, {{-2, -1}, DirectionType::West},
  };
  for (const auto& [vector, side] : cases) EXPECT_EQ(Direction::ComputeCardinalDirection(vector), side) << vector.X << " " << vector.Y;
}

}  // namespace vantor::core
