/*
 * Turns the command line into a StartOptions value. Read goes through the arguments once from left
 * to right: a flag sets its field at once, while an option with a value takes the argument after
 * it, in some cases through a small function that checks it. Bad input ends in a FormatError with
 * a readable text. Read does not touch the shared instance of Current, so its result has to be
 * stored there before others can see it.
 */
#include "game/Core/StartOptions.h"

#include "engine/Core/TextValue.h"

namespace vantor::core {

// An option added to Read needs a line here, since the error for an unknown one refers to this
// list. The size repeats the default in the header.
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

static int ReadFrames(const std::string& text) {
  const int frames = ParseNumber<int>(text).value_or(0);
  if (frames < 1) throw FormatError("--frames needs a number above 0, not \"" + text + "\".");
  return frames;
}

static glm::ivec2 ReadSize(const std::string& text) {
  constexpr int largest = 16384;
  const auto sides = Split(text, 'x');
  // What is not a number becomes 0, which the check below refuses. It also refuses sides above the
  // limit: 20000x720 is clamped to 16384x720 and so differs. A lone 800 would fill both sides,
  // hence the count of the parts.
  const glm::ivec2 size(ParseNumber<int>(sides.front()).value_or(0), ParseNumber<int>(sides.back()).value_or(0));
  if (sides.size() != 2 || size != glm::clamp(size, 1, largest))
    throw FormatError("--size needs a width and a height such as 1280x720, not \"" + text + "\".");
  return size;
}

static std::string ReadAddress(std::string address) {
  if (address.starts_with("https://") || address.starts_with("http://")) return address;
  throw FormatError("--server needs an address such as https://example.com/, not \"" + address + "\".");
}

// The program's own name must not be among the arguments, as it would be taken for an option. If
// an option is repeated, its last value counts.
StartOptions StartOptions::Read(std::span<char* const> arguments) {
  StartOptions options;
  size_t next = 0;
  const auto take = [&](const std::string& option) -> std::string {
    if (next == arguments.size()) throw FormatError(option + " needs a value.");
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
      options.Frames = ReadFrames(take(option));
    else if (option == "--screenshot")
      options.Screenshot = take(option);
    else if (option == "--size")
      options.Size = ReadSize(take(option));
    else if (option == "--server")
      options.Server = ReadAddress(take(option));
    else if (option == "--link")
      options.Link = take(option);
    else
      throw FormatError("There is no option " + option + ". --help lists them all.");
  }
  // Checked after the loop, so that the order of the two options does not matter.
  if (options.Headless && !options.Screenshot.empty()) throw FormatError("Without a window there is no picture for --screenshot.");
  return options;
}

}  // namespace vantor::core
