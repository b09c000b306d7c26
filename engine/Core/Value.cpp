/*
 * Implements the parts of Value that need to be compiled once: text output, type names, equality
 * of vectors, hashing and the error for a failed cast. Each of them branches on the alternative
 * that the variant holds, either through std::visit or by its index. Type names come from the
 * demangled C++ name with the namespaces cut away, so they also serve as the names of vector types
 * and in error messages.
 */
#include "engine/Core/Value.h"

#include <cxxabi.h>

#include <charconv>

#include "engine/Core/Owned.h"

namespace vantor::engine {

std::string FullTypeName(const std::type_info& type) {
  // __cxa_demangle allocates its result with malloc, hence std::free. It returns null on failure,
  // and the mangled name is used instead.
  const Owned<char, std::free> demangled(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr));
  return demangled ? demangled.get() : type.name();
}

std::string TypeName(const std::type_info& type) {
  const std::string name = FullTypeName(type);
  // Strips namespaces, also within template arguments.
  std::string result;
  for (size_t i = 0; i < name.size(); ++i) {
    if (name.compare(i, 2, "::") != 0) {
      result += name[i];
      continue;
    }
    // Drops the qualifier copied so far, back to the last '<', ',' or blank. For "a::List<b::C>",
    // "a" becomes "" and later "List<b" becomes "List<", which gives "List<C>".
    const auto start = result.find_last_of("<, ");
    result.erase(start == result.npos ? 0 : start + 1);
    ++i;
  }
  return result;
}

Value::Value() = default;
Value::Value(const Value&) = default;
Value::Value(Value&&) noexcept = default;
Value& Value::operator=(const Value&) = default;
Value& Value::operator=(Value&&) noexcept = default;
Value::~Value() = default;

Object* Value::GetObject() const {
  if (auto* owned = std::get_if<Ptr<Object>>(&data)) return owned->Get();
  if (auto* pointed = std::get_if<Ref<Object>>(&data)) return pointed->Get();
  return nullptr;
}

template <class T>
static std::string NumberText(T number) {
  // The longest results fit: a double such as -2.2250738585072014e-308 takes 24 characters.
  char buffer[32];
  auto end = std::to_chars(buffer, buffer + sizeof buffer, number).ptr;
  return {buffer, end};
}

bool VectorValue::operator==(const VectorValue& other) const {
  if (Type != other.Type) return false;
  if (!Type || Type->IsInteger) return Bits == other.Bits;
  // Floats are compared as numbers, not bits: 0.0 equals -0.0, and NaN differs even from itself.
  for (int i = 0; i < Type->Count; ++i)
    if (std::bit_cast<float>(Bits[i]) != std::bit_cast<float>(other.Bits[i])) return false;
  return true;
}

std::string VectorValue::ToText() const {
  std::string text;
  // Type must be set here, as it supplies the count.
  for (int i = 0; i < Type->Count; ++i) {
    if (i > 0) text += ' ';
    text += Type->IsInteger ? NumberText(Bits[i]) : NumberText(std::bit_cast<float>(Bits[i]));
  }
  return text;
}

namespace {

struct ToTextVisitor {
  std::string operator()(std::monostate) const { return ""; }
  std::string operator()(bool value) const { return value ? "True" : "False"; }
  std::string operator()(const std::string& value) const { return value; }
  std::string operator()(const EnumValue& value) const { return value.Type->ToName(value.Number); }
  std::string operator()(const VectorValue& value) const { return value.ToText(); }
  // Value's constructor turns a null Ptr into none, so this one is used unchecked, while a Ref may
  // be empty.
  std::string operator()(const Ptr<Object>& value) const { return value->ToText(); }
  std::string operator()(const Ref<Object>& value) const { return value ? value->ToText() : ""; }
  template <class T>
  std::string operator()(T number) const {
    return NumberText(number);
  }
};

}  // namespace

std::string Value::ToText() const { return std::visit(ToTextVisitor(), data); }

std::string Value::GetTypeName() const {
  // Must follow the order of the first seven alternatives in Value::Data, since the variant's
  // index selects the name.
  static const char* const names[] = {"none", "bool", "int", "int64", "float", "double", "string"};
  if (data.index() < std::size(names)) return names[data.index()];
  if (auto* value = std::get_if<EnumValue>(&data)) return value->Type->Name;
  if (auto* value = std::get_if<VectorValue>(&data)) return value->Type->Name;
  auto* object = GetObject();
  // typeid looks at the object itself, so this names its actual class, not the declared one.
  return object ? TypeName(typeid(*object)) : "none";
}

void Value::FailCast(const std::type_info& wanted) const {
  throw InvalidCastError("Unable to cast '" + GetTypeName() + "' to '" + TypeName(wanted) + "'");
}

}  // namespace vantor::engine

// The index of the alternative isn't mixed in, so an int and an int64 of the same number may
// collide; operator== still tells them apart.
size_t std::hash<vantor::engine::Value>::operator()(const vantor::engine::Value& value) const {
  using namespace vantor::engine;
  return std::visit(
      [](const auto& held) -> size_t {
        using T = std::decay_t<decltype(held)>;
        if constexpr (std::is_same_v<T, std::monostate>)
          return 0;
        else if constexpr (std::is_same_v<T, VectorValue>)
          return static_cast<size_t>(held.Bits[0]) * 397 ^ static_cast<size_t>(held.Bits[1]);
        else if constexpr (std::is_same_v<T, Ref<Object>>)
          return std::hash<Object*>()(held.Get());
        else
          return std::hash<T>()(held);
      },
      value.GetData());
}
