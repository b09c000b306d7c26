#pragma once
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/IBackend.h"
#include "game/Core/EventManager.h"

namespace vantor::backend::auth {

// A way to log this device in. It ends with AuthEvent::Authenticated or with an error message to the player.
class ILoginStrategy : public Object {
 public:
  Ptr<core::EventManager> EventManager;
  Ptr<IBackend> Backend;

  virtual void Login(const std::string& uniqueGameAndUserId) = 0;

 protected:
  // The last step: starts the session of the stored account. The service reports a failure.
  void Start(const IBackendAuth::Fields& fields = {});
};

}  // namespace vantor::backend::auth
