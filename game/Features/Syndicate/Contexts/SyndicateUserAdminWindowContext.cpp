#include "game/Features/Syndicate/Contexts/SyndicateUserAdminWindowContext.h"

namespace vantor::syndicate {

SyndicateUserAdminWindowContext::SyndicateUserAdminWindowContext(Ptr<SyndicateUserAdminContext> rights)
    : UserAdminRights(std::move(rights)) {
  GetEventManager()->RegisterListener(SyndicateUserAdminUIEvent::Close, {this, &SyndicateUserAdminWindowContext::OnCloseRequested});
}

void SyndicateUserAdminWindowContext::Close(const Value& returnValue) {
  if (const auto events = GetEventManager()) events->RemoveListeners(this);
  UserAdminRights->ShowPromotionWarning = false;
  GameWindowContext::Close(returnValue);
}

}  // namespace vantor::syndicate
