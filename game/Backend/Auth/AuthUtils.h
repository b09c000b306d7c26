#pragma once
#include "game/Core/EventManager.h"

namespace vantor::backend::auth {

class AuthUtils {
 public:
  // What a device without an account plays as: nobody can guess it.
  static constexpr int UniqueGameAndUserIdLength = 50;
  static std::string GenerateNewUniqueGameAndUserId();

  // The next login asks the player who they are.
  static bool IsDedicatedLoginActive();
  static void EnableDedicatedLogin();
  static void DisableDedicatedLogin();

  // Logs in at the companion platform. Names and passwords that can't be right are not sent: the player is told why.
  static void SubmitQuessarLogin(const Ptr<core::EventManager>& eventManager, const std::string& username, const std::string& password);
  static bool IsValidLoginData(const std::string& username, const std::string& password);
  static void ShowRestart();  // the game begins anew with another account
};

}  // namespace vantor::backend::auth
