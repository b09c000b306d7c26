#include <gtest/gtest.h>

#include "game/Features/Syndicate/Contexts/SyndicateMemberContext.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using syndicate::SyndicateRole;

struct SyndicateMemberOrderTest : Story {};

TEST_F(SyndicateMemberOrderTest, TheLeaderComesFirstThenPointsRoleLevelAndName) {
  const std::tuple<SyndicateRole, int, int, const char*> inOrder[]{
      {SyndicateRole::Leader, 0, 1, "Zoe"},    {SyndicateRole::Officer, 90, 1, "Zoe"},  {SyndicateRole::Vice, 50, 1, "Zoe"},
      {SyndicateRole::Officer, 50, 20, "Zoe"}, {SyndicateRole::Officer, 50, 9, "anna"}, {SyndicateRole::Officer, 50, 9, "Ben"}};
  std::vector<Ptr<syndicate::SyndicateMemberContext>> rows;
  for (const auto& values : inOrder) {
    syndicate::SyndicateItem::MembersData member;
    std::tie(member.Role, member.OperationPoints, member.PlayerLevel, member.ScreenName) = values;
    rows.push_back(New<syndicate::SyndicateMemberContext>(member));
  }
  for (size_t i = 0; i < rows.size(); ++i)
    for (size_t j = 0; j < rows.size(); ++j) EXPECT_EQ(rows[i]->ComesBefore(*rows[j]), i < j) << i << " and " << j;
}

}  // namespace vantor::test
