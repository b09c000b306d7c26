#pragma once
#include <functional>

#include "game/Core/EventManager.h"

namespace vantor::accounts {

class AuthUtils {
 public:
  // The unguessable id of a device without an account.
  static constexpr int UniqueGameAndUserIdLength = 50;
  static std::string GenerateNewUniqueGameAndUserId();

  // If true, the next login shows the login window.
  static bool IsDedicatedLoginActive();
  static void EnableDedicatedLogin();
  static void DisableDedicatedLogin();

  // Logs in at the companion platform. An invalid name or password is rejected locally, with a message.
  static void SubmitQuessarLogin(const Ptr<core::EventManager>& eventManager, const std::string& username, const std::string& password);
  static bool IsValidLoginData(const std::string& username, const std::string& password);
  // Tells the player that the game restarts with another account. The player can only confirm it.
  static void ShowRestart();
  static void Ask(const std::string& text, std::function<void()> onYes, std::function<void()> onNo = nullptr);

  // Lets this device forget who plays and what he has set, and shows the login window at the next start.
  static void ResetProfile();
  static void AskToResetProfile();  // says how to get back; the game restarts after it
};

}  // namespace vantor::accounts
