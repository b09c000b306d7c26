#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// A server that does not let the player in may do so a moment later.
void ILoginStrategy::Start(const Account& account, const IBackendAuth::Fields& fields) {
  const auto onRefused = [=, this](const Ptr<ErrorResponseData>& error) {
    if (error->Outcome == backend::Outcome::Uncertain || error->FindPassingReason()) return OnRefused(error);
    Backend->Auth->Start(account, fields, OnAccepted, OnRefused);
  };
  Backend->Auth->Start(account, fields, OnAccepted, Guarded(this, onRefused));
}

}  // namespace vantor::accounts
