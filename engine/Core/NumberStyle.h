#pragma once
#include <string_view>

namespace vantor::engine {

// The separators of formats with thousands ("N0"), which only people read. All other formats are the same in every language.
struct NumberStyle {
  std::string_view Thousands = ",";
  std::string_view Point = ".";

  static NumberStyle Current;  // follows the player's language, so it survives a restart
};

inline NumberStyle NumberStyle::Current;

}  // namespace vantor::engine
