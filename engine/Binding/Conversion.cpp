#include "engine/Binding/Conversion.h"

#include "engine/Core/TextFormat.h"
#include "engine/Core/TextValue.h"

namespace vantor::engine {

bool ToBool(const Value& value) {
  if (const auto* text = std::get_if<std::string>(&value.GetData())) return !text->empty();
  return value.Is<Ptr<Object>>() || std::get_if<VectorValue>(&value.GetData()) || ToNumber(value) != 0;
}

double ToNumber(const Value& value) {
  return std::visit(
      [](const auto& held) -> double {
        using T = std::decay_t<decltype(held)>;
        if constexpr (std::is_arithmetic_v<T>) return static_cast<double>(held);
        if constexpr (std::is_same_v<T, EnumValue>) return held.Number;
        if constexpr (std::is_same_v<T, std::string>) return ParseNumber<double>(held).value_or(0);
        return 0;
      },
      value.GetData());
}

Value ConvertLike(const Value& value, const Value& other) {
  return std::visit(
      [&](const auto& held) -> Value {
        using T = std::decay_t<decltype(held)>;
        if constexpr (std::is_same_v<T, bool>) return ToBool(value);
        if constexpr (std::is_integral_v<T>) return Value(static_cast<T>(std::llround(ToNumber(value))));
        if constexpr (std::is_floating_point_v<T>) return static_cast<T>(ToNumber(value));
        if constexpr (std::is_same_v<T, std::string>) return value.ToText();
        return value;
      },
      other.GetData());
}

static FormatArgument ToArgument(const Value& value, std::string& text) {
  return std::visit(
      [&](const auto& held) -> FormatArgument {
        using T = std::decay_t<decltype(held)>;
        if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string>)
          return held;
        else
          return text = value.ToText();
      },
      value.GetData());
}

std::string FormatValues(const std::string& pattern, const std::vector<Value>& values) {
  if (pattern.empty()) return values.empty() ? "" : values.front().ToText();
  std::vector<std::string> texts(values.size());
  std::vector<FormatArgument> arguments;
  for (size_t i = 0; i < values.size(); ++i) arguments.push_back(ToArgument(values[i], texts[i]));
  return Format(pattern, arguments);
}

}  // namespace vantor::engine
