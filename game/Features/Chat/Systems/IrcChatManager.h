#pragma once
#include "game/Features/Chat/Systems/IrcConnector.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::syndicate {
struct SyndicateStatusData;
}  // namespace vantor::syndicate

namespace vantor::chat {

// Connects the chat while the player is in a syndicate, and translates between its messages and the game's events.
class IrcChatManager : public shell::EventManagerOperator, private IChatEventBroker {
 public:
  bool IsChatActive() const { return connector.IsChatActive(); }

  void OnUpdate() override { connector.Poll(); }
  void OnQuit() override { connector.Disconnect(); }
  void OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame) override;
  FIELDS(IrcChatManager, BASE(shell::EventManagerOperator))

 protected:
  void Init() override;

 private:
  void OnPlayerStatusUpdated(const Ptr<syndicate::SyndicateStatusData>& status);
  void OnIrcCredentialsLoaded(const Ptr<ChatCredentialsData>& credentials);
  void OnSendNewTextMessage(const std::string& text) { connector.SendNewTextMessage(text); }
  void OnSendRefreshCommand();
  void Disconnect() { connector.Disconnect(); }

  void OnConnected() override;
  void OnDisconnected() override;
  void OnNewMessageReceived(const Ptr<ChatMessage>& message) override;
  void OnMessageProfanity() override;
  void OnUserBanned(const std::string& nick) override;
  void OnUserUnbanned(const std::string& nick) override;
  void OnPing() override;

  IrcConnector connector{*this};
};

}  // namespace vantor::chat
