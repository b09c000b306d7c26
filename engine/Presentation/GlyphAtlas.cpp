/*
 * Rasterises glyphs when they are first asked for, packs them into one square texture and
 * remembers where each one went. Find looks a glyph up by font, letter, rounded size and sub-pixel
 * shift, and calls Add only for new keys. When no room is left, Add raises a flag, and the next
 * StartFrame empties the atlas and starts again.
 */
#include "engine/Presentation/GlyphAtlas.h"

#include <Ogre.h>
#include <stb/stb_rect_pack.h>

namespace vantor::engine {

constexpr int Width = 2048;

// The stb context points into `nodes`, so a packer stays in place on the heap and is replaced as a
// whole. With one node per pixel of width, stb need not round widths up.
struct GlyphAtlas::Packer {
  Packer() { stbrp_init_target(&context, Width, Width, nodes.data(), nodes.size()); }

  stbrp_context context;
  std::vector<stbrp_node> nodes = std::vector<stbrp_node>(Width);
};

size_t GlyphAtlas::Hash::operator()(const Key& key) const {
  // The fields occupy separate bits: shift in the lowest two, size from bit 2 and letter from bit
  // 16. Letter 65 at size 20 and shift 1 gives 65 * 65536 + 80 + 1 = 4259921. The multiplication
  // spreads these bits over the whole hash.
  return std::hash<const void*>()(key.Font) ^ (size_t(key.Letter) << 16 | key.Size << 2 | key.Shift) * 0x9e3779b97f4a7c15;
}

GlyphAtlas::GlyphAtlas()
    : texture(Ogre::TextureManager::getSingleton().createManual("glyphs", Ogre::RGN_DEFAULT, Ogre::TEX_TYPE_2D, Width, Width, 0,
                                                                Ogre::PF_BYTE_RGBA)) {
  Clear();
}

GlyphAtlas::~GlyphAtlas() { Ogre::TextureManager::getSingleton().remove(texture); }

void GlyphAtlas::StartFrame() {
  // Clearing waits for a new frame because glyphs already handed out refer to places in the
  // texture.
  if (isFull) Clear();
}

void GlyphAtlas::Clear() {
  packer = std::make_unique<Packer>();
  glyphs.clear();
  isFull = false;
  std::vector<uint32_t> nothing(Width * Width);
  texture->getBuffer()->blitFromMemory(Ogre::PixelBox(Width, Width, 1, Ogre::PF_BYTE_RGBA, nothing.data()));

  constexpr int Size = 64;
  GlyphBitmap spot{Size, Size, 0, 0, std::vector<uint8_t>(Size * Size, 255)};
  white = Add(spot);
  for (int i = 0; i < Size * Size; ++i) {
    float distance = std::min(glm::length(glm::vec2(i % Size, i / Size) + .5f - Size / 2.f) / (Size / 2.f), 1.f);
    // Falls smoothly from 255 in the centre to 0 at the rim; halfway it is 255 * .25 * 2, stored
    // as 127.
    spot.Coverage[i] = 255 * (1 - distance) * (1 - distance) * (1 + 2 * distance);
  }
  softSpot = Add(spot);
}

GlyphAtlas::Glyph GlyphAtlas::Find(const FontFile& font, char32_t letter, float size, float penX) {
  constexpr float Largest = 160;      // larger glyphs are scaled up
  constexpr float FinelyPlaced = 40;  // sub-pixel placement is not noticeable above this size
  constexpr int Shifts = 4;
  // Size 200 is painted at 160 and enlarged by 1.25 below.
  Key key{&font, letter, int(std::round(std::clamp(size, 1.f, Largest))), 0};
  // A pen at 7.6 has the fraction .6, which gives shift 2, so the glyph is painted half a pixel to
  // the right.
  if (size < FinelyPlaced) key.Shift = int((penX - std::floor(penX)) * Shifts);
  auto [found, isNew] = glyphs.try_emplace(key);
  // Empty results are remembered too: blanks are painted once, and a glyph that found no room
  // stays invisible until the atlas is cleared.
  if (isNew) found->second = Add(font.Paint(letter, key.Size, float(key.Shift) / Shifts));
  Glyph glyph = found->second;
  glyph.Place *= size / key.Size;
  glyph.Size *= size / key.Size;
  return glyph;
}

GlyphAtlas::Glyph GlyphAtlas::Add(const GlyphBitmap& bitmap) {
  // One spare pixel to the right and below keeps filtering from picking up a neighbour.
  stbrp_rect room{0, stbrp_coord(bitmap.Width + 1), stbrp_coord(bitmap.Height + 1), 0, 0, 0};
  if (bitmap.Coverage.empty()) return {};
  if (!stbrp_pack_rects(&packer->context, &room, 1)) {
    isFull = true;
    return {};
  }
  std::vector<uint32_t> pixels;
  // Copies the coverage into all four channels, which is white premultiplied by alpha: 128 becomes
  // 0x80808080.
  for (uint8_t coverage : bitmap.Coverage) pixels.push_back(coverage * 0x01010101u);
  texture->getBuffer()->blitFromMemory(Ogre::PixelBox(bitmap.Width, bitmap.Height, 1, Ogre::PF_BYTE_RGBA, pixels.data()),
                                       Ogre::Box(room.x, room.y, room.x + bitmap.Width, room.y + bitmap.Height));
  glm::vec2 size(bitmap.Width, bitmap.Height), corner(room.x, room.y);
  return {glm::vec2(bitmap.Left, bitmap.Top), size, {corner / float(Width), (corner + size) / float(Width)}};
}

}  // namespace vantor::engine
