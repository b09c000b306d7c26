#include "game/Shell/Startup/StartOptions.h"

#include "engine/Core/Errors.h"
#include "engine/Core/TextValue.h"

namespace vantor::shell {

const char* const StartOptions::HelpText =
    "Vantor: run the headquarters of a city's emergency services.\n"
    "\n"
    "  --size WxH         size of the window, 1280x720 unless given\n"
    "  --server URL       play on this server instead of on this machine alone\n"
    "  --link URL         start by an app link\n"
    "  --reset            forget everything that was played and set on this machine\n"
    "  --frames N         end after N frames\n"
    "  --screenshot FILE  save the last frame's picture as a PNG file\n"
    "  --headless         run without a window, as fast as possible\n"
    "  --help             show this text\n";

StartOptions& StartOptions::Current() {
  static StartOptions options;
  return options;
}

static int ReadCount(std::string_view text) {
  const int number = ParseNumber<int>(text).value_or(0);
  if (number < 1 || number > 1'000'000'000) throw engine::FormatError("\"" + std::string(text) + "\" is no number above 0.");
  return number;
}

static glm::ivec2 ReadSize(std::string_view text) {
  const auto cross = std::min(text.find('x'), text.size());
  return {ReadCount(text.substr(0, cross)), ReadCount(text.substr(std::min(cross + 1, text.size())))};
}

static std::string ReadAddress(std::string address) {
  if (address.starts_with("https://") || address.starts_with("http://")) return address;
  throw engine::FormatError("\"" + address + "\" is no address of a server, such as https://example.com/.");
}

StartOptions StartOptions::Read(std::span<char* const> arguments) {
  StartOptions options;
  size_t next = 0;
  const auto take = [&](const std::string& option) -> std::string {
    if (next == arguments.size()) throw engine::FormatError(option + " needs a value.");
    return arguments[next++];
  };
  while (next < arguments.size()) {
    const std::string option = arguments[next++];
    if (option == "--headless")
      options.Headless = true;
    else if (option == "--reset")
      options.Reset = true;
    else if (option == "--help")
      options.Help = true;
    else if (option == "--frames")
      options.Frames = ReadCount(take(option));
    else if (option == "--screenshot")
      options.Screenshot = take(option);
    else if (option == "--size")
      options.Size = ReadSize(take(option));
    else if (option == "--server")
      options.Server = ReadAddress(take(option));
    else if (option == "--link")
      options.Link = take(option);
    else
      throw engine::FormatError("There is no option " + option + ". --help lists them all.");
  }
  if (options.Headless && !options.Screenshot.empty()) throw engine::FormatError("Without a window there is no picture for --screenshot.");
  return options;
}

}  // namespace vantor::shell
