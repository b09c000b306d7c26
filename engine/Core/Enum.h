#pragma once
#include <concepts>
#include <string>
#include <string_view>
#include <vector>

namespace vantor::engine {

// The names and numbers of one enumeration, in declaration order.
class EnumType {
 public:
  struct Entry {
    std::string Name;
    int Number;
  };
  // list is the text of the declaration: "Init, BuyItem, OpenShop = 7".
  EnumType(std::string_view name, std::string_view list);

  std::string Name;
  std::vector<Entry> Entries;

  const Entry* Find(int number) const;
  const Entry* Find(std::string_view name) const;
  // The value's name, or its number as text if it has no name.
  std::string ToName(int number) const;
};

// Defines an enumeration with name reflection. Use it at namespace scope; values may be literals or shifts (1 << 3).
#define ENUM(EnumName, ...)                                                \
  enum class EnumName : int { __VA_ARGS__ };                               \
  inline const ::vantor::engine::EnumType& DescribeEnum(EnumName) {        \
    static const ::vantor::engine::EnumType type(#EnumName, #__VA_ARGS__); \
    return type;                                                           \
  }                                                                        \
  constexpr int EndOf(EnumName) {                                          \
    enum { __VA_ARGS__, AfterLast };                                       \
    return AfterLast;                                                      \
  }

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires(E value) {
  { DescribeEnum(value) } -> std::same_as<const EnumType&>;
};

template <NamedEnum E>
std::string ToName(E value) {
  return DescribeEnum(value).ToName(static_cast<int>(value));
}

template <NamedEnum E>
bool FromName(std::string_view name, E& value) {
  const auto* entry = DescribeEnum(E()).Find(name);
  if (entry) value = static_cast<E>(entry->Number);
  return entry != nullptr;
}

// All values in declaration order.
template <NamedEnum E>
const std::vector<E>& ValuesOf() {
  static const std::vector<E> values = [] {
    std::vector<E> all;
    for (const auto& entry : DescribeEnum(E()).Entries) all.push_back(static_cast<E>(entry.Number));
    return all;
  }();
  return values;
}

// For enumerations whose values are single bits.
template <NamedEnum E>
constexpr bool HasFlag(E set, E flag) {
  return (static_cast<int>(set) & static_cast<int>(flag)) == static_cast<int>(flag);
}
template <NamedEnum E>
constexpr E operator|(E a, E b) {
  return static_cast<E>(static_cast<int>(a) | static_cast<int>(b));
}

// A value of any enumeration, tagged with its type, so values of different enumerations never compare equal.
struct EnumValue {
  EnumValue() = default;
  template <NamedEnum E>
  EnumValue(E value) : Type(&DescribeEnum(value)), Number(static_cast<int>(value)) {}

  const EnumType* Type = nullptr;
  int Number = 0;

  bool operator==(const EnumValue&) const = default;
  explicit operator bool() const { return Type != nullptr; }
  // "ShopAction.BuyItem"
  std::string ToText() const;
};

}  // namespace vantor::engine

template <>
struct std::hash<vantor::engine::EnumValue> {
  size_t operator()(const vantor::engine::EnumValue& value) const {
    return (reinterpret_cast<size_t>(value.Type) >> 4) * 31 + static_cast<size_t>(value.Number);
  }
};
