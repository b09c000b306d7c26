#include "engine/Presentation/ShapePainter.h"

#include <Ogre.h>

#include <glm/gtc/constants.hpp>
#include <glm/gtx/matrix_transform_2d.hpp>

#include "engine/Graphics/FontMetrics.h"
#include "engine/Graphics/IconFont.h"
#include "engine/Graphics/Utf8.h"

namespace vantor::engine {

static ImTextureID IdOf(const Ogre::Texture& texture) { return reinterpret_cast<ImTextureID>(texture.getHandle()); }

Ogre::TexturePtr ShapePainter::TextureOf(const ImDrawCmd& command) {
  return Ogre::static_pointer_cast<Ogre::Texture>(
      Ogre::TextureManager::getSingleton().getByHandle(reinterpret_cast<Ogre::ResourceHandle>(command.TextureId)));
}

const ImDrawList& ShapePainter::Paint(const DrawList& shapes, glm::vec2 windowSize, const Ogre::TexturePtr& background) {
  atlas.StartFrame();
  shared.TexUvWhitePixel = (atlas.White().TextureMin + atlas.White().TextureMax) / 2.f;
  shared.InitialFlags = ImDrawListFlags_AntiAliasedLines | ImDrawListFlags_AntiAliasedFill | ImDrawListFlags_AllowVtxOffset;
  shared.SetCircleTessellationMaxError(.2f);
  list._ResetForNewFrame();
  list.PushClipRect(glm::vec2(0), windowSize);
  list.PushTextureID(IdOf(*atlas.Texture()));
  if (background) list.AddImage(IdOf(*background), glm::vec2(0), windowSize);

  groups = {{.Scale = VirtualPixelSize(windowSize)}};
  for (const DrawCommand& command : shapes.Commands) {
    int first = list.VtxBuffer.Size;
    std::visit([this](const auto& shape) { Add(shape); }, command);
    if (groups.back().Turn == glm::mat3(1)) continue;
    for (int i = first; i < list.VtxBuffer.Size; ++i) {
      ImVec2& position = list.VtxBuffer[i].pos;
      position = glm::vec2(groups.back().Turn * glm::vec3(position.x, position.y, 1));
    }
  }
  return list;
}

ImU32 ShapePainter::Colour(glm::vec4 colour) const {
  colour.a *= groups.back().Opacity;
  glm::ivec4 bytes = glm::round(glm::clamp(colour, 0.f, 1.f) * 255.f);
  return IM_COL32(bytes.r, bytes.g, bytes.b, bytes.a);
}

void ShapePainter::Shade(int firstVertex, const Rect& area, const glm::vec4& top, const glm::vec4& bottom) {
  if (top == bottom) return;
  for (int i = firstVertex; i < list.VtxBuffer.Size; ++i) {
    ImDrawVert& vertex = list.VtxBuffer[i];
    float down = glm::clamp((vertex.pos.y - area.Min.y) / std::max(area.Size().y, 1.f), 0.f, 1.f);
    // The outline fades out towards its outer vertices.
    float cover = (vertex.col >> IM_COL32_A_SHIFT) / 255.f;
    glm::vec4 colour = glm::mix(top, bottom, down);
    colour.a *= cover;
    vertex.col = Colour(colour);
  }
}

void ShapePainter::Add(const BoxShape& box) {
  Rect area = ToWindow(box.Area);
  float radius = std::min(ToWindow(box.Radius), std::min(area.Size().x, area.Size().y) / 2);
  if (box.Shadow > 0) AddShadow(box);
  if (box.Lip > 0) {
    glm::vec2 down(0, ToWindow(box.Lip));
    list.AddRectFilled(area.Min + down, area.Max + down, Colour(box.LipColour), radius);
  }
  int first = list.VtxBuffer.Size;
  if (box.Top.a > 0 || box.Bottom.a > 0) {
    bool isPlain = box.Top == box.Bottom;
    list.AddRectFilled(area.Min, area.Max, isPlain ? Colour(box.Top) : IM_COL32_WHITE, radius);
    Shade(first, area, box.Top, box.Bottom);
  }
  if (box.Border > 0) {
    float width = ToWindow(box.Border);
    Rect middle = area.Grown(-width / 2);
    list.AddRect(middle.Min, middle.Max, Colour(box.BorderColour), std::max(radius - width / 2, 0.f), 0, width);
  }
}

// The soft spot, cut into nine pieces: its corners stay, its middle is stretched.
void ShapePainter::AddShadow(const BoxShape& box) {
  float reach = ToWindow(box.Shadow);
  Rect area = ToWindow(box.Area.Moved(box.ShadowOffset));
  glm::vec2 inner = glm::min(glm::vec2(reach), area.Size() / 2.f);
  const glm::vec2 places[] = {area.Min - reach, area.Min + inner, area.Max - inner, area.Max + reach};
  const GlyphAtlas::Glyph& spot = atlas.SoftSpot();
  glm::vec2 middle = (spot.TextureMin + spot.TextureMax) / 2.f;
  const glm::vec2 textures[] = {spot.TextureMin, middle, middle, spot.TextureMax};
  bool isHidden = box.Top.a == 1 && box.Bottom.a == 1 && groups.back().Opacity == 1;
  ImU32 colour = Colour(box.ShadowColour);
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      glm::vec2 from(places[column].x, places[row].y), to(places[column + 1].x, places[row + 1].y);
      if (from.x >= to.x || from.y >= to.y || (isHidden && row == 1 && column == 1)) continue;
      list.PrimReserve(6, 4);
      list.PrimRectUV(from, to, glm::vec2(textures[column].x, textures[row].y), glm::vec2(textures[column + 1].x, textures[row + 1].y),
                      colour);
    }
  }
}

void ShapePainter::Add(const RingShape& ring) {
  if (ring.Amount <= 0) return;
  float width = ToWindow(ring.Radius - ring.InnerRadius), middle = ToWindow(ring.Radius + ring.InnerRadius) / 2;
  bool isClosed = ring.Amount >= 1;
  if (isClosed && ring.InnerRadius <= 0) return list.AddCircleFilled(ToWindow(ring.Centre), width, Colour(ring.Colour));
  float start = (ring.Start - .25f) * glm::two_pi<float>();
  int steps = std::max(3, int(std::ceil(list._CalcCircleAutoSegmentCount(ToWindow(ring.Radius)) * std::min(ring.Amount, 1.f))));
  float turn = glm::two_pi<float>() * (isClosed ? 1 - 1.f / steps : ring.Amount);
  list.PathArcTo(ToWindow(ring.Centre), middle, start, start + turn, isClosed ? steps - 1 : steps);
  list.PathStroke(Colour(ring.Colour), isClosed ? ImDrawFlags_Closed : 0, width);
}

void ShapePainter::Add(const LineShape& line) {
  for (glm::vec2 point : line.Points) list.PathLineTo(ToWindow(point));
  list.PathStroke(Colour(line.Colour), line.Closed ? ImDrawFlags_Closed : 0, ToWindow(line.Width));
}

void ShapePainter::Add(const PolygonShape& polygon) {
  if (polygon.Points.size() < 3) return;
  for (glm::vec2 point : polygon.Points) list.PathLineTo(ToWindow(point));
  // Smooth edges need the points in clockwise order.
  float area = 0;
  for (int i = 0; i < list._Path.Size; ++i) {
    glm::vec2 a = list._Path[i], b = list._Path[(i + 1) % list._Path.Size];
    area += a.x * b.y - b.x * a.y;
  }
  if (area < 0) std::reverse(list._Path.begin(), list._Path.end());
  list.PathFillConvex(Colour(polygon.Colour));
}

void ShapePainter::Add(const ImageShape& image) {
  if (image.Amount <= 0) return;
  const PictureStore::Entry& picture = pictures.Find(image.Picture);
  int first = list.VtxBuffer.Size;
  if (picture.Texture)
    AddTexture(image, *picture.Texture);
  else
    AddIcon(image, picture.Glyphs);
  constexpr float GreyMark = 2;  // the shader takes the colour out where a texture's place lies beyond its edge by this much
  for (int i = first; image.Grey && i < list.VtxBuffer.Size; ++i) list.VtxBuffer[i].uv.x += GreyMark;
}

void ShapePainter::AddTexture(const ImageShape& image, const Ogre::Texture& texture) {
  Rect area = ToWindow(image.Area);
  if (!image.Stretched) {
    glm::vec2 size(texture.getWidth(), texture.getHeight());
    area = Rect::Around(area.Centre(), size * std::min(area.Size().x / size.x, area.Size().y / size.y));
  }
  ImU32 colour = Colour(image.Tint);
  if (image.Amount >= 1)
    return list.AddImageRounded(IdOf(texture), area.Min, area.Max, glm::vec2(0), glm::vec2(1), colour, ToWindow(image.Radius));

  // The part that shows, as an outline within the square from 0 to 1.
  std::vector<glm::vec2> outline;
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
      for (int i = 0; i < 4 && part > .125f + i * .25f; ++i) outline.push_back(corners[i]);
      float angle = part * glm::two_pi<float>();
      glm::vec2 end(std::sin(angle), -std::cos(angle));
      outline.push_back(end / std::max(std::abs(end.x), std::abs(end.y)) / 2.f + .5f);
    }
  }
  list.PushTextureID(IdOf(texture));
  list.PrimReserve((outline.size() - 2) * 3, outline.size());
  ImDrawIdx first = list._VtxCurrentIdx;
  for (size_t i = 2; i < outline.size(); ++i) {
    list.PrimWriteIdx(first);
    list.PrimWriteIdx(first + i - 1);
    list.PrimWriteIdx(first + i);
  }
  for (glm::vec2 point : outline) list.PrimWriteVtx(area.Min + point * area.Size(), point, colour);
  list.PopTextureID();
}

void ShapePainter::AddIcon(const ImageShape& image, const std::vector<IconGlyph>& glyphs) {
  const IconFont& icons = IconFont::Get();
  Rect area = ToWindow(image.Area);
  float height = std::min(area.Size().x, area.Size().y);
  bool isPart = image.Amount < 1;
  if (isPart) {
    // An icon fills up along one direction only: its glyphs are small enough.
    glm::vec2 from = area.Min, to = area.Max;
    if (image.Direction == FillDirection::LeftToRight)
      to.x = from.x + area.Size().x * image.Amount;
    else
      from.y = to.y - area.Size().y * image.Amount;
    list.PushClipRect(from, to, true);
  }
  for (const IconGlyph& icon : glyphs) {
    GlyphAtlas::Glyph glyph = atlas.Find(icons.Font(), icons.Find(icon.Glyph), height * icon.Size);
    glm::vec2 corner = glm::round(area.Centre() + icon.Offset * height - glyph.Size / 2.f);
    int first = list.VtxBuffer.Size;
    AddGlyph(glyph, corner - glyph.Place, Colour(icon.Top * image.Tint));
    Shade(first, Rect{corner, corner + glyph.Size}, icon.Top * image.Tint, icon.Bottom * image.Tint);
  }
  if (isPart) list.PopClipRect();
}

void ShapePainter::Add(const TextShape& text) {
  const FontMetrics& metrics = FontMetrics::Of(text.Style);
  float size = FontMetrics::SizeOf(text);
  auto lines = metrics.Lines(text.Text, size, text.Wrap ? text.Area.Size().x : 0);
  glm::vec2 room = text.Area.Size();
  float top = text.Area.Min.y + (room.y - lines.size() * size) * text.Align.y;
  for (std::string_view line : lines) {
    float left = text.Area.Min.x + (room.x - metrics.Width(line, size)) * text.Align.x;
    glm::vec2 pen = ToWindow(glm::vec2(left, top + metrics.Font().Baseline() * size));
    pen.y = std::round(pen.y);
    auto add = [&](glm::vec2 offset, const glm::vec4& colour) {
      AddLine(line, metrics.Font(), ToWindow(size), pen + offset, Colour(colour));
    };
    if (text.ShadowOffset != glm::vec2(0)) add(text.ShadowOffset * groups.back().Scale, text.ShadowColour);
    constexpr int OutlineSteps = 8;
    for (int i = 0; text.Outline > 0 && i < OutlineSteps; ++i) {
      float angle = i * glm::two_pi<float>() / OutlineSteps;
      add(glm::vec2(std::cos(angle), std::sin(angle)) * ToWindow(text.Outline), text.OutlineColour);
    }
    add(glm::vec2(0), text.Colour);
    top += size;
  }
}

void ShapePainter::AddLine(std::string_view text, const FontFile& font, float size, glm::vec2 pen, ImU32 colour) {
  while (!text.empty()) {
    char32_t letter = TakeLetter(text);
    AddGlyph(atlas.Find(font, letter, size, pen.x), glm::vec2(std::floor(pen.x), pen.y), colour);
    pen.x += font.Advance(letter) * size;
  }
}

void ShapePainter::AddGlyph(const GlyphAtlas::Glyph& glyph, glm::vec2 pen, ImU32 colour) {
  if (glyph.Size.x <= 0) return;
  glm::vec2 corner = pen + glyph.Place;
  list.PrimReserve(6, 4);
  list.PrimRectUV(corner, corner + glyph.Size, glyph.TextureMin, glyph.TextureMax, colour);
}

void ShapePainter::Add(const BeginGroup& begin) {
  const Group& outer = groups.back();
  Group inner = outer;
  inner.Scale *= begin.Scale;
  inner.Offset += (begin.Pivot * (1 - begin.Scale) + begin.Offset) * outer.Scale;
  inner.Opacity *= begin.Opacity;
  if (begin.Angle != 0) {
    glm::vec2 pivot = ToWindow(begin.Pivot + begin.Offset);
    inner.Turn = outer.Turn * glm::translate(glm::rotate(glm::translate(glm::mat3(1), pivot), glm::radians(begin.Angle)), -pivot);
  }
  groups.push_back(inner);

  Rect clip = ToWindow(begin.Clip);
  Rect around{glm::vec2(std::numeric_limits<float>::max()), glm::vec2(std::numeric_limits<float>::lowest())};
  for (glm::vec2 corner : {clip.Min, clip.Max, glm::vec2(clip.Min.x, clip.Max.y), glm::vec2(clip.Max.x, clip.Min.y)}) {
    glm::vec2 turned(inner.Turn * glm::vec3(corner, 1));
    around = {glm::min(around.Min, turned), glm::max(around.Max, turned)};
  }
  list.PushClipRect(around.Min, around.Max, true);
}

void ShapePainter::Add(const EndGroup&) {
  if (groups.size() == 1) return;
  groups.pop_back();
  list.PopClipRect();
}

}  // namespace vantor::engine
