#include "engine/Graphics/Utf8.h"

#include <bit>

namespace vantor::engine {

char32_t TakeLetter(std::string_view& text) {
  constexpr char32_t Broken = 0xfffd;
  constexpr char32_t Smallest[] = {0, 0, 0x80, 0x800, 0x10000};  // by length; overlong encodings are invalid

  unsigned char first = text.front();
  int length = std::countl_one(first);
  char32_t letter = first & (0x7f >> length);
  bool broken = length == 1 || length > 4 || text.size() < size_t(length);
  for (int i = 1; i < length && !broken; ++i) {
    unsigned char next = text[i];
    broken = next >> 6 != 2;
    letter = letter << 6 | (next & 0x3f);
  }
  broken = broken || letter < Smallest[length] || letter > 0x10ffff || letter >> 11 == 0x1b;
  text.remove_prefix(broken || length == 0 ? 1 : length);
  return broken ? Broken : letter;
}

}  // namespace vantor::engine
