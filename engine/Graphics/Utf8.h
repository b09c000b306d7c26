#pragma once
#include <string_view>

namespace vantor::engine {

// Removes and returns the first code point of a non-empty UTF-8 string. Each invalid byte reads as U+FFFD.
char32_t TakeLetter(std::string_view& text);

}  // namespace vantor::engine
