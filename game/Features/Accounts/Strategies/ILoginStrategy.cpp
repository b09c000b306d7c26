#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// A server that does not let the player in may do so a moment later.
void ILoginStrategy::Start(const Account& account, const IBackendAuth::Fields& fields, const OnError& onRefused) {
  const auto tryAgain = [=, this](const Ptr<ErrorResponseData>& error) {
    if (error->Outcome == backend::Outcome::Uncertain || error->FindPassingReason()) return onRefused(error);
    Backend->Auth->Start(account, fields, OnAccepted, onRefused);
  };
  Backend->Auth->Start(account, fields, OnAccepted, Guarded(this, tryAgain));
}

}  // namespace vantor::accounts
