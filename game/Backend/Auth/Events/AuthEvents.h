#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::backend::auth {

struct GameCenterSigantureRetrieveResultData;
struct GooglePlaySigantureRetrieveResultData;

// Requests to the login systems.
ENUM(AuthAction, Authenticate, Register, Login, Authenticated, ConnectToGC, GameCenterLoadAccount, ConnectToGP, GooglePlayLoadAccount,
     ChooseAccount)

ENUM(AuthEvent, AuthenticationError, RegistrationSuccess, SocialAuthenticationSuccess, AuthenticatedAnonymously, Authenticated,
     AccountChanged)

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

CARRIES(AuthAction::Register, Ptr<RegisterData>)
CARRIES(AuthAction::Login, Ptr<LoginData>)
CARRIES(AuthAction::ConnectToGC, Ptr<GameCenterSigantureRetrieveResultData>)
CARRIES(AuthAction::ConnectToGP, Ptr<GooglePlaySigantureRetrieveResultData>)

// Authenticated ends a login. AccountChanged tells whoever shows the account that something has been linked to it, or is known of it now.
CARRIES(AuthEvent::AuthenticationError, std::string)  // the first error's code
CARRIES(AuthEvent::SocialAuthenticationSuccess, Ptr<SocialAuthenticationSuccessData>)

}  // namespace vantor::backend::auth
