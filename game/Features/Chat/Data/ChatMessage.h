#pragma once
#include "game/Core/Vectors.h"

namespace vantor::chat {

// A message in the syndicate's channel: "{{T=42}}Hello" is a text with its timestamp.
struct ChatMessage : Object {
  int64_t Timestamp = 0;  // server time in seconds
  bool IsSentByMe = false;
  bool IsRead = false;

  virtual std::string ToIrcMessageString() const = 0;

  // The sender's user name is their player id. A text without a tag counts as written now.
  // Returns null for an empty text, and throws if the tag's time can't be read.
  static Ptr<ChatMessage> ParseMessage(const std::string& text, const std::string& nick, const std::string& userName, int64_t now);
};

struct ChatTextMessage : ChatMessage {
  std::string Nick;
  std::string Message;

  std::string ToIrcMessageString() const override;
  std::string ToText() const override { return "<" + Nick + "> " + Message; }
};

// Tells every member's game that the syndicate has changed: "{{R=42}}".
struct ChatRefreshCommand : ChatMessage {
  std::string ToIrcMessageString() const override;
};

}  // namespace vantor::chat
