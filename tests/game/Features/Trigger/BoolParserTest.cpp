#include <gtest/gtest.h>

#include "game/Features/RealTimeOperations/Scripts/TriggerCondition.h"
#include "game/Features/Trigger/Expressions/BoolParser.h"

namespace vantor::test {

using namespace trigger;

static std::string Describe(const Ptr<ExpressionTreeNode>& node) {
  if (const auto inner = As<ExpressionInnerTreeNode>(node))
    return "[" + Describe(inner->LeftChild) + " " + ToName(inner->Operator) + " " + Describe(inner->RightChild) + "]";
  return node ? As<ExpressionEndTreeNode>(node)->ConditionId : "nothing";
}

TEST(BoolParserTest, GroupsFromTheLeftAndByBrackets) {
  const std::pair<const char*, const char*> cases[] = {
      {"A AND B OR C", "[[A AND B] OR C]"},
      {"A OR B AND C XOR D", "[[[A OR B] AND C] XOR D]"},
      {"C AND (A OR B)", "[C AND [A OR B]]"},
      {"(A OR B)XOR((C) AND D)", "[[A OR B] XOR [C AND D]]"},
      {"  (( A ))  ", "A"},
      {"A () AND   B", "[A AND B]"},
      {"and OR Wreck.1\t2", "[and OR Wreck.1\t2]"},
  };
  for (const auto& [text, tree] : cases) EXPECT_EQ(Describe(BoolParser::GetRootExpressionNode(text)), tree) << text;
}

TEST(BoolParserTest, RefusesWhatIsNotOneExpression) {
  for (const char* text : {"", " ", "()", "(", ")", "AND", "A AND", "A B", "A(B)", "(A", "A)", "(A OR B", "A AND OR B", ")A("})
    EXPECT_FALSE(BoolParser::GetRootExpressionNode(text)) << text;

  std::string endless = "A";
  for (int i = 0; i < 100000; ++i) endless += " OR A";
  EXPECT_FALSE(BoolParser::GetRootExpressionNode(endless));
}

TEST(BoolParserTest, AsksOnlyTheConditionsThatMatter) {
  struct Case {
    const char *Text, *Asked;
    bool Result;
  };
  const Case cases[] = {{"T OR F", "T", true},    {"F OR T", "FT", true},  {"F AND T", "F", false},
                        {"T AND F", "TF", false}, {"T XOR F", "TF", true}, {"T XOR T", "TT", false}};
  for (const auto& [text, expectedAsked, result] : cases) {
    std::string asked;
    const auto check = [&](const std::string& id) { return (asked += id).back() == 'T'; };
    EXPECT_EQ(BoolParser::GetRootExpressionNode(text)->PerformConditionCheck(check), result) << text;
    EXPECT_EQ(asked, expectedAsked) << text;
  }
}

TEST(BoolParserTest, AnUnknownComparisonNeverHolds) {
  EXPECT_TRUE(realtimeoperations::TriggerCondition::ConditionCheck(0, "<=", 0));
  EXPECT_FALSE(realtimeoperations::TriggerCondition::ConditionCheck(0, ">=", 1));
  EXPECT_TRUE(realtimeoperations::TriggerCondition::ConditionCheck(0, "!=", 1));
  for (const char* comparison : {"", "=", "<", " =="})
    EXPECT_FALSE(realtimeoperations::TriggerCondition::ConditionCheck(0, comparison, 0)) << comparison;
}

}  // namespace vantor::test
