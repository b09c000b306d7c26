#include "game/Features/Syndicate/Data/SyndicateUserAdminRights.h"

namespace vantor::syndicate {

// The initials of all roles that a rule allows to be changed.
static std::string Allowed(bool (*rule)(SyndicateRole, SyndicateRole), SyndicateRole mine) {
  std::string initials;
  for (auto other : ValuesOf<SyndicateRole>())
    if (rule(mine, other)) initials += ToName(other)[0];
  return initials;
}

TEST(SyndicateRolesTest, HigherRolesRuleOverLowerOnes) {
  using Roles = SyndicateRoleManager;
  for (auto role : {SyndicateRole::None, SyndicateRole::Officer, SyndicateRole::Senior}) {
    EXPECT_EQ(Allowed(&Roles::CanPromote, role) + Allowed(&Roles::CanDegrade, role) + Allowed(&Roles::CanBan, role), "") << ToName(role);
  }
  EXPECT_EQ(Allowed(&Roles::CanPromote, SyndicateRole::Vice), "NO");
  EXPECT_EQ(Allowed(&Roles::CanDegrade, SyndicateRole::Vice), "S");
  EXPECT_EQ(Allowed(&Roles::CanBan, SyndicateRole::Vice), "NOS");
  EXPECT_EQ(Allowed(&Roles::CanPromote, SyndicateRole::Leader), "NOSV");
  EXPECT_EQ(Allowed(&Roles::CanDegrade, SyndicateRole::Leader), "SV");
  EXPECT_EQ(Allowed(&Roles::CanBan, SyndicateRole::Leader), "NOSV");
}

TEST(SyndicateRolesTest, UnknownTextsGrantNothing) {
  EXPECT_EQ(SyndicateRoleManager::FromString("Leader"), SyndicateRole::None);
  EXPECT_FALSE(SyndicateRoleManager::IsValidString("Leader"));
  EXPECT_TRUE(SyndicateStatusManager::IsLocked(SyndicateStatusManager::FromString("ajar")));
  EXPECT_TRUE(SyndicateStatusManager::IsValidString(SyndicateStatusManager::MakeString(SyndicateStatus::Unknown)));
  EXPECT_FALSE(PlayerSyndicateStatusManager::CanApply(PlayerSyndicateStatusManager::FromString("")));
  EXPECT_FALSE(PlayerSyndicateStatusManager::IsValidString(""));
}

TEST(SyndicateRolesTest, OnlyStrangersAreInvitedAndOnlyMembersRuled) {
  SyndicateUserAdminRights rights;
  rights.MyRole = SyndicateRole::Leader;
  rights.OtherRole = SyndicateRole::Officer;
  rights.SyndicateAllowsInvitations = true;
  EXPECT_TRUE(rights.CanInvite());
  EXPECT_FALSE(rights.CanAdminstrate());

  rights.IsMember = true;
  EXPECT_FALSE(rights.CanInvite());
  EXPECT_TRUE(rights.CanAdminstrate());
  EXPECT_EQ(rights.GetPromoteTargetRole(), SyndicateRole::Senior);
  EXPECT_EQ(rights.GetDegradeTargetRole(), SyndicateRole::Officer);
}

}  // namespace vantor::syndicate
