#pragma once
#include <string_view>
#include <vector>

#include "engine/Graphics/DrawList.h"
#include "engine/Graphics/FontFile.h"

namespace vantor::engine {

// Measures texts and breaks them into lines; needs no window. Texts are UTF-8 and sizes are line heights.
class FontMetrics {
 public:
  static const FontMetrics& Get();

  // The width of the longest line.
  float Width(std::string_view text, float size) const;
  float Height(std::string_view text, float size, float wrapWidth = 0) const;
  // Splits at line breaks and, if a wrap width is given, between words.
  std::vector<std::string_view> Lines(std::string_view text, float size, float wrapWidth = 0) const;
  // Whether a word was longer than its line.
  static bool CutsAWord(const std::vector<std::string_view>& lines);

  // The size at which a text is painted: its own or, with Shrink, one that fits its area.
  static float SizeOf(const TextShape& text);
  // Gives a text that size, and ends it with "…" if it still leaves its area.
  static void Fit(TextShape& text);
  // The lines that are painted at this size. In a short text, the last one is not left nearly empty.
  static std::vector<std::string_view> LinesOf(const TextShape& text, float size);

  const FontFile& Font() const { return font; }

 private:
  FontMetrics();

  FontFile font;
};

}  // namespace vantor::engine
