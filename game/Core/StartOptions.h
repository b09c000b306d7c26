#pragma once
#include <glm/glm.hpp>
#include <optional>
#include <span>
#include <string>

namespace vantor::core {

// The command line options.
struct StartOptions {
  bool Headless = false;  // no window, and as fast as possible
  std::optional<int> Frames;
  std::string Screenshot;  // a PNG file
  glm::ivec2 Size{1280, 720};
  std::string Server;  // empty for offline play
  std::string Link;    // the app link that opened the game
  bool Reset = false;
  bool Help = false;

  static StartOptions Read(std::span<char* const> arguments);  // throws with a readable message if an argument is invalid
  static const char* const HelpText;
  static StartOptions& Current();
};

}  // namespace vantor::core

namespace vantor {
using core::StartOptions;
}
