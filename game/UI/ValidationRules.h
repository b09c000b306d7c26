#pragma once
#include <string>

namespace vantor::ui {

// Rules for the texts that the player types.
class ValidationRules {
 public:
  // Account rules; on failure, a window shows the player what is wrong.
  static bool IsValidUsername(const std::string& username);
  static bool IsValidPassword(const std::string& password);
  static bool IsValidEmail(const std::string& email);
  static bool IsValidPasswordCheck(const std::string& password, const std::string& passwordCheck);
  static bool IsTermsAndConditionsAccepted(bool accepted);
  static bool IsPrivacyAccepted(bool accepted);
  static bool IsNewsletterAccepted(bool accepted);

  static bool IsValidSyndicateName(const std::string& name);
  static bool IsValidSyndicateSearch(const std::string& name);
  static bool IsValidSyndicateDescription(const std::string& description);
  static bool IsValidChatMessage(const std::string& message);
  static std::string GetValidChatMessage(const std::string& message);  // returns the message in a valid form
};

}  // namespace vantor::ui
