#pragma once

namespace vantor::options {

// The keys of the texts that tell the player what went wrong with an account.
struct GameOptionsConstants {
  static constexpr const char* errorWindowTitle = "Options.ErrorWindow.Title";
  static constexpr const char* errorWindowEmptyUsername = "Options.ErrorWindow.EmptyUsername";
  static constexpr const char* errorWindowInvalidUsername = "Options.ErrorWindow.InvalidUsername";
  static constexpr const char* errorWindowInactiveUser = "Options.ErrorWindow.InactiveUsername";
  static constexpr const char* errorWindowInactiveUserOrInvalidPassword = "Options.ErrorWindow.InactiveUsernameOrInvalidPassword";
  static constexpr const char* errorWindowNumberFirstUsername = "Options.ErrorWindow.NumberFirstUsername";
  static constexpr const char* errorWindowUsernameTooShort = "Options.ErrorWindow.UsernameTooShort";
  static constexpr const char* errorWindowInvalidEmail = "Options.ErrorWindow.InvalidEmail";
  static constexpr const char* errorWindowEmptyPassword = "Options.ErrorWindow.EmptyPassword";
  static constexpr const char* errorWindowInvalidPassword = "Options.ErrorWindow.InvalidPassword";
  static constexpr const char* errorWindowTermsAndConditionsNotAccpeted = "Options.ErrorWindow.TermsAndConditionsNotAccpeted";
  static constexpr const char* errorWindowPrivacyNotAccpeted = "Options.ErrorWindow.PrivacyNotAccpeted";
  static constexpr const char* errorWindowNewsletterNotAccepted = "Options.ErrorWindow.NewsletterNotAccepted";
  static constexpr const char* errorWindowInvalidUsernameOrPassword = "Options.ErrorWindow.InvalidUsernameOrPassword";
  static constexpr const char* errorWindowUnknownPlayer = "Options.ErrorWindow.UnknownPlayer";
  static constexpr const char* errorWindowExistingScreenName = "Options.ErrorWindow.ExistingScreenName";
  static constexpr const char* errorWindowRestart = "Options.ErrorWindow.Restart";
  static constexpr const char* errorOverwriteExistingAccount = "Error.OverwriteExistingAccount";
  static constexpr const char* errorWindowPasswordConfirmationNoMatch = "Options.ErrorWindow.PasswordConfirmationNoMatch";
  static constexpr const char* errorWindowEmailAlreadyExists = "Options.ErrorWindow.EmailAlreadyExists";
  static constexpr const char* errorWindowEmailBadFormat = "VALIDATION_ERROR_E_MAIL_BAD_FORMAT";
};

}  // namespace vantor::options
