#pragma once
#include "engine/Net/IrcConnection.h"
#include "game/Features/Chat/Data/ChatCredentialsData.h"
#include "game/Features/Chat/Systems/IChatEventBroker.h"

namespace vantor::chat {

// Keeps the player in the syndicate's IRC channel. Never blocks.
class IrcConnector {
 public:
  static constexpr double PingTime = 75;       // seconds
  static constexpr double ReconnectDelay = 2;  // seconds after a lost connection

  static inline bool VerboseLogging = false;  // a developer's switch, which outlives a restart

  explicit IrcConnector(IChatEventBroker& eventBroker);

  void Connect(const Ptr<ChatCredentialsData>& data);
  void Disconnect();
  void Poll();  // every frame, also in a pause: the server drops a client that ignores its pings
  bool IsChatActive() const { return joined && irc.IsConnected() && irc.IsJoined(credentials->Channel); }

  void SendNewTextMessage(const std::string& text);
  void SendRefreshCommand();

 private:
  void LogIn();
  void Send(const Ptr<ChatMessage>& message);
  void OnJoined(const engine::IrcEvent& event);
  void OnDisconnected();
  void OnChannelMessage(const engine::IrcEvent& event);
  void OnReply(const engine::IrcEvent& event);
  void OnModeChanged(const engine::IrcEvent& event);

  IChatEventBroker& eventBroker;
  engine::IrcConnection irc;
  Ptr<ChatCredentialsData> credentials;  // null while no chat is wanted
  bool joined = false;
  std::optional<double> reconnectAt;  // this and the next are in real time
  double nextPingAt = 0;
};

}  // namespace vantor::chat
