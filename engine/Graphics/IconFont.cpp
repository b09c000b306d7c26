/*
 * Loads the icon font and builds a table from icon names to code points by scanning its style
 * sheet line by line. Both are loaded once, at the first call of Get.
 */
#include "engine/Graphics/IconFont.h"

#include <fstream>

namespace vantor::engine {

const IconFont& IconFont::Get() {
  static const IconFont font;
  return font;
}

// The font comes with a CSS file that lists its glyphs: .mdi-fire:before { content: "\F238";
IconFont::IconFont() : font("/usr/share/fonts/truetype/materialdesignicons-webfont/materialdesignicons-webfont.ttf") {
  const std::string selector = ".mdi-", content = "content: \"\\";
  std::ifstream styles("/usr/share/fonts-materialdesignicons-webfont/css/materialdesignicons.css");
  std::string name;
  for (std::string line; std::getline(styles, line);) {
    // The name is remembered because the content may follow on a later line. From
    // ".mdi-fire:before" it takes "fire".
    if (line.starts_with(selector)) name = line.substr(selector.size(), line.find(':') - selector.size());
    size_t start = line.find(content);
    // The number is hexadecimal, and stoul stops at the closing quote.
    if (start != std::string::npos) letters[name] = std::stoul(line.substr(start + content.size()), nullptr, 16);
  }
}

char32_t IconFont::Find(const std::string& name) const {
  auto found = letters.find(name);
  return found == letters.end() ? 0 : found->second;
}

}  // namespace vantor::engine
