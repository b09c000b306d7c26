#pragma once
#include "game/Backend/Auth/IBackendAuth.h"

namespace vantor::backend::auth {

// What logins need of Facebook. The Facebook integration sets the instance; devices without it have none.
class IFacebookLogin : public Object {
 public:
  using Callback = std::function<void()>;
  static inline Ref<IFacebookLogin> Instance;

  virtual bool IsLoggedIn() const = 0;
  virtual std::string GetPlayerId() const = 0;
  virtual void Login(Callback onSuccess, Callback onError) = 0;
  // Sends the game server proof of the player's identity, to learn his account. If he has none yet, this one is linked to Facebook.
  virtual void LoginWithFacebookInBackend(const Account& account, int force, OnSuccess<Ptr<FacebookRegisterResponseData>> onSuccess,
                                          OnError onError) = 0;
  virtual void Logout() = 0;
};

}  // namespace vantor::backend::auth
