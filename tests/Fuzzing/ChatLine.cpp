/*
 * Parses the input as an IRC line, reads a chat message from its parts and, if there is one,
 * writes it back as IRC text.
 */
#include "engine/Net/IrcLine.h"
#include "game/Features/Chat/Data/ChatMessage.h"
#include "tests/Fuzzing/Input.h"

namespace vantor::test {

void TakeInput(std::string_view text) {
  const auto event = engine::IrcLine::Parse(text).Event;
  if (const auto message = chat::ChatMessage::ParseMessage(event.Text, event.Nick, event.UserName, 0)) message->ToIrcMessageString();
}

}  // namespace vantor::test
