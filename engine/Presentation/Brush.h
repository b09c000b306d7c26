#pragma once
#include "engine/Graphics/DrawList.h"
#include "engine/Presentation/GlyphAtlas.h"
#include "engine/Presentation/ImGuiShapes.h"

namespace vantor::engine {

// Paints the widgets: converts the open groups' virtual pixels to window pixels and collects triangles. Dear ImGui is only used for
// anti-aliased outlines.
class Brush {
 public:
  // Starts an empty frame with no open groups.
  void Start(glm::vec2 windowSize);

  void Open(const BeginGroup& group);
  void Close();
  // Applies the open groups' rotation to everything painted since this vertex.
  void Turn(int firstVertex);

  glm::vec2 ToWindow(glm::vec2 point) const { return point * groups.back().Scale + groups.back().Offset; }
  Rect ToWindow(const Rect& area) const { return {ToWindow(area.Min), ToWindow(area.Max)}; }
  float ToWindow(float length) const { return length * groups.back().Scale; }
  ImU32 Colour(glm::vec4 colour) const;
  bool IsSolid(const glm::vec4& colour) const { return colour.a >= 1 && groups.back().Opacity >= 1; }

  // Applies a vertical gradient to everything painted in white since this vertex.
  void Shade(int firstVertex, const Rect& area, const glm::vec4& top, const glm::vec4& bottom);
  void AddPiece(const Rect& area, const Rect& inAtlas, ImU32 colour);
  void AddGlyph(const GlyphAtlas::Glyph& glyph, glm::vec2 pen, ImU32 colour);

  static ImTextureID IdOf(const Ogre::Texture& texture);
  static Ogre::TexturePtr TextureOf(ImTextureID id);

  GlyphAtlas Atlas;
  ImDrawList List{&shared};

 private:
  struct Group {
    float Scale = 1;
    glm::vec2 Offset{0};
    float Opacity = 1;
    glm::mat3 Turn{1};  // applied last
  };

  ImDrawListSharedData shared;
  std::vector<Group> groups;
};

}  // namespace vantor::engine
