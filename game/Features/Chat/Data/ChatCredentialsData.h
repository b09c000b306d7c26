#pragma once
#include "game/Core/Vectors.h"

namespace vantor::chat {

// The player's standing in the channel.
ENUM(ChatStatus, Voice, Registered, Mute, Ban)

struct ChatStatusManager {
  static ChatStatus FromString(const std::string& text);  // an unknown text counts as a ban
};

// Everything that is needed to join the syndicate's channel.
struct ChatCredentialsData : Object {
  std::string Server;
  int Port = 0;
  std::string UserName;
  int PlayerId = 0;
  std::string Password;  // never logged nor shown
  std::string Channel;
  ChatStatus Status = ChatStatus::Ban;

  bool Registering() const { return Status == ChatStatus::Registered; }
  bool CanConnect() const { return Status == ChatStatus::Voice || Status == ChatStatus::Mute; }
  bool ShouldDisconnect() const { return Registering() || Status == ChatStatus::Ban; }
  std::string ToText() const override;  // for the log; a guest's name is a secret, too
};

}  // namespace vantor::chat
