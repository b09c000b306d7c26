#pragma once
#include <filesystem>
#include <memory>
#include <optional>
#include <variant>

#include "engine/Core/TypeInfo.h"
#include "engine/Graphics/MeshData.h"

namespace vantor::engine {

// One sign of the icon font.
struct IconGlyph : Object {
  std::string Glyph;
  glm::vec4 Colour{1};
  std::optional<glm::vec4> Bottom;  // shades down to this colour
  float Size = 1;                   // as part of the picture's height
  glm::vec2 Offset{0};              // of its centre from the picture's, likewise

  FIELDS(IconGlyph, Glyph, Colour, Bottom, Size, Offset)
};

// One or several of them, each over those before it.
struct IconPicture {
  std::vector<IconGlyph> Glyphs;
};

// A model, seen from above and, unless another angle is set, mostly from in front. Vehicles and what else is long show their side.
struct ModelPicture : Object {
  std::string Model;
  std::optional<float> Yaw;
  float Pitch = 24;
  int Size = 256;  // pixels along each side
  std::shared_ptr<const MeshData> Mesh;

  FIELDS(ModelPicture, Model, Yaw, Pitch, Size)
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
