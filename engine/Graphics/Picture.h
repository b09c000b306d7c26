#pragma once
#include <filesystem>
#include <memory>
#include <optional>
#include <variant>

#include "engine/Core/TypeInfo.h"
#include "engine/Graphics/MeshData.h"

namespace vantor::engine {

// One glyph of the icon font.
struct IconGlyph : Object {
  std::string Glyph;
  glm::vec4 Colour{1};
  std::optional<glm::vec4> Bottom;  // the bottom colour of a gradient
  float Size = 1;                   // as a fraction of the picture's height
  glm::vec2 Offset{0};              // from the picture's centre, in the same unit

  FIELDS(IconGlyph, Glyph, Colour, Bottom, Size, Offset)
};

// One or more glyphs, back to front.
struct IconPicture {
  std::vector<IconGlyph> Glyphs;
};

// A rendered model, by default seen from above and in front. Vehicles and other long models show their side.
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

// A picture made at run time: RGBA pixels in rows from the top.
struct PixelPicture {
  glm::ivec2 Size{0};
  std::vector<uint8_t> Bytes;
};

using Picture = std::variant<IconPicture, ModelPicture, ImagePicture, PixelPicture>;

}  // namespace vantor::engine
