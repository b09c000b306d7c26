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
  // The same number of lines, but in a short text without a nearly empty last one.
  std::vector<std::string_view> BalancedLines(std::string_view text, float size, float wrapWidth) const;

  // The size at which a text is painted: its own or, with Shrink, one that fits its area.
  static float SizeOf(const TextShape& text);

  const FontFile& Font() const { return font; }

 private:
  FontMetrics();

  FontFile font;
};

}  // namespace vantor::engine
