#pragma once
#include <string>
#include <string_view>

namespace vantor::engine {

struct IrcEvent {
  std::string Nick;      // the sender; the server's name for its replies
  std::string UserName;  // the sender's user name
  std::string Target;    // the channel or nick concerned; for a nick change, the new nick
  std::string Text;
  int Code = 0;  // the numeric code of a server reply
};

// A line that an IRC server sent: ":Anna!12@host PRIVMSG #club :Hello".
struct IrcLine {
  std::string Command;
  IrcEvent Event;  // without a target if the line can't be read

  static IrcLine Parse(std::string_view text);
};

}  // namespace vantor::engine
