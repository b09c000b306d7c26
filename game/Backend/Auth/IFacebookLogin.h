#pragma once
#include "engine/Core/Core.h"

namespace vantor::backend::auth {

// What logins need of Facebook. The Facebook integration sets the instance; devices without it have none.
class IFacebookLogin : public Object {
 public:
  using Callback = std::function<void()>;
  static inline Ref<IFacebookLogin> Instance;

  virtual bool IsLoggedIn() const = 0;
  virtual void Login(Callback onSuccess, Callback onError) = 0;
  // Sends the game server proof of identity and stores the matching account. Handles failures itself.
  virtual void LoginWithFacebookInBackend(Callback onSuccess) = 0;
  virtual void Logout() = 0;
};

}  // namespace vantor::backend::auth
