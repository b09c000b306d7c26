#pragma once
#include "game/Backend/ServerBackendWWW.h"

namespace vantor::backend::auth {

// A request that brings an account of its own, or asks for one. The server may refuse that one without ending the running game.
struct LoginRequest : ServerBackendWWW {
  using ServerBackendWWW::ServerBackendWWW;
  std::string Account;  // the header

  static std::string GetAccount(const ServerBackendWWW& request) {
    const auto* login = dynamic_cast<const LoginRequest*>(&request);
    return login ? login->Account : "";
  }
  // False if the request has been sent for the account that plays.
  static bool IsForAnother(const ServerBackendWWW& request) {
    const auto* login = dynamic_cast<const LoginRequest*>(&request);
    return login && (!login->Account.empty() || login->Authorization == AuthorizationType::None);
  }
};

}  // namespace vantor::backend::auth
