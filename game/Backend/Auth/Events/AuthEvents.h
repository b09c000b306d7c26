#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::auth {

// Requests to the login systems. Beside each value stands its data.
ENUM(AuthAction, Authenticate,
     Register,  // RegisterData
     Login,     // LoginData
     Authenticated, ConnectToGC, GameCenterLoadAccount, ConnectToGP, GooglePlayLoadAccount)

ENUM(AuthEvent,
     AuthenticationError,  // string: the first error's code
     RegistrationSuccess,
     SocialAuthenticationSuccess,  // SocialAuthenticationSuccessData
     AuthenticatedAnonymously, Authenticated)

struct LoginData : Object {
  std::string Username;
  std::string Password;
};

struct RegisterData : Object {
  std::string Email;
  std::string Language;
  std::string Password;
  std::string Username;
  bool Newsletter = false;
};

struct SocialAuthenticationSuccessData : Object {
  Ref<Object> Provider;  // the social platform
  std::string UserId;
  std::string UserName;
};

}  // namespace vantor::backend::auth
