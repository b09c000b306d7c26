#include "game/Features/Chat/Data/ChatCredentialsData.h"
#include "game/Features/Chat/Data/ChatMessage.h"

namespace vantor::chat {

static Ptr<ChatMessage> Parse(const std::string& text) { return ChatMessage::ParseMessage(text, "Kim", "7", 99); }

TEST(ChatMessageTest, TextsCarryTheTimeAtWhichTheyWereWritten) {
  struct Case {
    const char* Text;
    const char* Message;
    int64_t Timestamp;
  };
  for (const auto& [text, message, timestamp] :
       {Case{"{{T=42}}Hello", "Hello", 42}, Case{"{{T=42}}", "", 42}, Case{"Hello {{T=5}}", "Hello {{T=5}}", 99},
        Case{"{{t=5}}Hello", "{{t=5}}Hello", 99}, Case{"{{T=-5}}x", "{{T=-5}}x", 99}, Case{"{{T=5", "{{T=5", 99}}) {
    const auto parsed = As<ChatTextMessage>(Parse(text));
    ASSERT_TRUE(parsed) << text;
    EXPECT_EQ(parsed->Message, message);
    EXPECT_EQ(parsed->Timestamp, timestamp) << text;
    EXPECT_EQ(parsed->Nick, "Kim");
  }
  EXPECT_EQ(Parse("{{T=42}}Hello")->ToIrcMessageString(), "{{T=42}}Hello");
  EXPECT_FALSE(Parse(""));
}

// Whoever knows it can log in as him.
TEST(ChatMessageTest, AGuestsOwnNameIsNeverShown) {
  const std::string secret(31, 'x');
  for (const auto& [text, userName, nick] : {std::tuple("{{T=42}}Hello", "1", "Player.Default.Name55000000"),
                                             {"Hello", "1", "Player.Default.Name55000000"},
                                             {"Hello", "irc", "Player.Default.Name"}})
    EXPECT_EQ(As<ChatTextMessage>(ChatMessage::ParseMessage(text, secret, userName, 99))->Nick, nick);
}

TEST(ChatMessageTest, RefreshCommandsAreNotShown) {
  const auto command = As<ChatRefreshCommand>(Parse("{{R=42}}anything"));
  ASSERT_TRUE(command);
  EXPECT_EQ(command->ToIrcMessageString(), "{{R=42}}");
}

TEST(ChatMessageTest, UnreadableTimesFail) {
  for (const auto* text : {"{{T=}}x", "{{T=9223372036854775808}}x"}) EXPECT_THROW(Parse(text), ArgumentError) << text;
}

TEST(ChatCredentialsTest, TheirTextForTheLogHidesThePassword) {
  ChatCredentialsData credentials;
  credentials.Password = "open-sesame";
  EXPECT_EQ(credentials.ToText().find("sesame"), std::string::npos);
}

}  // namespace vantor::chat
