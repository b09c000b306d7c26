#include "game/Features/Syndicate/Contexts/SyndicateUserAdminWindowContext.h"

#include "game/Features/Syndicate/Systems/SyndicateSystem.h"

namespace vantor::syndicate {

SyndicateUserAdminWindowContext::SyndicateUserAdminWindowContext(Ptr<SyndicateUserAdminContext> rights)
    : UserAdminRights(std::move(rights)) {
  CloseOn(SyndicateUserAdminUIEvent::Close);
  CloseOn(SyndicateEvent::MembershipEnded);
}

void SyndicateUserAdminWindowContext::Close(const Value& returnValue) {
  UserAdminRights->ShowPromotionWarning = false;
  if (SyndicateSystem::Instance) SyndicateSystem::Instance->UpdateAdminRights();  // on a visit, the HUD is about the host again
  GameWindowContext::Close(returnValue);
}

}  // namespace vantor::syndicate
