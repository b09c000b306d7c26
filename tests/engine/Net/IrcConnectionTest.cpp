/*
 * Runs an IrcConnection against a server that is polled in the same loop as the clients, and
 * checks both the lines the server receives and the events the handlers log. A Member turns events
 * into strings, so a test can compare a whole conversation at once. Connect logs in, waits for the
 * channel and empties the log, so a test starts with a joined member and no old events. The
 * conversation moves on only while something polls, mostly through PollUntil.
 */
#include <thread>

#include "engine/Net/IrcConnection.h"
#include "tests/Support/IrcServer.h"

namespace vantor::test {
namespace {

using engine::IrcConnection;
using engine::IrcEvent;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

// Records what a connection reports.
struct Member {
  // The handlers capture this, so a Member has to stay where it was built: a moved one would still
  // write to the old Log.
  Member() {
    const std::pair<const char*, IrcConnection::Handler IrcConnection::*> handlers[] = {
        {"joined", &IrcConnection::Joined},       {"parted", &IrcConnection::Parted},
        {"said", &IrcConnection::ChannelMessage}, {"whispered", &IrcConnection::PrivateMessage},
        {"renamed", &IrcConnection::NickChanged}, {"mode", &IrcConnection::ModeChanged},
        {"failed", &IrcConnection::Failed},       {"disconnected", &IrcConnection::Disconnected}};
    for (const auto& [name, handler] : handlers) {
      Irc.*handler = [this, name = std::string(name)](const IrcEvent& event) {
        // Empty fields keep their bars. "failed||||Closing Link" is a failure with no nick, user
        // name or target.
        Log.push_back(name + "|" + event.Nick + "|" + event.UserName + "|" + event.Target + "|" + event.Text);
      };
    }
    Irc.SendDelay = 0;
  }

  std::vector<std::string> Log;
  IrcConnection Irc;
};

class IrcConnectionTest : public testing::Test {
 protected:
  void Connect(Member& member, const std::string& nick, const std::string& userName) {
    member.Irc.Connect(
        {.Server = "localhost", .Port = server.Port(), .Password = "secret", .Nick = nick, .UserName = userName, .RealName = nick});
    // The handler is in place before the first Poll. It stays set after Connect returns, so a
    // later connection of the same member joins the channel as well.
    member.Irc.Connected = [&](const IrcEvent&) { member.Irc.Join("#Club"); };
    // Asks for "#club" after joining "#Club": channel names match whatever their case.
    PollUntil([&] { return member.Irc.IsJoined("#club"); });
    member.Log.clear();
  }

  template <class Condition>
  void PollUntil(Condition condition) {
    // The condition is tested first, so one that already holds polls nothing.
    while (!condition()) {
      server.Poll();
      anna.Irc.Poll();
      bob.Irc.Poll();
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
  }

  // Declared before the members, so it outlives their connections when the fixture is torn down.
  IrcServer server;
  Member anna, bob;
};

TEST_F(IrcConnectionTest, MembersOfAChannelHearEachOther) {
  Connect(anna, "Anna", "12");
  EXPECT_THAT(server.Received, ElementsAre("PASS secret", "NICK Anna", "USER 12 0 * :Anna", "JOIN #Club"));
  Connect(bob, "Bob", "34");

  // The line break must not start a second command: "\r\n" arrives as two spaces and QUIT stays
  // part of the text. "%s" arrives unchanged, so the text is not used as a format.
  bob.Irc.Say("#Club", "Grüße: %s\r\nQUIT :x");
  bob.Irc.Say("Anna", "psst");
  bob.Irc.Part("#Club");
  PollUntil([&] { return !bob.Irc.IsJoined("#Club"); });
  PollUntil([&] { return anna.Log.size() == 4; });

  EXPECT_THAT(anna.Log, ElementsAre("joined|Bob|34|#Club|", "said|Bob|34|#Club|Grüße: %s  QUIT :x", "whispered|Bob|34|Anna|psst",
                                    "parted|Bob|34|#Club|"));
}

TEST_F(IrcConnectionTest, ReadsWhatTheServerSays) {
  Connect(anna, "Anna", "12");
  IrcEvent refusal;
  anna.Irc.Replied = [&](const IrcEvent& event) { refusal = event; };

  // The first three lines lack a command or its parameters and must pass without an event.
  server.Send("");
  server.Send(":");
  server.Send("PRIVMSG");
  server.Send(":Bob!34@host PRIVMSG #Club :\x01");
  // Only the first colon marks the start of the text, so ":::" is logged as "::".
  server.Send(":Bob!34@host PRIVMSG #Club :::");
  server.Send(":Bob!34@host PRIVMSG Anna :\x01VERSION\x01");
  // A sender without "!" gives a nick and an empty user name, and the remaining parameters are
  // joined into the text.
  server.Send(":server MODE #Club +b Bob!*@*");
  server.Send(":Anna!12@host NICK Anne");
  // Names Anne, so it ends the membership only if the connection has followed its own change of
  // nick. The event carries the one who was kicked, not the server.
  server.Send(":server KICK #Club Anne :Bye");
  server.Send(":server 404 Anne #Club :Bad words");
  // The answer to this last line proves that the lines before it have been read.
  server.Send("PING :12345");
  PollUntil([&] { return testing::Value(server.Received, Contains("PONG :12345")); });

  EXPECT_THAT(anna.Log,
              ElementsAre("said|Bob|34|#Club|::", "mode|server||#Club|+b Bob!*@*", "renamed|Anna|12|Anne|", "parted|Anne||#Club|Bye"));
  EXPECT_EQ(refusal.Code, 404);
  EXPECT_EQ(refusal.Text, "#Club :Bad words");
  EXPECT_FALSE(anna.Irc.IsJoined("#Club"));
  EXPECT_THAT(server.Received, testing::Not(Contains(testing::HasSubstr("VERSION"))));
}

TEST_F(IrcConnectionTest, AnswersAFloodOfPingsOnce) {
  Connect(anna, "Anna", "12");
  server.Received.clear();
  // From here on a line waits after the one before it, so the pings arrive while the queue is held
  // up after "last".
  anna.Irc.SendDelay = 1000;
  anna.Irc.Say("#Club", "last");
  PollUntil([&] { return !server.Received.empty(); });
  for (int i = 0; i < 100; ++i) server.Send("PING :" + std::to_string(i));
  // Once this message is logged, the hundred pings before it have been read too. They leave one
  // answer in the queue, the newest, and QUIT goes out behind it.
  server.Send(":Bob!34@host PRIVMSG #Club :x");
  PollUntil([&] { return !anna.Log.empty(); });
  anna.Irc.Quit();
  PollUntil([&] { return server.Received.back().starts_with("QUIT"); });
  EXPECT_THAT(server.Received, ElementsAre("PRIVMSG #Club :last", "PONG :99", "QUIT :"));
}

TEST_F(IrcConnectionTest, CutsLongLinesBetweenCharacters) {
  Connect(anna, "Anna", "12");
  std::string text = "xy";
  for (int i = 0; i < 400; ++i) text += "ü";
  server.Received.clear();
  for (int i = 0; i < 5; ++i) anna.Irc.Say("#Club", text);
  anna.Irc.Quit("bye");
  PollUntil([&] { return server.Received.size() == 6; });

  // A line may have 512 bytes with its line break, which leaves 510. "PRIVMSG #Club :xy" takes 17
  // and each "ü" two, so 246 of them fit: 17 + 492 = 509. One more byte would split a character.
  EXPECT_EQ(server.Received[4].size(), 509u);
  EXPECT_TRUE(server.Received[4].ends_with("ü"));
  EXPECT_EQ(server.Received[5], "QUIT :bye");
}

TEST_F(IrcConnectionTest, ConnectsAgainFromAHandlerAfterTheLineBroke) {
  Connect(anna, "Anna", "12");
  anna.Irc.Disconnected = [&](const IrcEvent&) {
    // The old state must be gone before the handler runs, or connecting again from inside it would
    // mix the two.
    EXPECT_FALSE(anna.Irc.IsConnected());
    EXPECT_FALSE(anna.Irc.IsJoined("#Club"));
    anna.Irc.Connect({.Server = "127.0.0.1", .Port = server.Port(), .Nick = "Anna2", .UserName = "12", .RealName = "Anna"});
  };
  server.Send("ERROR :Closing Link");
  server.Disconnect();
  anna.Irc.Say("#Club", "into the void");
  // IsJoined is still true from the first connection when the wait begins, so the new nick has to
  // be seen as well.
  PollUntil([&] { return anna.Irc.IsJoined("#Club") && testing::Value(server.Received, Contains("NICK Anna2")); });
  EXPECT_EQ(anna.Log.front(), "failed||||Closing Link");
}

TEST_F(IrcConnectionTest, SaysWhyNobodyAnswers) {
  // The socket is gone at the end of this statement and only its port number remains.
  const std::uint16_t nobody = LoopbackSocket().Port;
  for (const char* host : {"127.0.0.1", "no such host"}) {
    anna.Log.clear();
    anna.Irc.Connect({.Server = host, .Port = nobody, .Nick = "Anna"});
    // Even a host name that cannot be resolved counts as connected at first; the failure arrives
    // through Poll.
    EXPECT_TRUE(anna.Irc.IsConnected());
    PollUntil([&] { return anna.Log.size() == 2; });
    EXPECT_THAT(anna.Log[0], testing::StartsWith("failed||||"));
    EXPECT_EQ(anna.Log[1], "disconnected||||");
    EXPECT_FALSE(anna.Irc.IsConnected());
  }
}

TEST_F(IrcConnectionTest, EventsBeyondTheLimitWait) {
  Connect(anna, "Anna", "12");
  for (const char* text : {"1", "2", "3"}) server.Send(std::string(":Bob!34@host PRIVMSG #Club :") + text);
  server.Send("PING :1");
  // PollUntil would call Poll without a limit and deliver the events. Poll(0) still reads and
  // answers the ping, but holds them back.
  while (!testing::Value(server.Received, Contains("PONG :1"))) {
    anna.Irc.Poll(0);
    server.Poll();
  }
  EXPECT_THAT(anna.Log, IsEmpty());
  anna.Irc.Poll(1);
  anna.Irc.Poll(1);
  EXPECT_THAT(anna.Log, ElementsAre("said|Bob|34|#Club|1", "said|Bob|34|#Club|2"));
  // Quitting drops the waiting "3": the log ends with two messages and the disconnect.
  anna.Irc.Quit();
  anna.Irc.Poll();
  EXPECT_EQ(anna.Log.back(), "disconnected||||");
  EXPECT_EQ(anna.Log.size(), 3u);
}

}  // namespace
}  // namespace vantor::test
