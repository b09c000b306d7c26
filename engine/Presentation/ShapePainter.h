#pragma once
#include "engine/Graphics/DrawList.h"
#include "engine/Presentation/GlyphAtlas.h"
#include "engine/Presentation/ImGuiShapes.h"
#include "engine/Presentation/PictureStore.h"

namespace vantor::engine {

// Turns the widgets' shapes into triangles in the window's pixels. Of Dear ImGui it takes the smooth outlines and no more.
class ShapePainter {
 public:
  ShapePainter(GlyphAtlas& atlas, PictureStore& pictures) : atlas(atlas), pictures(pictures) {}

  // The triangles stay as they are until the next call.
  const ImDrawList& Paint(const DrawList& shapes, glm::vec2 windowSize, const Ogre::TexturePtr& background);
  static Ogre::TexturePtr TextureOf(const ImDrawCmd& command);

 private:
  // How virtual pixels become the window's pixels within a group.
  struct Group {
    float Scale = 1;
    glm::vec2 Offset{0};
    float Opacity = 1;
    glm::mat3 Turn{1};  // follows after the rest
  };

  void Add(const BoxShape& box);
  void Add(const RingShape& ring);
  void Add(const LineShape& line);
  void Add(const PolygonShape& polygon);
  void Add(const ImageShape& image);
  void Add(const TextShape& text);
  void Add(const BeginGroup& begin);
  void Add(const EndGroup& end);

  void AddShadow(const BoxShape& box);
  void AddIcon(const ImageShape& image, const std::vector<IconGlyph>& glyphs);
  void AddTexture(const ImageShape& image, const Ogre::Texture& texture);
  void AddLine(std::string_view text, const FontFile& font, float size, glm::vec2 pen, ImU32 colour);
  void AddGlyph(const GlyphAtlas::Glyph& glyph, glm::vec2 pen, ImU32 colour);
  // Colours the vertices since this one from above to below.
  void Shade(int firstVertex, const Rect& area, const glm::vec4& top, const glm::vec4& bottom);

  glm::vec2 ToWindow(glm::vec2 point) const { return point * groups.back().Scale + groups.back().Offset; }
  Rect ToWindow(const Rect& area) const { return {ToWindow(area.Min), ToWindow(area.Max)}; }
  float ToWindow(float length) const { return length * groups.back().Scale; }
  ImU32 Colour(glm::vec4 colour) const;

  GlyphAtlas& atlas;
  PictureStore& pictures;
  ImDrawListSharedData shared;
  ImDrawList list{&shared};
  std::vector<Group> groups;
};

}  // namespace vantor::engine
