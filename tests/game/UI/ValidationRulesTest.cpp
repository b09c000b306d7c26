#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/ValidationRules.h"

namespace vantor::ui {

using Rules = ValidationRules;

// The message shown when a rule refuses a text; empty for a valid one.
static std::string Complaint(bool (*rule)(const std::string&), const std::string& text) {
  const auto manager = SceneObject::Create("Windows")->Add<shell::WindowManager>();
  const bool isValid = rule(text);
  const auto window = manager->GetWindow(ui::InformationWindowContext::InformationDialogId);
  EXPECT_EQ(isValid, !window) << text;
  const std::string complaint = window ? As<ui::InformationWindowContext>(window->Context)->Text.Get() : "";
  manager->GetObject().DestroyNow();
  return complaint.substr(complaint.rfind('.') + 1);
}

TEST(ValidationRulesTest, AccountsTellWhatIsWrong) {
  const std::map<std::string, std::string> names{{"", "EmptyUsername"},           {"Kim_1", ""},
                                                 {"1 a", "InvalidUsername"},      {"Jürgen", "InvalidUsername"},
                                                 {"1abc", "NumberFirstUsername"}, {"abcd", "UsernameTooShort"}};
  for (const auto& [name, complaint] : names) EXPECT_EQ(Complaint(&Rules::IsValidUsername, name), complaint) << name;

  const std::map<std::string, std::string> passwords{
      {"", "EmptyPassword"}, {"     ", ""}, {"1234", "InvalidPassword"}, {"äöüß", "InvalidPassword"}, {"äöü🚒", ""}};
  for (const auto& [password, complaint] : passwords) EXPECT_EQ(Complaint(&Rules::IsValidPassword, password), complaint) << password;
}

TEST(ValidationRulesTest, EmailsHaveTheirForm) {
  for (const auto* email : {"kim@example.org", "Kim.O'Neil+fire@Mail.Example.COM", "a@b.de", "müller@example.org",
                            "\"any @ thing\"@example.org", "kim@[127.0.0.1]"})
    EXPECT_EQ(Complaint(&Rules::IsValidEmail, email), "") << email;
  for (const auto* email : {"", "kim", "kim@example", "kim..o@example.org", ".kim@example.org", "kim.@example.org", "kim@example.o",
                            "kim @example.org", "kim@-example.org", "kim@example.org "})
    EXPECT_EQ(Complaint(&Rules::IsValidEmail, email), "InvalidEmail") << email;
  std::string endless(1000000, 'a');
  endless += "@example.org";
  EXPECT_EQ(Complaint(&Rules::IsValidEmail, endless), "InvalidEmail");
}

TEST(ValidationRulesTest, SyndicatesHaveRulesOfTheirOwn) {
  EXPECT_TRUE(Rules::IsValidSyndicateName("12345"));
  EXPECT_FALSE(Rules::IsValidSyndicateName("abc"));
  EXPECT_TRUE(Rules::IsValidSyndicateSearch("abc"));
  EXPECT_FALSE(Rules::IsValidSyndicateSearch("a c"));
  EXPECT_TRUE(Rules::IsValidSyndicateDescription(""));
  EXPECT_FALSE(Rules::IsValidSyndicateDescription("Fire & rescue"));
}

TEST(ValidationRulesTest, ChatMessagesAreMadeValid) {
  EXPECT_FALSE(Rules::IsValidChatMessage("<b>Hi</b>"));
  EXPECT_EQ(Rules::GetValidChatMessage("<b>Hi</b>"), "‹b›Hi‹/b›");
  EXPECT_EQ(Rules::GetValidChatMessage(""), "...");
}

}  // namespace vantor::ui
