#pragma once
#include "game/Backend/Auth/GameServices.h"
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in as the player whom Game Center vouches for. Only an explicit sign-in uses it, never a stored account.
class GameCenterLoginStrategy : public ILoginStrategy {
 public:
  // Without a signature, it signs in and requests one.
  explicit GameCenterLoginStrategy(Ptr<GameCenterSigantureRetrieveResultData> signature = nullptr) : signature(std::move(signature)) {}

  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void OnAuthFinished(bool isAuthenticated);
  void OnPlayerSignatureRetrieveResult(const Ptr<GameCenterSigantureRetrieveResultData>& result);

  Ptr<GameCenterSigantureRetrieveResultData> signature;
};

}  // namespace vantor::accounts
