#include "game/Features/Chat/Data/ChatCredentialsData.h"

namespace vantor::chat {

ChatStatus ChatStatusManager::FromString(const std::string& text) {
  static const std::map<std::string, ChatStatus> texts{
      {"voice", ChatStatus::Voice}, {"reg", ChatStatus::Registered}, {"mute", ChatStatus::Mute}, {"ban", ChatStatus::Ban}};
  const auto found = texts.find(text);
  return found == texts.end() ? ChatStatus::Ban : found->second;
}

std::string ChatCredentialsData::ToText() const {
  return "Server: " + Server + ", Port: " + std::to_string(Port) + "; Channel: " + Channel + ", Status: " + ToName(Status) +
         "; Player: " + std::to_string(PlayerId);
}

}  // namespace vantor::chat
