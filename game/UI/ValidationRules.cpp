/*
 * Checks what the player types or ticks in forms, in two styles. The account rules build a list of
 * faults, and Accept logs the first one present, shows it in a dialog and returns false. The
 * syndicate and chat rules return their result silently, so their callers must tell the player.
 * GetValidChatMessage repairs a text instead of refusing it, and its result passes
 * IsValidChatMessage.
 */
#include "game/UI/ValidationRules.h"

#include <regex>

#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TextLength.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::ui {

using core::GetTextLength;
using Texts = options::GameOptionsConstants;

constexpr int smallestLength = 5;
constexpr size_t longestEmail = 254;

namespace {

// One way in which an input can be wrong. IsThere is worked out when the list is built, so every
// condition of a rule is evaluated, even those after the first fault.
struct Fault {
  bool IsThere;
  const char* Log;
  const char* Text;
};

// Shows the first fault to the player.
bool Accept(std::initializer_list<Fault> faults) {
  // The order of the list decides which message appears: an empty username also counts as too
  // short, but is reported as empty.
  const auto fault = std::ranges::find_if(faults, &Fault::IsThere);
  if (fault == faults.end()) return true;
  Logger<ValidationRules>().LogInfo(fault->Log);
  WindowUtils::ShowInformationDialog(Texts::errorWindowTitle, fault->Text);
  return false;
}

bool IsDigit(char c) { return c >= '0' && c <= '9'; }
// Plain ASCII ranges keep the result independent of the locale. The bytes of a letter such as "ö"
// in UTF-8 lie outside them, so it is refused.
bool IsWordCharacter(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || IsDigit(c) || c == '_'; }
// True for an empty text, so callers must test for that themselves.
bool IsWord(const std::string& text) { return std::ranges::all_of(text, IsWordCharacter); }

bool HasEmailForm(const std::string& email) {
  static const std::regex form(R"re((?:".*[^\\]"|[0-9a-z](?:(?:\.(?!\.)|[-!#$%&'*+/=?^`{}|~\w\x80-\xff])*[0-9a-z])?)@)re"
                               R"re((?:\[(?:\d{1,3}\.){3}\d{1,3}\]|(?:[0-9a-z][-\w\x80-\xff]*\.)+[0-9a-z][-0-9a-z]{0,22}[0-9a-z]))re",
                               std::regex::icase);
  // The length is tested first, so an overlong text never reaches the costly match.
  return email.size() <= longestEmail && std::regex_match(email, form);
}

}  // namespace

bool ValidationRules::IsValidUsername(const std::string& username) {
  // Reading username[0] is allowed even when the name is empty: a std::string then yields the
  // terminating zero, which is no digit.
  return Accept({{username.empty(), "Username is null or empty", Texts::errorWindowEmptyUsername},
                 {!IsWord(username), "Username has invalid characters", Texts::errorWindowInvalidUsername},
                 {IsDigit(username[0]), "Username can't start with a number", Texts::errorWindowNumberFirstUsername},
                 {GetTextLength(username) < smallestLength, "Username is too short", Texts::errorWindowUsernameTooShort}});
}

bool ValidationRules::IsValidPassword(const std::string& password) {
  return Accept({{password.empty(), "Password is null or empty", Texts::errorWindowEmptyPassword},
                 {GetTextLength(password) < smallestLength, "Password is too short", Texts::errorWindowInvalidPassword}});
}

bool ValidationRules::IsValidEmail(const std::string& email) {
  return Accept({{!HasEmailForm(email), "Email has invalid characters", Texts::errorWindowInvalidEmail}});
}

bool ValidationRules::IsValidPasswordCheck(const std::string& password, const std::string& passwordCheck) {
  return Accept({{password != passwordCheck, "Password check is not equal to password", Texts::errorWindowPasswordConfirmationNoMatch}});
}

bool ValidationRules::IsTermsAndConditionsAccepted(bool accepted) {
  return Accept({{!accepted, "Terms and Conditions not accepted", Texts::errorWindowTermsAndConditionsNotAccpeted}});
}

bool ValidationRules::IsPrivacyAccepted(bool accepted) {
  return Accept({{!accepted, "Privacy not accepted", Texts::errorWindowPrivacyNotAccpeted}});
}

bool ValidationRules::IsNewsletterAccepted(bool accepted) {
  return Accept({{!accepted, "Newsletter not accepted", Texts::errorWindowNewsletterNotAccepted}});
}

// The minimum length also rules out the empty name, which IsWord would accept.
bool ValidationRules::IsValidSyndicateName(const std::string& name) { return GetTextLength(name) >= smallestLength && IsWord(name); }

bool ValidationRules::IsValidSyndicateSearch(const std::string& name) { return !name.empty() && IsWord(name); }

// An empty description is valid, unlike an empty chat message.
bool ValidationRules::IsValidSyndicateDescription(const std::string& description) {
  return description.find_first_of("\"&<>'") == std::string::npos;
}

bool ValidationRules::IsValidChatMessage(const std::string& message) {
  return !message.empty() && message.find_first_of("<>") == std::string::npos;
}

std::string ValidationRules::GetValidChatMessage(const std::string& message) {
  if (message.empty()) return "...";
  std::string valid;
  // Going byte by byte does not break longer letters, as no byte of a multi-byte UTF-8 letter
  // equals '<' or '>'. "a<b>" becomes "a‹b›".
  for (const char c : message) {
    if (c == '<')
      valid += "‹";
    else if (c == '>')
      valid += "›";
    else
      valid += c;
  }
  return valid;
}

}  // namespace vantor::ui
