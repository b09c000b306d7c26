/*
 * Collects a frame's triangles in a draw list, while a stack of groups supplies scale, offset,
 * opacity and rotation. Start has to come first, as it creates the base group that the conversions
 * read. Turn and Shade work afterwards on vertices already in the list, from an index that the
 * caller noted before painting.
 */
#include "engine/Presentation/Brush.h"

#include <Ogre.h>

#include <glm/gtx/matrix_transform_2d.hpp>

namespace vantor::engine {

ImTextureID Brush::IdOf(const Ogre::Texture& texture) { return reinterpret_cast<ImTextureID>(texture.getHandle()); }

Ogre::TexturePtr Brush::TextureOf(ImTextureID id) {
  auto texture = Ogre::TextureManager::getSingleton().getByHandle(reinterpret_cast<Ogre::ResourceHandle>(id));
  return Ogre::static_pointer_cast<Ogre::Texture>(texture);
}

void Brush::Start(glm::vec2 windowSize) {
  Atlas.StartFrame();
  // Untextured shapes sample a white spot of the atlas, so they need no change of texture.
  shared.TexUvWhitePixel = Atlas.White().InTexture.Centre();
  shared.InitialFlags = ImDrawListFlags_AntiAliasedLines | ImDrawListFlags_AntiAliasedFill | ImDrawListFlags_AllowVtxOffset;
  shared.SetCircleTessellationMaxError(.2f);
  // Copies the initial flags from the shared data, so these are set first.
  List._ResetForNewFrame();
  List.PushClipRect(glm::vec2(0), windowSize);
  List.PushTextureID(IdOf(*Atlas.Texture()));
  groups = {{.Scale = VirtualPixelSize(windowSize)}};
}

void Brush::Open(const BeginGroup& group) {
  const Group& outer = groups.back();
  Group inner = outer;
  inner.Scale *= group.Scale;
  // Keeps the pivot in place: with scale 2 and pivot 10 in an unscaled group, the offset is -10,
  // and 10 * 2 - 10 = 10.
  inner.Offset += (group.Pivot * (1 - group.Scale) + group.Offset) * outer.Scale;
  inner.Opacity *= group.Opacity;
  if (group.Angle != 0) {
    // ToWindow still uses the outer group here, as the inner one isn't pushed yet.
    glm::vec2 pivot = ToWindow(group.Pivot + group.Offset);
    inner.Turn = outer.Turn * glm::translate(glm::rotate(glm::translate(glm::mat3(1), pivot), glm::radians(group.Angle)), -pivot);
  }
  // May reallocate the vector, so outer must not be used after this.
  groups.push_back(inner);

  Rect clip = ToWindow(group.Clip);
  // Starts inside out, so that the first corner sets both ends. Clip areas can't be rotated, so
  // the box around the turned corners is used.
  Rect around{glm::vec2(std::numeric_limits<float>::max()), glm::vec2(std::numeric_limits<float>::lowest())};
  for (glm::vec2 corner : {clip.Min, clip.Max, glm::vec2(clip.Min.x, clip.Max.y), glm::vec2(clip.Max.x, clip.Min.y)}) {
    glm::vec2 turned(inner.Turn * glm::vec3(corner, 1));
    around = {glm::min(around.Min, turned), glm::max(around.Max, turned)};
  }
  List.PushClipRect(around.Min, around.Max, true);
}

void Brush::Close() {
  // The base group from Start stays, so a surplus Close does nothing.
  if (groups.size() == 1) return;
  groups.pop_back();
  List.PopClipRect();
}

void Brush::Turn(int firstVertex) {
  const glm::mat3& turn = groups.back().Turn;
  if (turn == glm::mat3(1)) return;
  for (int i = firstVertex; i < List.VtxBuffer.Size; ++i) {
    ImVec2& position = List.VtxBuffer[i].pos;
    position = glm::vec2(turn * glm::vec3(position.x, position.y, 1));
  }
}

ImU32 Brush::Colour(glm::vec4 colour) const {
  colour.a *= groups.back().Opacity;
  // Half opacity on an opaque colour gives 127.5, which rounds to 128.
  glm::ivec4 bytes = glm::round(glm::clamp(colour, 0.f, 1.f) * 255.f);
  return IM_COL32(bytes.r, bytes.g, bytes.b, bytes.a);
}

void Brush::Shade(int firstVertex, const Rect& area, const glm::vec4& top, const glm::vec4& bottom) {
  for (int i = firstVertex; i < List.VtxBuffer.Size; ++i) {
    ImDrawVert& vertex = List.VtxBuffer[i];
    // Compares with the unrotated area, so Shade has to run before Turn. The minimum height of 1
    // prevents a division by zero.
    float down = glm::clamp((vertex.pos.y - area.Min.y) / std::max(area.Size().y, 1.f), 0.f, 1.f);
    glm::vec4 colour = glm::mix(top, bottom, down);
    colour.a *= (vertex.col >> IM_COL32_A_SHIFT) / 255.f;  // smooth edges fade out
    vertex.col = Colour(colour);
  }
}

void Brush::AddPiece(const Rect& area, const Rect& inAtlas, ImU32 colour) {
  // Two triangles: six indices that share four vertices.
  List.PrimReserve(6, 4);
  List.PrimRectUV(area.Min, area.Max, inAtlas.Min, inAtlas.Max, colour);
}

void Brush::AddGlyph(const GlyphAtlas::Glyph& glyph, glm::vec2 pen, ImU32 colour) {
  if (glyph.Size.x > 0) AddPiece({pen + glyph.Place, pen + glyph.Place + glyph.Size}, glyph.InTexture, colour);
}

}  // namespace vantor::engine
