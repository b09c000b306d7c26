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
#include "engine/Net/IrcLine.h"

namespace vantor::engine {

struct IrcLogin {
  std::string Server;
  uint16_t Port = 6667;
  std::string Password;  // may be empty
  std::string Nick;
  std::string UserName;
  std::string RealName;
};

// A non-blocking connection to an IRC server. All progress and all handlers happen inside Poll. Handlers may call any method, including
// Connect to retry, but must not destroy the connection.
class IrcConnection {
 public:
  using Handler = std::function<void(const IrcEvent& event)>;

  Handler Connected;  // registered under the nick in Target; channels can now be joined
  Handler Joined;     // also for other users
  Handler Parted;     // also for other users, and for kicks
  Handler ChannelMessage;
  Handler PrivateMessage;
  Handler NickChanged;
  Handler ModeChanged;  // Text holds the mode and its target: "+b nick!*@*"
  Handler Replied;      // every numeric reply, including errors
  Handler Failed;       // Text says what went wrong; Disconnected follows
  Handler Disconnected;

  double SendDelay = 0.2;  // seconds between lines, to stay below flood limits

  IrcConnection();
  ~IrcConnection();

  void Connect(const IrcLogin& login);
  // In everything sent, line breaks become spaces and lines are truncated to IRC's limit.
  void Join(const std::string& channel);
  void Part(const std::string& channel);
  void Say(const std::string& channelOrNick, const std::string& text);
  // Flushes the send queue and disconnects. Undelivered events are dropped.
  void Quit(const std::string& reason = "");

  // Call it once per frame, or the server's pings go unanswered. Events beyond the limit wait for the next call.
  void Poll(size_t eventLimit = std::numeric_limits<size_t>::max());

  // True from Connect on, including while still connecting.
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
  void Disconnect();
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
