#pragma once
#include <cstdint>
#include <deque>
#include <functional>
#include <limits>
#include <memory>
#include <set>
#include <string>
#include <utility>

#include "engine/Net/IgnoreCase.h"

namespace vantor::engine {

struct IrcLogin {
  std::string Server;
  std::uint16_t Port = 6667;
  std::string Password;  // may be empty
  std::string Nick;
  std::string UserName;
  std::string RealName;
};

struct IrcEvent {
  std::string Nick;      // who did it; a server's name for its replies
  std::string UserName;  // that came with the nick
  std::string Target;    // the channel or nick it is about; the new nick of a change
  std::string Text;
  int Code = 0;  // of a server's reply
};

// A line to an IRC server. Nothing waits: the line moves on, and every handler runs, inside Poll.
// Handlers may call everything here, also Connect for another try; they must not destroy the connection.
class IrcConnection {
 public:
  using Handler = std::function<void(const IrcEvent& event)>;

  Handler Connected;  // the server let us in and knows us as Target: the time to join channels
  Handler Joined;     // others as well
  Handler Parted;     // others as well, and whoever was thrown out
  Handler ChannelMessage;
  Handler PrivateMessage;
  Handler NickChanged;
  Handler ModeChanged;  // Text holds the mode and whom it is for: "+b nick!*@*"
  Handler Replied;      // every numeric reply of the server, refusals among them
  Handler Failed;       // Text says what went wrong; Disconnected follows
  Handler Disconnected;

  double SendDelay = 0.2;  // seconds between two lines, so that no server takes us for a flood

  IrcConnection();
  ~IrcConnection();

  void Connect(const IrcLogin& login);
  // In all that is sent, line breaks become blanks, and lines end where IRC would cut them.
  void Join(const std::string& channel);
  void Part(const std::string& channel);
  void Say(const std::string& channelOrNick, const std::string& text);
  // Sends what still waits and hangs up. Events that nobody has seen yet are dropped.
  void Quit(const std::string& reason = "");

  // Call it once a frame, or the server's pings stay without an answer. Events beyond the limit wait for the next call.
  void Poll(std::size_t eventLimit = std::numeric_limits<std::size_t>::max());

  // True from Connect on, also while the server is still being reached.
  bool IsConnected() const { return line != nullptr; }
  bool IsJoined(const std::string& channel) const { return channels.contains(channel); }

 private:
  using Kind = Handler IrcConnection::*;

  void Send(std::string text);
  bool SendNext();
  void Open();
  void Receive();
  void Read(std::string_view text);
  void Fail(const std::string& reason);
  void HangUp();
  void Handle(Kind kind, const IrcEvent& event);

  std::unique_ptr<void, void (*)(void*)> multi;
  std::unique_ptr<void, void (*)(void*)> line;
  bool isOpen = false;
  std::string incoming;
  std::deque<std::string> outgoing;
  double nextSend = 0;
  std::deque<std::pair<Kind, IrcEvent>> events;
  std::string nick;
  std::set<std::string, IgnoreCase> channels;
};

}  // namespace vantor::engine
