#pragma once
#include <glm/glm.hpp>
#include <optional>
#include <string_view>

namespace vantor::engine {

// What an image's first bytes tell, so that an unreadable or a huge one is refused before it is unpacked.
struct ImageHeader {
  const char* Kind = "";  // "png" or "jpg"
  glm::ivec2 Size{0};

  // Nothing for other files, and for images too large for a picture.
  static std::optional<ImageHeader> Read(std::string_view bytes);
};

}  // namespace vantor::engine
