#pragma once
#include <string_view>

namespace vantor::core {

// The length in UTF-16 code units, as the server counts it: emoji and other rare characters count as two.
inline int GetTextLength(std::string_view text) {
  int length = 0;
  for (const char character : text) {
    const auto byte = static_cast<unsigned char>(character);
    if ((byte & 0xC0) != 0x80) length += byte >= 0xF0 ? 2 : 1;
  }
  return length;
}

}  // namespace vantor::core
