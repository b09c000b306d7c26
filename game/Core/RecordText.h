#pragma once
#include <initializer_list>
#include <ranges>

#include "engine/Core/Value.h"

namespace vantor::core {

// How event data tells the log what it holds: RecordText({{"Id", EntityId}, {"IsValid", IsValid}}) gives "Id: 12, IsValid: True".
std::string RecordText(std::initializer_list<std::pair<const char*, Value>> values);

// "[1, 2, 3]". Lists within the list and the entries of a map look the same.
template <class T>
std::string ListText(const T& item) {
  if constexpr (requires { item.second; }) {
    return "[" + ListText(item.first) + ", " + ListText(item.second) + "]";
  } else if constexpr (std::ranges::range<T> && !std::is_convertible_v<T, std::string>) {
    std::string text;
    for (const auto& each : item) text += (text.empty() ? "" : ", ") + ListText(each);
    return "[" + text + "]";
  } else {
    return Value(item).ToText();
  }
}

}  // namespace vantor::core
