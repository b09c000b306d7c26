/*
 * Writes draw commands into the brush's vertex list through the overload of Add that fits the
 * command's type, with glyphs and textures for images taken from the picture store.
 */
#pragma once
#include "engine/Presentation/Brush.h"
#include "engine/Presentation/PictureStore.h"

namespace vantor::engine {

// Paints the widgets' shapes, back to front.
class ShapePainter {
 public:
  ShapePainter(Brush& brush, PictureStore& pictures) : brush(brush), pictures(pictures) {}

  void Paint(const DrawList& shapes);

 private:
  // Paint visits the commands with these overloads, so a new kind of command needs one to compile.
  void Add(const BoxShape& box);
  void Add(const RingShape& ring);
  void Add(const LineShape& line);
  void Add(const PolygonShape& polygon);
  void Add(const ImageShape& image);
  void Add(const TextShape& text);
  void Add(const BeginGroup& group) { brush.Open(group); }
  void Add(const EndGroup&) { brush.Close(); }

  void AddShadow(const BoxShape& box);
  void AddIcon(const ImageShape& image, const std::vector<IconGlyph>& glyphs);
  void AddTexture(const ImageShape& image, const Ogre::Texture& texture);
  void AddTexturePart(const ImageShape& image, const Rect& area, ImTextureID texture);
  void AddLetters(std::string_view text, const FontFile& font, float size, glm::vec2 pen, ImU32 colour);

  // Both are borrowed and must outlive the painter.
  Brush& brush;
  PictureStore& pictures;
};

}  // namespace vantor::engine
