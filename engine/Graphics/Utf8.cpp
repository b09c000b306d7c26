#include "engine/Graphics/Utf8.h"

#include <algorithm>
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

static bool IsControl(char32_t letter) {
  constexpr std::pair<char32_t, char32_t> Ranges[] = {{0, 0x1f},        {0x7f, 0x9f},     {0xad, 0xad},     {0x200b, 0x200f},
                                                      {0x2028, 0x202e}, {0x2060, 0x206f}, {0xfeff, 0xfeff}, {0xe0000, 0xe007f}};
  return std::ranges::any_of(Ranges, [&](const auto& range) { return letter >= range.first && letter <= range.second; });
}

std::string ToReadable(std::string_view text, bool keepsLines) {
  constexpr size_t Longest = 2000;  // in bytes
  std::string readable;
  while (!text.empty() && readable.size() < Longest) {
    const std::string_view before = text;
    const char32_t letter = TakeLetter(text);
    if (!IsControl(letter) || (letter == '\n' && keepsLines))
      readable += before.substr(0, before.size() - text.size());
    else if (!readable.ends_with(' '))
      readable += ' ';
  }
  return text.empty() ? readable : readable + "…";
}

}  // namespace vantor::engine
