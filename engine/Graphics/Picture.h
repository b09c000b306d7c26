#pragma once
#include <filesystem>
#include <glm/glm.hpp>
#include <memory>
#include <string>
#include <variant>
#include <vector>

#include "engine/Graphics/MeshData.h"

namespace vantor::engine {

// One sign of the icon font. An icon may consist of several, each over those before it.
struct IconGlyph {
  std::string Glyph;
  glm::vec4 Top{1};  // coloured from above
  glm::vec4 Bottom{1};
  float Size = 1;       // part of the picture's height
  glm::vec2 Offset{0};  // of its centre from the picture's, in parts of the picture's height
};

struct IconPicture {
  std::vector<IconGlyph> Glyphs;
};

// A model, seen from in front and above.
struct ModelPicture {
  std::shared_ptr<const MeshData> Mesh;
  float Yaw = 32;
  float Pitch = 24;
};

// A PNG or JPEG file.
struct ImagePicture {
  std::filesystem::path File;
};

// A picture made while the game runs: rows from the top, each pixel as red, green, blue and alpha.
struct PixelPicture {
  glm::ivec2 Size{0};
  std::vector<uint8_t> Bytes;
};

using Picture = std::variant<IconPicture, ModelPicture, ImagePicture, PixelPicture>;

}  // namespace vantor::engine
