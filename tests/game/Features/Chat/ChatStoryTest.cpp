#include <gmock/gmock.h>

#include <thread>

#include "engine/Net/IrcConnection.h"
#include "engine/Widgets/ScrollView.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/Announcements.h"
#include "game/UI/WindowModels.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/IrcServer.h"
#include "tests/Support/RealIrcServer.h"
#include "tests/game/Features/Syndicate/SyndicateFixture.h"

namespace vantor::test {

using testing::ElementsAre;
using testing::EndsWith;

// Without a game server there is no chat, so these stories always play on one.
struct ChatStory : SyndicateFixture {
  void SetUp() override {
    if (!GameServer::Current) ownServer.emplace();
    SyndicateFixture::SetUp();
  }
  void Until(const std::function<bool()>& condition, Caller caller = Caller::current()) {
    const auto pollAndCheck = [&] {
      std::this_thread::sleep_for(std::chrono::milliseconds(5));  // the network takes real time
      poll();
      return condition();
    };
    GameDriver::Until(pollAndCheck, 1500, caller);
  }
  void JoinChat(uint16_t port) {
    GameServer::Current->ChatPort = port;
    JoinNightShift();
    Until(IsConnected);
  }
  static bool IsConnected() { return Chat("WaitingForRegistration") == Value(false); }
  static void Write(std::string_view text) {
    Ui::Type("Writing/Input", text);
    Press("Writing/Send");
  }

  std::optional<GameServer> ownServer;
  std::function<void()> poll;
};

TEST_F(ChatStory, TwoMembersTalkOnARealServerUntilOneLeaves) {
  const RealIrcServer server(GameServer::ChatPassword);
  engine::IrcConnection anna;
  std::vector<std::string> heard;
  std::string playerNick;
  bool isPlayerGone = false;
  anna.Connected = [&](const auto&) { anna.Join(GameServer::ChatChannel); };
  anna.ChannelMessage = [&](const engine::IrcEvent& event) {
    heard.push_back(event.Text);
    playerNick = event.Nick;
  };
  anna.Replied = [&](const engine::IrcEvent& event) { isPlayerGone = event.Code == 401; };  // no such nick
  poll = [&] { anna.Poll(); };
  JoinChat(server.Port);
  ToggleChat();
  ToggleChat();
  anna.Connect({"127.0.0.1", server.Port, GameServer::ChatPassword, "Anna", "102", "Anna"});
  Until([&] { return anna.IsJoined(GameServer::ChatChannel); });

  PassTime(5);
  anna.Say(GameServer::ChatChannel, "{{T=42}}Hello");
  anna.Say(GameServer::ChatChannel, "{{T=99999999999}}{0} <b>from the future</b> \xff");
  Until([] { return Chat("UnreadMessagesCount") == Value(1); });
  ToggleChat();
  EXPECT_EQ(Chat("UnreadMessagesCount"), Value(0));
  Write("a<b>c");
  Until([&] { return !heard.empty(); });
  EXPECT_THAT(heard, ElementsAre(EndsWith("}}a‹b›c")));
  EXPECT_THAT(GetTexts("Message/Text"), ElementsAre("Hello", testing::StartsWith("{0} <b>from"), "a‹b›c"));

  ToggleChat();
  PassTime(5);
  anna.Say(GameServer::ChatChannel, "Still there?");
  Until([] { return Chat("UnreadMessagesCount") == Value(1); });

  Send(syndicate::SyndicateUIEvent::Leave);
  Until([] { return !IsConnected(); });
  Until([] { return !Ui::IsShown("HUD_HQ/Chat"); });  // what was said is gone, too
  Until([&] {
    if (Time::FrameCount() % 30 == 0) anna.Say(playerNick, "Hello?");
    return isPlayerGone;
  });
}

TEST_F(ChatStory, ItSurvivesBadLinesAndComesBackByItself) {
  IrcServer server;
  poll = [&] { server.Poll(); };
  JoinChat(server.Port());
  ToggleChat();
  Write("Hello");
  Write("Darn");
  const auto unreadable = ExpectLogged("Exception while listening to IRC");
  server.Send(":Anna!~102@host PRIVMSG #syndicate :{{T=}}x");
  server.Send(":server 404 Chief #syndicate :Bad words are not allowed");
  Until([] { return GetTexts("Message/Text").back() != "Darn"; });
  EXPECT_THAT(GetTexts("Message/Text"), ElementsAre("Hello", testing::HasSubstr("was not sent")));

  State().Syndicate.Syndicate.Title = "Day Shift";
  server.Send(":Mara_Lindholm!~101@host PRIVMSG #syndicate :We have a new name. Do you like it better than the old one?");
  server.Send(":Anna!~102@host PRIVMSG #syndicate :{{R=42}}");
  Until([] { return GameDriver::Read("Player.SyndicateName") == Value("Day Shift"); });

  EXPECT_THAT(GetTexts("Message/Nick").back(), testing::StartsWith("Mara Lindholm · "));
  GameDriver::Picture("syndicate-chat");
  server.Send(":Mara_Lindholm!~102@host PRIVMSG #syndicate :I am Mara, too!");
  Until([] { return GetTexts("Message/Text").back() == "I am Mara, too!"; });
  EXPECT_THAT(GetTexts("Message/Nick").back(), testing::StartsWith("Mara_Lindholm · "));

  const auto lost = ExpectLogged("IRC Connection Error!");
  server.Disconnect();
  Until([] { return !IsConnected(); });
  EXPECT_TRUE(Ui::IsShown("NoChat"));
  Until(IsConnected);
}

// Whoever knows a guest's name can log in as them.
TEST_F(ChatStory, AGuestsNameStaysSecret) {
  IrcServer server;
  poll = [&] { server.Poll(); };
  const std::string name(50, 'x');
  State().PlayerStatus.Name = name;
  GameDriver::Restart();
  GameDriver::ReachHq();
  JoinChat(server.Port());
  EXPECT_THAT(server.Received, testing::Contains(testing::StartsWith("NICK Guest")));
  EXPECT_THAT(server.Received, testing::Not(testing::Contains(testing::HasSubstr(name))));
  ToggleChat();
  Write("Hello");
  Until([] { return !GetTexts("Message/Nick").empty(); });
  EXPECT_THAT(GetTexts("Message/Nick").back(), testing::StartsWith("Guest"));
}

TEST_F(ChatStory, OnlyTheLatestLinesAreKept) {
  IrcServer server;
  poll = [&] { server.Poll(); };
  JoinChat(server.Port());
  ToggleChat();
  for (int i = 1; i <= 400; ++i) server.Send(":Anna!~102@host PRIVMSG #syndicate :Line " + std::to_string(i));
  Until([] { return !GetTexts("Message/Text").empty() && GetTexts("Message/Text").back() == "Line 400"; });
  EXPECT_THAT(GetTexts("Message/Text"), testing::AllOf(testing::SizeIs(300), testing::Contains("Line 101")));
}

TEST_F(ChatStory, HeReadsAndWritesInPeace) {
  IrcServer server;
  poll = [&] { server.Poll(); };
  JoinChat(server.Port());
  ToggleChat();
  const auto hear = [&](const std::string& line) {
    server.Send(":Anna!~102@host PRIVMSG #syndicate :" + line);
    Until([&] { return std::ranges::count(GetTexts("Message/Text"), line) > 0; });
    GameDriver::Settle();
  };
  const auto list = Ui::Find("ChatPanel/Lines");
  const auto view = list->GetObject().GetBelow<ScrollView>();
  for (int i = 1; i <= 20; ++i) hear("Line " + std::to_string(i));
  EXPECT_EQ(view->GetNormalizedPosition().y, 0) << "the newest line is in view";
  ui::WindowModels::Open("Leaderboards");
  GameDriver::Settle();
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_EQ(view->GetNormalizedPosition().y, 0) << "also once he has looked at something else";

  Ui::Drag(list->GetScreenCentre(), list->GetScreenCentre() + glm::vec2(0, 200));
  GameDriver::Step(90);
  const auto offset = view->GetOffset();
  hear("Line 21");
  Send(syndicate::SyndicateUIEvent::ReloadMySyndicate);  // makes the log's entries anew
  GameDriver::Settle();
  EXPECT_EQ(view->GetOffset(), offset) << "what he reads stays in place";

  Send(tutorial::OneTimeHintEvents::FirstEngineer);
  GameDriver::Step(90);
  EXPECT_TRUE(Ui::IsShown("ChatPanel")) << "the chief waits";
  Write("Hello");
  GameDriver::Settle();
  EXPECT_EQ(view->GetNormalizedPosition().y, 0) << "he sees what he has written";
  ToggleChat();
  Until([] { return Ui::IsShown("HUD_Supervisor/Big"); });
}

TEST_F(ChatStory, AChatThatWasLeftOpenSilencesNobodyDuringAnOperation) {
  JoinNightShift();
  ToggleChat();
  EXPECT_FALSE(Announcements::IsFree("HUD_HQ"));
  GameDriver::StartOperation("001_E");
  EXPECT_TRUE(Announcements::IsFree("HUD_Operation"));
}

TEST_F(ChatStory, ChangesThatFollowEachOtherQuicklyAreAllSeenWithinSeconds) {
  IrcServer server;
  poll = [&] { server.Poll(); };
  JoinChat(server.Port());
  const auto delayed = ExpectLogged("does spam refresh commands");
  for (const auto* title : {"Day Shift", "Late Shift"}) {
    State().Syndicate.Syndicate.Title = title;
    server.Send(":Anna!~102@host PRIVMSG #syndicate :{{R=42}}");
    int frames = 0;
    Until([&] { return ++frames > 300 || GameDriver::Read("Player.SyndicateName") == Value(title); });
    EXPECT_LE(frames, 300) << title;
  }
}

TEST_F(ChatStory, ATakenNickOrAMissingServerLeavesTheLogWorkingUntilTheNextRefresh) {
  {
    const auto unreachable = ExpectLogged("Couldn't connect!");
    GameServer::Current->ChatPort = IrcServer().Port();  // nobody listens there any more
    JoinNightShift();
    ToggleChat();
    EXPECT_TRUE(Ui::IsShown("NoChat"));
    EXPECT_TRUE(Ui::IsShown("Request/Lend"));
  }

  IrcServer server;
  poll = [&] { server.Poll(); };
  GameServer::Current->ChatPort = server.Port();
  Wait(1);
  Until(IsConnected);

  const auto taken = ExpectLogged("Chat nickname already in use");
  server.Send(":server 433 * Chief :Nickname is already in use");
  Until([] { return !IsConnected(); });
  Wait(1);
  Until(IsConnected);
}

}  // namespace vantor::test
