#pragma once
#include "engine/Core/Core.h"

namespace vantor::backend::auth {

// What logins need of Facebook. The Facebook integration sets the instance; devices without it have none.
class IFacebookLogin : public engine::Object {
 public:
  using Callback = std::function<void()>;
  static inline engine::Ref<IFacebookLogin> Instance;

  virtual bool IsLoggedIn() const = 0;
  virtual void Login(Callback onSuccess, Callback onError) = 0;
  // Gives the game server proof of who plays, and stores the account that belongs to it. Deals with failures itself.
  virtual void LoginWithFacebookInBackend(Callback onSuccess) = 0;
  virtual void Logout() = 0;
};

}  // namespace vantor::backend::auth
