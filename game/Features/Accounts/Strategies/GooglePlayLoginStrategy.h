#pragma once
#include "game/Backend/Auth/GameServices.h"
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in with a Google Play identity, as GameCenterLoginStrategy does with Game Center.
class GooglePlayLoginStrategy : public ILoginStrategy {
 public:
  explicit GooglePlayLoginStrategy(Ptr<GooglePlaySigantureRetrieveResultData> signature = nullptr) : signature(std::move(signature)) {}

  static std::string GetTokenScope();
  static Ptr<GooglePlaySigantureRetrieveResultData> ReadSignature(const IGooglePlayGames& service);  // null while no player is known

  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void OnConnectionResult(bool isConnected);
  void RequestToken();
  void StartWith(const Ptr<GooglePlaySigantureRetrieveResultData>& proof);
  static void OnStartFailure(const std::string& error);

  Ptr<GooglePlaySigantureRetrieveResultData> signature;
};

}  // namespace vantor::accounts
