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

// Fills placeholders: "{0}", "{1,5}" right-aligned and "{1,-5}" left-aligned in a width, "{0:00.0}" with a number's form; a doubled
// brace stands for one. Throws a FormatError where the pattern is broken or an argument is missing, so patterns may come from texts.
std::string Format(std::string_view pattern, std::span<const FormatArgument> arguments);

inline std::string Format(std::string_view pattern, std::initializer_list<FormatArgument> arguments) {
  return Format(pattern, std::span(arguments.begin(), arguments.size()));
}

template <std::convertible_to<FormatArgument>... Arguments>
std::string Format(std::string_view pattern, const Arguments&... arguments) {
  return Format(pattern, std::initializer_list<FormatArgument>{arguments...});
}

// A number in a form: "0.00", "#,##0.#", or a letter with digits: "D2" whole numbers, "F1" decimals, "N0" with thousands separated.
// Everything else is written as it is. Numbers look the same in every language.
std::string FormatValue(const FormatArgument& value, std::string_view form = "");

}  // namespace vantor::engine
