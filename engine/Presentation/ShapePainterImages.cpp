/*
 * Draws pictures, whole or partly filled. Add looks the picture up, draws it as a texture or as
 * icon glyphs, then marks the new vertices if it is to be grey. A partial icon is cut by a clip
 * rectangle, while a partial texture gets its own outline in AddTexturePart.
 */
#include <Ogre.h>

#include <glm/gtc/constants.hpp>

#include "engine/Graphics/IconFont.h"
#include "engine/Presentation/ShapePainter.h"

namespace vantor::engine {

void ShapePainter::Add(const ImageShape& image) {
  if (image.Amount <= 0) return;
  const PictureStore::Entry& picture = pictures.Find(image.Picture);
  int first = brush.List.VtxBuffer.Size;
  if (picture.Texture)
    AddTexture(image, *picture.Texture);
  else
    AddIcon(image, picture.Glyphs);
  constexpr float GreyMark = 2;  // a texture coordinate offset that makes the shader desaturate
  // Only vertices from first on belong to this image: their u of 0.3 becomes 2.3.
  for (int i = first; image.Grey && i < brush.List.VtxBuffer.Size; ++i) brush.List.VtxBuffer[i].uv.x += GreyMark;
}

void ShapePainter::AddIcon(const ImageShape& image, const std::vector<IconGlyph>& glyphs) {
  const IconFont& icons = IconFont::Get();
  Rect area = brush.ToWindow(image.Area);
  float height = std::min(area.Size().x, area.Size().y);
  if (image.Amount < 1) {
    // Icons only support a linear fill.
    Rect part = area;
    // A width of 40 at an amount of 0.25 loses 30 at the right. Any other direction fills from the
    // bottom.
    if (image.Direction == FillDirection::LeftToRight)
      part.Max.x -= area.Size().x * (1 - image.Amount);
    else
      part.Min.y += area.Size().y * (1 - image.Amount);
    brush.List.PushClipRect(part.Min, part.Max, true);
  }
  for (const IconGlyph& icon : glyphs) {
    GlyphAtlas::Glyph glyph = brush.Atlas.Find(icons.Font(), icons.Find(icon.Glyph), height * icon.Size);
    glm::vec2 corner = glm::round(area.Centre() + icon.Offset * height - glyph.Size / 2.f);
    int first = brush.List.VtxBuffer.Size;
    brush.AddGlyph(glyph, corner - glyph.Place, IM_COL32_WHITE);
    brush.Shade(first, {corner, corner + glyph.Size}, icon.Colour * image.Tint, icon.Bottom.value_or(icon.Colour) * image.Tint);
  }
  if (image.Amount < 1) brush.List.PopClipRect();
}

void ShapePainter::AddTexture(const ImageShape& image, const Ogre::Texture& texture) {
  Rect area = brush.ToWindow(image.Area);
  if (!image.Stretched) {
    glm::vec2 size(texture.getWidth(), texture.getHeight());
    // Keeps the proportions: 200 x 100 in a 50 x 50 area is scaled by min(0.25, 0.5) to 50 x 25.
    area = Rect::Around(area.Centre(), size * std::min(area.Size().x / size.x, area.Size().y / size.y));
  }
  ImTextureID id = Brush::IdOf(texture);
  if (image.Amount < 1) return AddTexturePart(image, area, id);
  brush.List.AddImageRounded(id, area.Min, area.Max, glm::vec2(0), glm::vec2(1), brush.Colour(image.Tint), brush.ToWindow(image.Radius));
}

void ShapePainter::AddTexturePart(const ImageShape& image, const Rect& area, ImTextureID texture) {
  std::vector<glm::vec2> outline;  // the visible part, within the unit square
  float part = image.Amount;
  switch (image.Direction) {
    case FillDirection::LeftToRight:
      outline = {{0, 0}, {part, 0}, {part, 1}, {0, 1}};
      break;
    case FillDirection::BottomToTop:
      outline = {{0, 1 - part}, {1, 1 - part}, {1, 1}, {0, 1}};
      break;
    case FillDirection::Clockwise: {
      outline = {{.5f, .5f}, {.5f, 0}};
      const glm::vec2 corners[] = {{1, 0}, {1, 1}, {0, 1}, {0, 0}};
      // Adds the corners already passed, which lie at 1/8, 3/8, 5/8 and 7/8 of a turn. At 0.3 that
      // is only the first.
      for (int i = 0; i < 4 && part > .125f + i * .25f; ++i) outline.push_back(corners[i]);
      float angle = part * glm::two_pi<float>();
      glm::vec2 end(std::sin(angle), -std::cos(angle));
      // Pushes the point from the unit circle out to the square's edge: 0.3 gives (0.95, 0.31),
      // then (1, 0.66).
      outline.push_back(end / std::max(std::abs(end.x), std::abs(end.y)) / 2.f + .5f);
    }
  }
  brush.List.PushTextureID(texture);
  brush.List.PrimReserve((outline.size() - 2) * 3, outline.size());
  // Read after PrimReserve, which may restart the numbering, and before the vertices are written,
  // which advances it.
  ImDrawIdx first = brush.List._VtxCurrentIdx;
  for (size_t i = 2; i < outline.size(); ++i) {
    for (size_t corner : {size_t(0), i - 1, i}) brush.List.PrimWriteIdx(first + corner);
  }
  // The point is both place and texture coordinate, so the picture is uncovered, not squeezed.
  for (glm::vec2 point : outline) brush.List.PrimWriteVtx(area.Min + point * area.Size(), point, brush.Colour(image.Tint));
  brush.List.PopTextureID();
}

}  // namespace vantor::engine
