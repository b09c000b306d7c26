#pragma once
#include <charconv>
#include <optional>

#include "engine/Core/ValueType.h"

namespace vantor::engine {

// Fields from plain text, as scene files and tables hold it: "true", "-3", "0.5 2", "#ff8a2b", an enumeration's name,
// "a, b" for a list. Throws a FormatError that says what was expected.
void ReadText(std::string_view text, const ValueType& type, void* field);

template <class T>
T FromText(std::string_view text) {
  T value{};
  ReadText(text, ValueTypeOf<T>(), &value);
  return value;
}

std::string_view Trim(std::string_view text);
std::vector<std::string> Split(std::string_view text, char separator);  // the pieces are trimmed

// The number that fills the whole text, apart from blanks around it and a leading plus; none if it does not fit the type.
template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
  text = Trim(text);
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  Number number{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  return number;
}

}  // namespace vantor::engine
