#pragma once
#include <charconv>
#include <optional>

#include "engine/Core/ValueType.h"

namespace vantor::engine {

// Parses a field from plain text, as found in scene files and tables: "true", "-3", "0.5 2", "#ff8a2b", an enumerator's name, or "a, b" for
// a list. Throws a FormatError that says what was expected.
void ReadText(std::string_view text, const ValueType& type, void* field);

template <class T>
T FromText(std::string_view text) {
  T value{};
  ReadText(text, ValueTypeOf<T>(), &value);
  return value;
}

std::string_view Trim(std::string_view text);
std::vector<std::string> Split(std::string_view text, char separator);  // the pieces are trimmed
std::string ReplaceAll(std::string text, std::string_view from, std::string_view to);

// Only ASCII letters have a case here.
std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);
std::string FirstLetterToUpper(std::string text);
std::string SplitByCapitalLetters(std::string_view name);  // "XMLFileName2" becomes "XML File Name 2"
bool ContainsIgnoringCase(std::string_view text, std::string_view part);

// Parses the whole text as a number, allowing surrounding blanks and a leading plus; nullopt if it is invalid or out of range.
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
