#pragma once
#include <array>
#include <cstdint>
#include <filesystem>
#include <memory>
#include <vector>

struct stbtt_fontinfo;

namespace vantor::engine {

// A rasterised glyph: the coverage of each pixel.
struct GlyphBitmap {
  int Width = 0;
  int Height = 0;
  int Left = 0;  // relative to the pen position
  int Top = 0;   // relative to the baseline; up is negative
  std::vector<uint8_t> Coverage;
};

// A TrueType font. Sizes are line heights in pixels.
class FontFile {
 public:
  explicit FontFile(const std::filesystem::path& file);
  ~FontFile();

  bool Has(char32_t letter) const;
  // A glyph's advance, and the baseline's distance from the top of the line, both for a line height of 1.
  float Advance(char32_t letter) const;
  float Baseline() const { return baseline; }

  // shift is a horizontal sub-pixel offset.
  GlyphBitmap Paint(char32_t letter, float size, float shift = 0) const;

 private:
  float ReadAdvance(char32_t letter) const;

  std::vector<char> bytes;
  std::unique_ptr<stbtt_fontinfo> info;
  float unit = 1;
  float baseline = 0;
  std::array<float, 0x250> latin;  // cached advances of the most common letters
};

}  // namespace vantor::engine
