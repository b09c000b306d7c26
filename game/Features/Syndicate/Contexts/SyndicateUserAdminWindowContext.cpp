#include "game/Features/Syndicate/Contexts/SyndicateUserAdminWindowContext.h"

namespace vantor::syndicate {

SyndicateUserAdminWindowContext::SyndicateUserAdminWindowContext(Ptr<SyndicateUserAdminContext> rights)
    : UserAdminRights(std::move(rights)) {
  CloseOn(SyndicateUserAdminUIEvent::Close);
  CloseOn(SyndicateEvent::MembershipEnded);
}

void SyndicateUserAdminWindowContext::Close(const Value& returnValue) {
  UserAdminRights->ShowPromotionWarning = false;
  GameWindowContext::Close(returnValue);
}

}  // namespace vantor::syndicate
