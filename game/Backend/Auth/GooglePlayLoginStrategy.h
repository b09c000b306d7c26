#pragma once
#include "game/Backend/Auth/ILoginStrategy.h"
#include "game/Backend/Auth/PlatformSignatures.h"

namespace vantor::backend::auth {

// Logs in as the player whom Google Play vouches for, as GameCenterLoginStrategy does with Game Center.
class GooglePlayLoginStrategy : public ILoginStrategy {
 public:
  explicit GooglePlayLoginStrategy(Ptr<GooglePlaySigantureRetrieveResultData> signature) : signature(std::move(signature)) {}

  void Login(const std::string&) override {
    Start({{"slug", "vantor"}, {"player_id", signature->GP_PlayerID}, {"Signature", signature->Token}});
  }

 private:
  Ptr<GooglePlaySigantureRetrieveResultData> signature;
};

}  // namespace vantor::backend::auth
