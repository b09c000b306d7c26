#pragma once
#include "game/Features/Chat/Data/ChatMessage.h"

namespace vantor::chat {

// Receives what happens on the chat's connection.
class IChatEventBroker {
 public:
  virtual void OnConnected() = 0;  // the channel is joined
  virtual void OnDisconnected() = 0;
  virtual void OnNewMessageReceived(const Ptr<ChatMessage>& message) = 0;  // including the player's own
  virtual void OnMessageProfanity() = 0;
  virtual void OnUserBanned(const std::string& nick) = 0;
  virtual void OnUserUnbanned(const std::string& nick) = 0;
  virtual void OnPing() = 0;

 protected:
  ~IChatEventBroker() = default;
};

}  // namespace vantor::chat
