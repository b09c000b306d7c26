#pragma once
#include <glm/glm.hpp>
#include <optional>
#include <span>
#include <string>

namespace vantor::shell {

// What the program was asked for on its command line.
struct StartOptions {
  bool Headless = false;  // no window, as fast as the machine can
  std::optional<int> Frames;
  std::string Screenshot;  // a PNG file
  glm::ivec2 Size{1280, 720};
  std::string Server;  // none: everything runs on this machine
  std::string Link;    // an app link that was followed to the game
  bool Reset = false;
  bool Help = false;

  static StartOptions Read(std::span<char* const> arguments);  // a wrong one throws with a text for the player
  static const char* const HelpText;
  static StartOptions& Current();
};

}  // namespace vantor::shell
