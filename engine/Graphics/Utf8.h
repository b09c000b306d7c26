#pragma once
#include <string_view>

namespace vantor::engine {

// Takes the first letter off a UTF-8 text that is not empty. Broken bytes read as U+FFFD, one by one.
char32_t TakeLetter(std::string_view& text);

}  // namespace vantor::engine
