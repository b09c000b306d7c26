#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::syndicate {

// What the player may do with another member, or with a player who could become one.
class SyndicateUserAdminContext : public GameContext {
 public:
  Property<int> PlayerId;
  Property<std::string> ScreenName;
  Property<std::string> Role, PromoteTargetRole, DegradeTargetRole;  // names of SyndicateRole
  Property<bool> CanInvite, CanPromote, CanDegrade, CanBan, ShowPromotionWarning;
  FIELDS(SyndicateUserAdminContext, BASE(GameContext), PlayerId, ScreenName, Role, PromoteTargetRole, DegradeTargetRole, CanInvite,
         CanPromote, CanDegrade, CanBan, ShowPromotionWarning)
};

}  // namespace vantor::syndicate
