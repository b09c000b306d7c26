#pragma once
#include "game/Features/Accounts/Strategies/GameServiceLoginStrategy.h"

namespace vantor::accounts {

class GameCenterLoginStrategy : public GameServiceLoginStrategy {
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
