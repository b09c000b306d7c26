#pragma once
#include <array>
#include <cstdint>
#include <filesystem>
#include <memory>
#include <vector>

struct stbtt_fontinfo;

namespace vantor::engine {

// The painted form of one letter: how much of each pixel it covers.
struct GlyphBitmap {
  int Width = 0;
  int Height = 0;
  int Left = 0;  // from the pen's place
  int Top = 0;   // from the base line, up is negative
  std::vector<uint8_t> Coverage;
};

// A TrueType font. Sizes are heights of a line in pixels.
class FontFile {
 public:
  explicit FontFile(const std::filesystem::path& file);
  ~FontFile();

  bool Has(char32_t letter) const;
  // How far a letter moves the pen, and where the base line lies below the line's top, both for a line of height 1.
  float Advance(char32_t letter) const;
  float Baseline() const { return baseline; }

  // shift: part of a pixel by which the letter lies further to the right
  GlyphBitmap Paint(char32_t letter, float size, float shift = 0) const;

 private:
  float ReadAdvance(char32_t letter) const;

  std::vector<char> bytes;
  std::unique_ptr<stbtt_fontinfo> info;
  float unit = 1;
  float baseline = 0;
  std::array<float, 0x250> latin;  // the advances that are asked for all the time
};

}  // namespace vantor::engine
