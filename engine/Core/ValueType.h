/*
 * Describes the type of a field at run time, as a table of functions that work on untyped
 * addresses, so that code without templates can read, fill, copy or walk a field of a described
 * type. ValueTypeOf builds one description per type on first use. Describe chooses the kind at
 * compile time and sets the functions which that kind supports; the others stay null, so callers
 * must check the kind or the pointer first. Holders lead on to their contents through Element and
 * Key, and classes to their members through Record.
 */
#pragma once
#include <functional>
#include <map>
#include <optional>
#include <set>
#include <unordered_map>

#include "engine/Core/Value.h"

namespace vantor::engine {

// Declared here and defined in TypeInfo.h, which itself includes this header.
class TypeInfo;
template <class T>
const TypeInfo& TypeOf();

enum class ValueKind { Bool, Int, Long, Float, Double, Text, Enum, Vector, Any, List, Map, Optional, Record, Pointer, Reference };

// The type of a described field. Each data format has one reader and one writer that work on this description, for all classes.
struct ValueType {
  using Visitor = std::function<void(const void* key, void* element)>;

  ValueKind Kind;
  std::string Name;
  const EnumType* Enumeration = nullptr;
  const VectorType* Vector = nullptr;
  // These three are functions, not pointers to finished descriptions, so a nested type is looked
  // up when needed. A class that holds a list of pointers to its own class could otherwise not be
  // described without endless recursion.
  const TypeInfo& (*Record)() = nullptr;    // Record, Pointer and Reference: the declared class
  const ValueType& (*Element)() = nullptr;  // List, Map, Optional and Pointer
  const ValueType& (*Key)() = nullptr;      // Map

  // List, Map and Optional hold other values:
  void (*Visit)(void* holder, const Visitor& visitor) = nullptr;
  // Null for a list without emplace_back, such as a set. With a vector, the returned address is
  // valid until the next Add, which may move the elements.
  void* (*Add)(void* holder, const void* key) = nullptr;  // adds a default element; for a Map, under the key
  void (*Clear)(void* holder) = nullptr;

  // Null if the type can't be copy-assigned.
  void (*Copy)(void* to, const void* from) = nullptr;

  // For every type that fits into a Value:
  Value (*Get)(const void* field) = nullptr;
  // None resets the field to its default. A List has Set but no Get; Map, Optional and Record have
  // neither.
  void (*Set)(void* field, const Value& value) = nullptr;  // throws if the value has the wrong type
};

template <class T>
const ValueType& ValueTypeOf();

// Calls visitor with a reference to a field of the kind Int, Long, Float or Double.
template <class Visitor>
auto VisitNumber(const ValueType& type, void* field, Visitor visitor) {
  // The visitor must compile for all four types and return the same type for each. Any other kind
  // would be treated as a double, so check the kind before calling.
  if (type.Kind == ValueKind::Int) return visitor(*static_cast<int*>(field));
  if (type.Kind == ValueKind::Long) return visitor(*static_cast<int64_t*>(field));
  if (type.Kind == ValueKind::Float) return visitor(*static_cast<float*>(field));
  return visitor(*static_cast<double*>(field));
}

// Calls visitor with the index of each component of a Vector field and a reference to it.
template <class Visitor>
void VisitComponents(const ValueType& type, void* field, Visitor visitor) {
  // VectorLike admits only types of Count times 4 bytes, so the components can be indexed like an
  // array: a glm::vec3 has 12 bytes and the indices 0 to 2.
  for (int i = 0; i < type.Vector->Count; ++i)
    if (type.Vector->IsInteger)
      visitor(i, static_cast<int*>(field)[i]);
    else
      visitor(i, static_cast<float*>(field)[i]);
}

namespace detail {

template <class T, template <class...> class Template>
inline constexpr bool IsA = false;
template <template <class...> class Template, class... Arguments>
inline constexpr bool IsA<Template<Arguments...>, Template> = true;

// The cast is unchecked: field must be the address of a T.
template <class T>
T& At(void* field) {
  return *static_cast<T*>(field);
}
template <class T>
const T& At(const void* field) {
  return *static_cast<const T*>(field);
}

template <class T>
void DescribeAsValue(ValueType& type) {
  type.Get = [](const void* field) { return Value(*static_cast<const T*>(field)); };
  // As converts nothing, so an int given to a float field throws, and it does so before the field
  // is changed.
  type.Set = [](void* field, const Value& value) { At<T>(field) = value.IsNone() ? T() : value.As<T>(); };
}

template <class T>
void DescribeList(ValueType& type) {
  using Element = typename T::value_type;
  static_assert(!std::is_same_v<Element, bool>, "a list of bools has no elements to point at");
  type.Kind = ValueKind::List;
  type.Element = &ValueTypeOf<Element>;
  type.Clear = [](void* list) { At<T>(list).clear(); };
  type.Visit = [](void* list, const ValueType::Visitor& visitor) {
    // The elements of a set are const, and the cast lets them share the visitor's signature.
    // Changing one in place could break the order of the set.
    for (auto& element : At<T>(list)) visitor(nullptr, const_cast<Element*>(&element));
  };
  if constexpr (requires(T list) { list.emplace_back(); })
    type.Add = [](void* list, const void*) -> void* { return &At<T>(list).emplace_back(); };
  // As a Value it is a shared list; the field takes a copy.
  type.Set = [](void* list, const Value& value) {
    // Emptied before the value is examined, so the list ends up empty for none and also when As
    // throws.
    At<T>(list).clear();
    if (value.IsNone()) return;
    const auto shared = value.As<Ptr<List<Element>>>();
    // A vector, or a List, which derives from one, is assigned as a whole. A set inserts the
    // elements and drops duplicates: 3, 1, 3 becomes 1, 3.
    if constexpr (std::is_base_of_v<std::vector<Element>, T>)
      static_cast<std::vector<Element>&>(At<T>(list)) = *shared;
    else
      At<T>(list).insert(shared->begin(), shared->end());
  };
}

template <class T>
void DescribeMap(ValueType& type) {
  using Key = typename T::key_type;
  type.Kind = ValueKind::Map;
  type.Key = &ValueTypeOf<Key>;
  type.Element = &ValueTypeOf<typename T::mapped_type>;
  type.Clear = [](void* map) { At<T>(map).clear(); };
  type.Visit = [](void* map, const ValueType::Visitor& visitor) {
    for (auto& [key, element] : At<T>(map)) visitor(&key, &element);
  };
  // A key that is already present keeps its element, so the caller gets the old content here
  // instead of a default.
  type.Add = [](void* map, const void* key) -> void* { return &At<T>(map)[*static_cast<const Key*>(key)]; };
}

template <class T>
void DescribePointer(ValueType& type) {
  using Record = std::remove_reference_t<decltype(*std::declval<T>())>;
  type.Kind = IsA<T, Ptr> ? ValueKind::Pointer : ValueKind::Reference;
  type.Record = &TypeOf<Record>;
  // A Ptr also describes the object it points at as a value of its own; a Ref leaves Element null.
  if constexpr (IsA<T, Ptr>) type.Element = &ValueTypeOf<Record>;
  DescribeAsValue<T>(type);
}

template <class T>
ValueType Describe() {
  // Any is a starting value that remains for Value alone, as the last branch below rejects other
  // types. The order of the tests matters: strings, optionals and maps have a value_type too, so
  // they must be recognised before lists.
  ValueType type{ValueKind::Any, TypeName<T>()};
  if constexpr (std::is_copy_assignable_v<T>) type.Copy = [](void* to, const void* from) { At<T>(to) = *static_cast<const T*>(from); };
  if constexpr (std::is_same_v<T, bool>)
    type.Kind = ValueKind::Bool;
  else if constexpr (std::is_same_v<T, int>)
    type.Kind = ValueKind::Int;
  else if constexpr (std::is_same_v<T, int64_t>)
    type.Kind = ValueKind::Long;
  else if constexpr (std::is_same_v<T, float>)
    type.Kind = ValueKind::Float;
  else if constexpr (std::is_same_v<T, double>)
    type.Kind = ValueKind::Double;
  else if constexpr (std::is_same_v<T, std::string>)
    type.Kind = ValueKind::Text;
  else if constexpr (NamedEnum<T>)
    type.Kind = ValueKind::Enum, type.Enumeration = &DescribeEnum(T());
  else if constexpr (VectorLike<T>)
    type.Kind = ValueKind::Vector, type.Vector = &DescribeVector<T>();
  else if constexpr (IsA<T, Ptr> || IsA<T, Ref>)
    DescribePointer<T>(type);
  else if constexpr (IsA<T, std::optional>) {
    type.Kind = ValueKind::Optional;
    type.Element = &ValueTypeOf<typename T::value_type>;
    type.Clear = [](void* field) { At<T>(field).reset(); };
    // A value already held is destroyed first, so Add starts again from a default.
    type.Add = [](void* field, const void*) -> void* { return &At<T>(field).emplace(); };
    type.Visit = [](void* field, const ValueType::Visitor& visitor) {
      // An empty optional makes no call at all.
      if (auto& held = At<T>(field)) visitor(nullptr, &*held);
    };
  } else if constexpr (requires { typename T::mapped_type; })
    DescribeMap<T>(type);
  else if constexpr (std::is_base_of_v<Object, T> && !requires { typename T::value_type; })
    type.Kind = ValueKind::Record, type.Record = &TypeOf<T>;
  else if constexpr (requires { typename T::value_type; })
    DescribeList<T>(type);
  else
    static_assert(std::is_same_v<T, Value>, "this type can't be a described field");

  if constexpr (std::is_same_v<T, int64_t>) {
    type.Get = [](const void* field) { return Value(*static_cast<const int64_t*>(field)); };
    type.Set = [](void* field, const Value& value) { At<int64_t>(field) = value.IsNone() ? 0 : value.As<int64_t>(); };
  } else if constexpr (std::is_same_v<T, Value>) {
    type.Get = [](const void* field) { return *static_cast<const Value*>(field); };
    // A Value field accepts every content, so there is no type to check and none is stored as it
    // is.
    type.Set = [](void* field, const Value& value) { At<Value>(field) = value; };
  } else if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string> || NamedEnum<T> || VectorLike<T>) {
    DescribeAsValue<T>(type);
  }
  return type;
}

}  // namespace detail

template <class T>
const ValueType& ValueTypeOf() {
  // One static per type, so its address stays the same and may be kept.
  static const ValueType type = detail::Describe<T>();
  return type;
}

// The most common instantiations are compiled once.
extern template const ValueType& ValueTypeOf<bool>();
extern template const ValueType& ValueTypeOf<int>();
extern template const ValueType& ValueTypeOf<int64_t>();
extern template const ValueType& ValueTypeOf<float>();
extern template const ValueType& ValueTypeOf<std::string>();
extern template const ValueType& ValueTypeOf<glm::vec2>();
extern template const ValueType& ValueTypeOf<glm::vec3>();
extern template const ValueType& ValueTypeOf<Value>();
extern template const ValueType& ValueTypeOf<std::vector<int>>();
extern template const ValueType& ValueTypeOf<std::vector<float>>();
extern template const ValueType& ValueTypeOf<std::vector<std::string>>();
extern template const ValueType& ValueTypeOf<std::map<std::string, int>>();

}  // namespace vantor::engine
