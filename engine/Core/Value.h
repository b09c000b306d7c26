#pragma once
#include <array>
#include <cstring>
#include <glm/glm.hpp>
#include <optional>
#include <string>
#include <variant>
#include <vector>

#include "engine/Core/Enum.h"
#include "engine/Core/Object.h"

namespace vantor::engine {

// Small groups of numbers that are passed by value, such as Vector2I and colours. Specialise VectorTraits to add one.
template <class T>
struct VectorTraits;
template <int N, class C>
struct VectorTraits<glm::vec<N, C>> {
  using Component = C;
  static constexpr int Count = N;
};
template <>
struct VectorTraits<glm::quat> {
  using Component = float;
  static constexpr int Count = 4;
};
template <class T>
concept VectorLike = requires { VectorTraits<T>::Count; } && sizeof(T) == VectorTraits<T>::Count * 4 && sizeof(T) <= 16;

struct VectorType {
  std::string Name;
  bool IsInteger;
  int Count;
};
template <VectorLike T>
const VectorType& DescribeVector();

struct VectorValue {
  const VectorType* Type = nullptr;
  std::array<int32_t, 4> Bits{};  // the bit pattern of each component

  bool operator==(const VectorValue&) const;
  std::string ToText() const;  // "1 2.5 3"
};

// A shared list: receivers see later changes.
template <class T>
struct List : Object, std::vector<T> {
  using std::vector<T>::vector;
  std::string ToText() const override;  // "[1, 2, 3]"
};

std::string FullTypeName(const std::type_info& type);  // "vantor::shop::RewardData"
// The short name of a class, without namespaces: "RewardData".
std::string TypeName(const std::type_info& type);
template <class T>
std::string TypeName() {
  return TypeName(typeid(T));
}

// What events, attribute tables and bindings carry. It keeps the exact type: a 64-bit int is not an int.
class Value {
 public:
  using Data =
      std::variant<std::monostate, bool, int, int64_t, float, double, std::string, EnumValue, VectorValue, Ptr<Object>, Ref<Object>>;

  // Compiled once, since values are passed about everywhere.
  Value();
  Value(const Value&);
  Value(Value&&) noexcept;
  Value& operator=(const Value&);
  Value& operator=(Value&&) noexcept;
  ~Value();

  Value(std::nullptr_t) {}
  template <class T>
    requires std::same_as<T, bool> || std::same_as<T, int> || std::same_as<T, float> || std::same_as<T, double> ||
             std::same_as<T, std::string> || std::same_as<T, EnumValue> || std::same_as<T, VectorValue>
  Value(T value) : data(std::move(value)) {}
  // Explicit, so that a size or a timestamp is not passed by accident where an int is expected.
  template <class T>
    requires std::same_as<T, int64_t> || std::same_as<T, long long>
  explicit Value(T value) : data(static_cast<int64_t>(value)) {}
  Value(const char* text) : data(std::string(text)) {}
  template <NamedEnum E>
  Value(E value) : data(EnumValue(value)) {}
  template <VectorLike T>
  Value(const T& value) : data(VectorValue{&DescribeVector<T>()}) {
    std::memcpy(std::get<VectorValue>(data).Bits.data(), &value, sizeof(T));
  }
  template <class T>
  Value(const Ptr<T>& object) {
    if (object) data = Ptr<Object>(object);
  }
  template <class T>
  Value(const Ref<T>& object) : data(Ref<Object>(object)) {}

  bool IsNone() const { return data.index() == 0; }
  explicit operator bool() const { return !IsNone(); }
  const Data& GetData() const { return data; }

  template <class T>
  bool Is() const {
    return Read<T>().has_value();
  }
  // The value as exactly this type, or a record as one of its base classes. On a mismatch it throws, naming both types.
  template <class T>
  T As() const {
    auto value = Read<T>();
    if (!value) FailCast(typeid(T));
    return *std::move(value);
  }
  template <class T>
  T AsOr(T otherwise) const {
    return Read<T>().value_or(std::move(otherwise));
  }

  // Compares type and content; objects are compared by identity.
  bool operator==(const Value& other) const = default;
  std::string ToText() const;
  std::string GetTypeName() const;

 private:
  template <class T>
  struct Pointee;
  template <class T>
  struct Pointee<Ptr<T>> {
    using Type = T;
  };
  template <class T>
  struct Pointee<Ref<T>> {
    using Type = T;
  };

  Object* GetObject() const;  // null unless the value is a Ptr or a Ref

  template <class T>
  std::optional<T> Read() const {
    if constexpr (requires { typename Pointee<T>::Type; }) {
      if (auto* object = dynamic_cast<typename Pointee<T>::Type*>(GetObject())) return T(object);
    } else if constexpr (NamedEnum<T>) {
      if (auto* value = std::get_if<EnumValue>(&data); value && value->Type == &DescribeEnum(T())) return static_cast<T>(value->Number);
    } else if constexpr (VectorLike<T>) {
      if (auto* value = std::get_if<VectorValue>(&data); value && value->Type == &DescribeVector<T>()) {
        T result{};
        std::memcpy(static_cast<void*>(&result), value->Bits.data(), sizeof(T));
        return result;
      }
    } else {
      if (auto* value = std::get_if<T>(&data)) return *value;
    }
    return std::nullopt;
  }
  [[noreturn]] void FailCast(const std::type_info& wanted) const;

  Data data;
};

template <class T>
std::string List<T>::ToText() const {
  if constexpr (!std::is_constructible_v<Value, const T&>) {
    return Object::ToText();
  } else {
    std::string text = "[";
    for (const T& item : *this) text += (text.size() == 1 ? "" : ", ") + Value(item).ToText();
    return text + "]";
  }
}

template <VectorLike T>
const VectorType& DescribeVector() {
  static const VectorType type{TypeName<T>(), std::is_integral_v<typename VectorTraits<T>::Component>, VectorTraits<T>::Count};
  return type;
}

}  // namespace vantor::engine

template <>
struct std::hash<vantor::engine::Value> {
  size_t operator()(const vantor::engine::Value& value) const;
};
