/*
 * Reads a font into memory and serves glyph measures and coverage bitmaps from it through
 * stb_truetype. The constructor derives the scale for a line height of 1, and the other methods
 * multiply by it, so advances and the baseline only need multiplying by a size. Paint rasterises a
 * glyph and trims its empty margins.
 */
#include "engine/Graphics/FontFile.h"

#include <stb/stb_truetype.h>

#include <fstream>
#include <iterator>

#include "engine/Core/Errors.h"

namespace vantor::engine {

FontFile::FontFile(const std::filesystem::path& file) : info(std::make_unique<stbtt_fontinfo>()) {
  std::ifstream stream(file, std::ios::binary);
  // stb_truetype keeps a pointer to this data instead of copying it, so the bytes must stay
  // unchanged for as long as info is used.
  bytes.assign(std::istreambuf_iterator<char>(stream), {});
  auto* data = reinterpret_cast<const unsigned char*>(bytes.data());
  if (bytes.empty() || !stbtt_InitFont(info.get(), data, stbtt_GetFontOffsetForIndex(data, 0))) {
    throw FormatError("Not a font: " + file.string());
  }
  int ascent, descent, gap;
  stbtt_GetFontVMetrics(info.get(), &ascent, &descent, &gap);
  // The scale maps ascent minus descent to one pixel. With an ascent of 1000 and a descent of
  // -250, unit is 1/1250 and the baseline lies at .8. It has to be set before ReadAdvance fills
  // the table below.
  unit = stbtt_ScaleForPixelHeight(info.get(), 1);
  baseline = ascent * unit;
  for (size_t letter = 0; letter < latin.size(); ++letter) latin[letter] = ReadAdvance(letter);
}

// Defined here because the header only declares stbtt_fontinfo, and unique_ptr needs the complete
// type to delete it.
FontFile::~FontFile() = default;

bool FontFile::Has(char32_t letter) const { return stbtt_FindGlyphIndex(info.get(), letter) != 0; }

float FontFile::Advance(char32_t letter) const { return letter < latin.size() ? latin[letter] : ReadAdvance(letter); }

float FontFile::ReadAdvance(char32_t letter) const {
  int advance, bearing;
  stbtt_GetCodepointHMetrics(info.get(), letter, &advance, &bearing);
  return advance * unit;
}

// The icon font's glyph boxes always extend to the pen position, but icons are centred by their boxes, so they are trimmed.
static GlyphBitmap Trim(const GlyphBitmap& bitmap) {
  // The bounds start inside out, so the first covered pixel sets all four. The right and bottom
  // bounds are exclusive.
  int left = bitmap.Width, right = 0, top = bitmap.Height, bottom = 0;
  for (int y = 0; y < bitmap.Height; ++y)
    for (int x = 0; x < bitmap.Width; ++x) {
      if (bitmap.Coverage[y * bitmap.Width + x] == 0) continue;
      left = std::min(left, x);
      right = std::max(right, x + 1);
      top = std::min(top, y);
      bottom = std::max(bottom, y + 1);
    }
  // No pixel was covered, as with a space.
  if (right == 0) return {};
  // Moving the origin by the trimmed margin keeps the remaining pixels in place relative to the
  // pen.
  GlyphBitmap trimmed{right - left, bottom - top, bitmap.Left + left, bitmap.Top + top, {}};
  for (int y = top; y < bottom; ++y) {
    const auto row = bitmap.Coverage.begin() + y * bitmap.Width;
    trimmed.Coverage.insert(trimmed.Coverage.end(), row + left, row + right);
  }
  return trimmed;
}

GlyphBitmap FontFile::Paint(char32_t letter, float size, float shift) const {
  float scale = unit * size;
  int glyph = stbtt_FindGlyphIndex(info.get(), letter);
  int right, bottom;
  GlyphBitmap bitmap;
  stbtt_GetGlyphBitmapBoxSubpixel(info.get(), glyph, scale, scale, shift, 0, &bitmap.Left, &bitmap.Top, &right, &bottom);
  bitmap.Width = right - bitmap.Left;
  bitmap.Height = bottom - bitmap.Top;
  bitmap.Coverage.resize(size_t(bitmap.Width) * bitmap.Height);
  stbtt_MakeGlyphBitmapSubpixel(info.get(), bitmap.Coverage.data(), bitmap.Width, bitmap.Height, bitmap.Width, scale, scale, shift, 0,
                                glyph);
  return Trim(bitmap);
}

}  // namespace vantor::engine
