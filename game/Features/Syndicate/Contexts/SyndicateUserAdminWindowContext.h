#pragma once
#include "game/Features/Syndicate/Contexts/SyndicateUserAdminContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::syndicate {

// The window that promotes, demotes or expels the player whose HQ is being visited.
class SyndicateUserAdminWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "SyndicateUserAdmin";

  SyndicateUserAdminWindowContext() = default;
  explicit SyndicateUserAdminWindowContext(Ptr<SyndicateUserAdminContext> rights);

  Ptr<SyndicateUserAdminContext> UserAdminRights;

  void Close(const Value& returnValue = {}) override;
  FIELDS(SyndicateUserAdminWindowContext, BASE(GameWindowContext), UserAdminRights)
};

}  // namespace vantor::syndicate
