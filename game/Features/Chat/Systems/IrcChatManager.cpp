#include "game/Features/Chat/Systems/IrcChatManager.h"

#include "game/Backend/IBackend.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Chat/Events/ChatEvents.h"
#include "game/Features/Syndicate/Data/SyndicateStatusData.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"

namespace vantor::chat {

using syndicate::SyndicateEvent;

void IrcChatManager::Init() {
  Listen(SyndicateEvent::PlayerStatusUpdated, &IrcChatManager::OnPlayerStatusUpdated);
  Listen(SyndicateEvent::MembershipEnded, &IrcChatManager::Disconnect);
  Listen(ChatEvents::IrcCredentialsLoaded, &IrcChatManager::OnIrcCredentialsLoaded);
  Listen(ChatErrorEvents::IrcCredentialsNotFound, &IrcChatManager::Disconnect);
  Listen(ChatUIEvents::SendNewTextMessage, &IrcChatManager::OnSendNewTextMessage);
  Listen(ChatUIEvents::SendRefreshCommand, &IrcChatManager::OnSendRefreshCommand);
}

void IrcChatManager::OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame) {
  Disconnect();
  EventManagerOperator::OnGameChanged(newGame, oldGame);
}

void IrcChatManager::OnPlayerStatusUpdated(const Ptr<syndicate::SyndicateStatusData>& status) {
  if (!IsChatActive() && status->HasChat) EventManager->QueueEvent(ChatEvents::RequestIrcCredentials);
}

void IrcChatManager::OnIrcCredentialsLoaded(const Ptr<ChatCredentialsData>& credentials) {
  credentials->PlayerId = GetBackend()->PlayerId;
  if (credentials->ShouldDisconnect())
    Disconnect();
  else if (!IsChatActive())
    connector.Connect(credentials);
}

// The command makes every member reload the syndicate. Without a chat, at least the player's own game does.
void IrcChatManager::OnSendRefreshCommand() {
  Logger(this).LogDebug("Refresh command");
  if (IsChatActive())
    connector.SendRefreshCommand();
  else
    EventManager->QueueEvent(syndicate::SyndicateUIEvent::ReloadMySyndicate);
}

void IrcChatManager::OnConnected() { EventManager->QueueEvent(ChatEvents::ChatStarted); }

void IrcChatManager::OnDisconnected() { EventManager->QueueEvent(ChatEvents::ChatStopped); }

void IrcChatManager::OnNewMessageReceived(const Ptr<ChatMessage>& message) {
  if (const auto text = As<ChatTextMessage>(message))
    EventManager->QueueEvent(ChatEvents::NewMessageReceived, text);
  else
    EventManager->QueueEvent(ChatEvents::RefreshCommand, As<ChatRefreshCommand>(message));
}

void IrcChatManager::OnMessageProfanity() { EventManager->FireImmediately(ChatEvents::MarkMessageProfanity); }

// Channel bans are only logged; the game server's chat status is what ends a player's chat.
void IrcChatManager::OnUserBanned(const std::string& nick) { Logger(this).LogInfo("User banned - {0}", nick); }

void IrcChatManager::OnUserUnbanned(const std::string& nick) { Logger(this).LogInfo("User unbanned - {0}", nick); }

void IrcChatManager::OnPing() { EventManager->QueueEvent(ChatEvents::Ping); }

}  // namespace vantor::chat
