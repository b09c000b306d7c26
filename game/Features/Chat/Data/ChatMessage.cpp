#include "game/Features/Chat/Data/ChatMessage.h"

#include "engine/Core/TextValue.h"
#include "game/Features/Player/Data/PlayerConversion.h"

namespace vantor::chat {

static std::string MakeTag(char letter, int64_t timestamp) { return std::string("{{") + letter + "=" + std::to_string(timestamp) + "}}"; }

struct Tag {
  char Letter;
  std::string_view Digits;
  size_t Length;
};

// The tag at the beginning of a text, if it has one.
static std::optional<Tag> FindTag(std::string_view text) {
  if (!text.starts_with("{{T=") && !text.starts_with("{{R=")) return {};
  constexpr size_t begin = 4;
  const auto end = text.find_first_not_of("0123456789", begin);
  if (end == text.npos || !text.substr(end).starts_with("}}")) return {};
  return Tag{text[2], text.substr(begin, end - begin), end + 2};
}

static int64_t ReadTimestamp(std::string_view digits) {
  const auto timestamp = ParseNumber<int64_t>(digits);
  if (!timestamp) throw ArgumentError("A chat message has no valid time: \"" + std::string(digits) + "\"");
  return *timestamp;
}

Ptr<ChatMessage> ChatMessage::ParseMessage(const std::string& text, const std::string& nick, const std::string& userName, int64_t now) {
  if (text.empty()) return nullptr;
  const auto tag = FindTag(text);
  Ptr<ChatMessage> message;
  if (tag && tag->Letter == 'R') {
    message = New<ChatRefreshCommand>();
  } else {
    const auto written = New<ChatTextMessage>();
    written->Nick = player::PlayerConversion::ToGuestIfNecessary(nick, userName);
    written->Message = tag ? text.substr(tag->Length) : text;
    message = written;
  }
  message->Timestamp = tag ? ReadTimestamp(tag->Digits) : now;
  return message;
}

std::string ChatTextMessage::ToIrcMessageString() const { return MakeTag('T', Timestamp) + Message; }
std::string ChatRefreshCommand::ToIrcMessageString() const { return MakeTag('R', Timestamp); }

}  // namespace vantor::chat
