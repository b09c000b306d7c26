/*
 * Fills components of several features from attribute tables and reads them back, which ties each
 * field to the exact key it is loaded from. One table serves several components, and each picks
 * out its own entries. A changed key would leave the field at its default and fail here.
 */
#include <gmock/gmock.h>

#include "game/Core/AttributeTable.h"
#include "game/Features/Achievements/Components/AchievementComponents.h"
#include "game/Features/Conditions/Components/ConditionComponents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Research/Components/ResearchComponents.h"

namespace vantor {

TEST(ComponentTablesTest, ComponentsOfLevelsAreFilledFromTables) {
  const auto levels = New<List<int>>(std::initializer_list<int>{11, 12});
  const AttributeTable table{
      {"LevelsComponent.Levels", levels}, {"LevelsComponent.Level", 1}, {"UpgradeLevelComponent.AttributeSortIndex", 4}};

  achievements::LevelsComponent achievement;
  InitFromAttributeTable(achievement, table);
  // Level is an index that starts at 0, so level 1 selects the second id, 12.
  EXPECT_EQ(achievement.GetLevelEntityId(), 12);

  research::UpgradeLevelComponent upgrade;
  InitFromAttributeTable(upgrade, table);
  // The key says AttributeSortIndex while the field is called SortIndex.
  EXPECT_EQ(upgrade.SortIndex, 4);
}

TEST(ComponentTablesTest, ComponentsOfConstructionsAreFilledFromTables) {
  const auto tiles = New<List<Vector2I>>(std::initializer_list<Vector2I>{{0, 0}, {5, 3}});
  const AttributeTable table{{"ShapeComponent.Tiles", tiles}, {"DemolitionComponentTYPCost", 7}, {"ConditionComponent.TargetValue", 9}};

  constructions::ShapeComponent shape;
  InitFromAttributeTable(shape, table);
  // The tiles (0, 0) and (5, 3) give 5 and 3, the differences of their coordinates.
  EXPECT_EQ(shape.GetWidth(), 5);
  EXPECT_EQ(shape.GetHeight(), 3);

  demolishing::DemolitionComponent demolition;
  InitFromAttributeTable(demolition, table);
  EXPECT_EQ(demolition.TYPCost, 7);

  conditions::ConstructionLevelConditionComponent condition;
  InitFromAttributeTable(condition, table);
  // The value is found under ConditionComponent, not under the name of the more specific
  // component.
  EXPECT_EQ(condition.TargetValue, 9);
}

}  // namespace vantor
