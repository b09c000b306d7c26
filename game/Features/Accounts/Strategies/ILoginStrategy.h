#pragma once
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/IBackend.h"
#include "game/Core/EventManager.h"

namespace vantor::accounts {

using namespace backend;
using namespace backend::auth;

// A way to log this device in. It stores nothing, and ends with one of the two callbacks unless the game restarts.
class ILoginStrategy : public Object {
 public:
  Ptr<core::EventManager> EventManager;
  Ptr<IBackend> Backend;
  OnSuccess<Account> OnAccepted;  // by the game server
  OnError OnRefused;

  virtual void Login(const std::string& uniqueGameAndUserId) = 0;

 protected:
  void Refuse(const char* code, const char* text) { OnRefused(New<ErrorResponseData>(code, text)); }
  // The last step: asks the game server to let the account play.
  void Start(const Account& account, const IBackendAuth::Fields& fields = {}) { Start(account, fields, OnRefused); }
  void Start(const Account& account, const IBackendAuth::Fields& fields, const OnError& onRefused);
};

}  // namespace vantor::accounts
