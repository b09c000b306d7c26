#pragma once
#include "game/Backend/ServerBackendWWW.h"

namespace vantor::backend::auth {

// A request with an account of its own. The server may refuse that one without ending the running game.
struct LoginRequest : ServerBackendWWW {
  using ServerBackendWWW::ServerBackendWWW;
  std::string Account;  // the header

  static std::string GetAccount(const ServerBackendWWW& request) {
    const auto* login = dynamic_cast<const LoginRequest*>(&request);
    return login ? login->Account : "";
  }
};

}  // namespace vantor::backend::auth
