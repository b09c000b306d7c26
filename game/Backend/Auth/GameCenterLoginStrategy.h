#pragma once
#include "game/Backend/Auth/GameServices.h"
#include "game/Backend/Auth/ILoginStrategy.h"

namespace vantor::backend::auth {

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

}  // namespace vantor::backend::auth
