#pragma once
#include <string>
#include <unordered_map>

#include "engine/Graphics/FontFile.h"

namespace vantor::engine {

// The icon font: more than a thousand glyphs, each with a name such as "fire-truck" or "account-multiple".
class IconFont {
 public:
  static const IconFont& Get();

  // The glyph's code point, or 0 for an unknown name.
  char32_t Find(const std::string& name) const;
  const FontFile& Font() const { return font; }

 private:
  IconFont();

  FontFile font;
  std::unordered_map<std::string, char32_t> letters;
};

}  // namespace vantor::engine
