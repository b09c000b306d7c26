#pragma once
#include <string>
#include <string_view>

namespace vantor::engine {

// Removes and returns the first code point of a non-empty UTF-8 string. Each invalid byte reads as U+FFFD.
char32_t TakeLetter(std::string_view& text);

// Makes a text that others may have written fit for a label: without letters that control or hide something, and not endless.
std::string ToReadable(std::string_view text, bool keepsLines);

}  // namespace vantor::engine
