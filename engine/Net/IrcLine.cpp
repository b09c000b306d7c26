/*
 * Splits a line of text from left to right into an optional origin, a command, a target and the
 * remaining text. The helpers shorten the view that they are given, so the order of the calls has
 * to match the order of the fields.
 */
#include "engine/Net/IrcLine.h"

#include <algorithm>

#include "engine/Core/TextValue.h"

namespace vantor::engine {

namespace {

std::string_view TakeWord(std::string_view& text) {
  const std::string_view word = text.substr(0, text.find(' '));
  text.remove_prefix(word.size());
  // With no further word the search yields npos, which min turns into the remaining length.
  text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
  return word;
}

// The last parameter may begin with a colon, in which case it can contain spaces.
std::string TakeParameter(std::string_view& text) {
  if (text.starts_with(':')) return std::string(std::exchange(text, {}).substr(1));
  return std::string(TakeWord(text));
}

int ReadCode(std::string_view command) {
  const bool isCode = command.size() == 3 && std::ranges::all_of(command, [](char c) { return c >= '0' && c <= '9'; });
  return isCode ? *ParseNumber<int>(command) : 0;
}

}  // namespace

IrcLine IrcLine::Parse(std::string_view text) {
  IrcLine line;
  IrcEvent& event = line.Event;
  if (text.starts_with(':')) {
    const std::string_view origin = TakeWord(text).substr(1);
    const size_t mark = std::min(origin.find('!'), origin.size());
    event.Nick = origin.substr(0, mark);
    // For "Anna!12@host" the marks are at 4 and 7, so 7 - 4 - 1 = 2 characters, "12", are taken.
    if (mark < origin.size()) event.UserName = origin.substr(mark + 1, origin.find('@', mark) - mark - 1);
  }
  line.Command = TakeWord(text);
  event.Code = ReadCode(line.Command);
  event.Target = TakeParameter(text);
  // The word after the channel names who is kicked, and it replaces the sender.
  if (line.Command == "KICK") event.Nick = TakeParameter(text);
  event.Text = text.substr(text.starts_with(':'));
  return line;
}

}  // namespace vantor::engine
