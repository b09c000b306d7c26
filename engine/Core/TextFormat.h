#pragma once
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <span>
#include <string>
#include <string_view>
#include <variant>

namespace vantor::engine {

// An argument of Format. It does not own its text, so it must not outlive the call.
class FormatArgument {
 public:
  using Data = std::variant<std::string_view, bool, int64_t, float, double>;

  FormatArgument(const char* text) : data(std::string_view(text)) {}
  FormatArgument(std::string_view text) : data(text) {}
  FormatArgument(const std::string& text) : data(std::string_view(text)) {}
  FormatArgument(bool value) : data(value) {}
  FormatArgument(float value) : data(value) {}
  FormatArgument(double value) : data(value) {}
  FormatArgument(std::integral auto value) : data(static_cast<int64_t>(value)) {}

  const Data& GetData() const { return data; }

 private:
  Data data;
};

// Fills placeholders: "{0}"; "{1,5}" and "{1,-5}" align right and left in a width; "{0:00.0}" formats a number; a doubled brace is a
// literal one. A broken pattern or a missing argument throws a FormatError, so patterns may safely come from localised texts.
std::string Format(std::string_view pattern, std::span<const FormatArgument> arguments);

inline std::string Format(std::string_view pattern, std::initializer_list<FormatArgument> arguments) {
  return Format(pattern, std::span(arguments.begin(), arguments.size()));
}

template <std::convertible_to<FormatArgument>... Arguments>
std::string Format(std::string_view pattern, const Arguments&... arguments) {
  return Format(pattern, std::initializer_list<FormatArgument>{arguments...});
}

// Formats a number with a pattern ("0.00", "#,##0.#") or a letter and a digit count: "D2" for integers, "F1" for fixed decimals, "N0" with
// thousands separators, which follow the player's language. Other values are written unchanged.
std::string FormatValue(const FormatArgument& value, std::string_view form = "");

}  // namespace vantor::engine
