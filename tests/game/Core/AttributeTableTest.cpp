/*
 * Pins down how attribute tables convert values and how a table with parents looks them up. Typed
 * getters convert or throw, and a default stands in for a missing key, not for a bad value.
 */
#include <gmock/gmock.h>

#include "game/Core/AttributeTable.h"

namespace vantor::core {

TEST(AttributeTableTest, ValuesAreConvertedButNeverGuessed) {
  const AttributeTable table{{"Down", 2.5f}, {"Up", 3.5f}, {"Text", " 12 "}, {"Word", "many"}, {"Zero", 0}, {"Yes", "TRUE"}, {"None", {}}};
  // Halves are rounded to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
  EXPECT_EQ(table.GetIntOrDefault("Down"), 2);
  EXPECT_EQ(table.GetIntOrDefault("Up"), 4);
  EXPECT_EQ(table.GetIntOrDefault("Text"), 12);
  // A key that is present with a null value counts as 0; the default is not used.
  EXPECT_EQ(table.GetIntOrDefault("None", 7), 0);
  EXPECT_EQ(table.GetIntOrDefault("Absent", 7), 7);
  EXPECT_FALSE(table.GetBoolOrDefault("Zero", true));
  EXPECT_TRUE(table.GetBoolOrDefault("Yes"));
  EXPECT_THROW(table.GetIntOrDefault("Word", 7), FormatError);
  EXPECT_THROW(table.GetBoolOrDefault("Word"), FormatError);
  // This getter does not convert: an int is no string, so the default is returned.
  EXPECT_EQ(table.GetValueOrDefault<std::string>("Zero", "default"), "default");
}

TEST(AttributeTableTest, ItsOwnValuesComeBeforeItsParents) {
  const auto first = New<AttributeTable>(AttributeTable{{"Name", "first"}, {"Level", 1}});
  const auto second = New<AttributeTable>(AttributeTable{{"Name", "second"}, {"Level", 2}, {"Size", 2}});
  HierarchicalAttributeTable table({first, nullptr, second});
  table.SetValue("Name", "own");
  std::map<std::string, std::string> seen;
  table.ForEach([&](const std::string& key, const Value& value) { EXPECT_TRUE(seen.emplace(key, value.ToText()).second) << key; });
  EXPECT_THAT(seen, testing::ElementsAre(testing::Pair("Level", "1"), testing::Pair("Name", "own"), testing::Pair("Size", "2")));
  // Hidden duplicates are counted here though ForEach skips them: 1 + 2 + 3 = 6.
  EXPECT_EQ(table.GetCount(), 6);
  // Removal touches the table's own values, never those of its parents.
  EXPECT_FALSE(table.RemoveValue("Size"));
  EXPECT_TRUE(table.RemoveValue("Name"));
  EXPECT_EQ(table.GetValue("Name"), "first");
}

}  // namespace vantor::core
