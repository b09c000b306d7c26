#pragma once
#include "game/Backend/Auth/ILoginStrategy.h"
#include "game/Backend/Auth/PlatformSignatures.h"

namespace vantor::backend::auth {

// Logs in as the player whom Game Center vouches for. Whoever signs in there on purpose creates it: no stored account leads to it.
class GameCenterLoginStrategy : public ILoginStrategy {
 public:
  explicit GameCenterLoginStrategy(Ptr<GameCenterSigantureRetrieveResultData> signature) : signature(std::move(signature)) {}

  void Login(const std::string&) override {
    Start({{"slug", "vantor"},
           {"PublicKeyUrl", signature->Cert_URL},
           {"player_id", signature->GC_PlayerID},
           {"Signature", signature->Signature},
           {"Salt", signature->Salt},
           {"Timestamp", signature->timestamp}});
  }

 private:
  Ptr<GameCenterSigantureRetrieveResultData> signature;
};

}  // namespace vantor::backend::auth
