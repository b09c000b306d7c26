#pragma once
#include "game/Features/Accounts/Strategies/GameServiceLoginStrategy.h"

namespace vantor::accounts {

class GooglePlayLoginStrategy : public GameServiceLoginStrategy {
 public:
  // Without a signature, it signs in and requests one.
  explicit GooglePlayLoginStrategy(Ptr<GooglePlaySigantureRetrieveResultData> signature = nullptr) : signature(std::move(signature)) {}

  static std::string GetTokenScope();
  static Ptr<GooglePlaySigantureRetrieveResultData> ReadSignature(const IGooglePlayGames& service);  // null while no player is known

  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void OnConnectionResult(bool isConnected);
  void RequestToken();
  void StartWith(const Ptr<GooglePlaySigantureRetrieveResultData>& proof);

  Ptr<GooglePlaySigantureRetrieveResultData> signature;
};

}  // namespace vantor::accounts
