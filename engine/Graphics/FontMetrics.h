#pragma once
#include <string_view>
#include <vector>

#include "engine/Graphics/DrawList.h"
#include "engine/Graphics/FontFile.h"

namespace vantor::engine {

// How much room texts take and where their lines end; needs no window. Texts are UTF-8, sizes are heights of a line.
class FontMetrics {
 public:
  static const FontMetrics& Of(FontStyle style);

  // Of the longest line.
  float Width(std::string_view text, float size) const;
  float Height(std::string_view text, float size, float wrapWidth = 0) const;
  // Ended by line breaks and, with a width to wrap at, between words where the next one would not fit.
  std::vector<std::string_view> Lines(std::string_view text, float size, float wrapWidth = 0) const;

  // The size in which a text is painted: its own or, if it shrinks, one that fits into its area.
  static float SizeOf(const TextShape& text);

  const FontFile& Font() const { return font; }

 private:
  explicit FontMetrics(const char* file) : font(file) {}

  FontFile font;
};

}  // namespace vantor::engine
