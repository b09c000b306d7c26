#pragma once
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/IBackend.h"
#include "game/Core/EventManager.h"

namespace vantor::accounts {

using namespace backend;
using namespace backend::auth;

// A way to log this device in. It ends with AuthEvent::Authenticated or with an error message to the player.
class ILoginStrategy : public Object {
 public:
  Ptr<core::EventManager> EventManager;
  Ptr<IBackend> Backend;

  virtual void Login(const std::string& uniqueGameAndUserId) = 0;
  // The server did not accept this login. True if the next one will be another; otherwise the player has to choose.
  virtual bool GiveWay() { return false; }

 protected:
  // The last step: starts the session of the stored account.
  void Start(const IBackendAuth::Fields& fields = {});
};

}  // namespace vantor::accounts
