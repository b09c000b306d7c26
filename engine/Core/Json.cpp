/*
 * Moves values between JSON and described C++ fields in both directions, driven by the ValueType
 * of each field. ReadJson on an Object walks the members of its type, looks each field up in the
 * JSON and hands it to ReadJson on a ValueType, which switches on the kind and recurses into
 * elements, entries and nested records. WriteJson mirrors this path with the same two overloads. A
 * mismatch deep inside throws a FormatError, and each enclosing record puts its member name in
 * front as the error passes. ParseJson bounds the depth of this recursion for the text it parses.
 */
#include "engine/Core/Json.h"

#include <strings.h>

#include <nlohmann/json.hpp>

#include "engine/Core/RoundTo.h"
#include "engine/Core/TextValue.h"

namespace vantor::engine {

using Json = nlohmann::json;

namespace {

[[noreturn]] void Fail(const Json& json, const ValueType& type) {
  throw FormatError("a " + std::string(json.type_name()) + " can't be read as " + type.Name);
}

// Booleans count as 0 or 1 and an empty string as zero; other strings must parse completely as T.
template <class T>
T ReadJsonNumber(const Json& json, const ValueType& type) {
  if (json.is_boolean()) return static_cast<T>(json.get<bool>());
  if (json.is_string()) {
    const auto& text = json.get_ref<const std::string&>();
    if (text.empty()) return {};
    const auto number = ParseNumber<T>(text);
    if (!number) Fail(json, type);
    return *number;
  }
  if (!json.is_number()) Fail(json, type);
  if constexpr (std::is_integral_v<T>) {
    // Whole-number fields accept fractions and round them, halves to even: 2.5 becomes 2 and 3.5
    // becomes 4. A result outside T throws.
    if (json.is_number_float()) {
      const auto rounded = RoundTo<T>(json.get<double>());
      if (!rounded) Fail(json, type);
      return *rounded;
    }
    // The parser keeps unsigned and signed integers apart, so each is compared in its own type.
    // 3000000000 throws for a 32-bit field instead of wrapping to a negative number.
    if (!(json.is_number_unsigned() ? std::in_range<T>(json.get<uint64_t>()) : std::in_range<T>(json.get<int64_t>()))) Fail(json, type);
  }
  return json.get<T>();
}

// Strings match only the spellings below, so "TRUE" throws, while an empty string is false. Any
// number but zero is true.
bool ReadBool(const Json& json, const ValueType& type) {
  if (json.is_boolean()) return json.get<bool>();
  if (json.is_number()) return json.get<double>() != 0;
  if (json == "true" || json == "True" || json == "1") return true;
  if (json == "false" || json == "False" || json == "0" || json == "") return false;
  Fail(json, type);
}

// A string that is no known name may still hold a number, as in "3". Numbers are not checked
// against the enumeration, so values without a name survive.
int ReadEnum(const Json& json, const ValueType& type) {
  if (json.is_string())
    if (const auto* entry = type.Enumeration->Find(std::string_view(json.get_ref<const std::string&>()))) return entry->Number;
  return ReadJsonNumber<int>(json, type);
}

// A newer program may have written names that this one doesn't know. They must not cost the entries beside them.
bool IsUnknownName(const std::string& name, const ValueType& type) {
  return type.Kind == ValueKind::Enum && !type.Enumeration->Find(std::string_view(name)) && !ParseNumber<int>(name);
}

// The array must have exactly as many numbers as the vector has components; a shorter one is not
// filled up with zeros.
void ReadVector(const Json& json, const ValueType& type, void* field) {
  if (!json.is_array() || json.size() != static_cast<size_t>(type.Vector->Count)) Fail(json, type);
  VisitComponents(type, field, [&]<class T>(int i, T& component) { component = ReadJsonNumber<T>(json[i], type); });
}

void ReadMap(const Json& json, const ValueType& type, void* field) {
  if (!json.is_object()) {
    if (json.is_array() && json.empty()) return;  // some servers write an empty map as an empty list
    Fail(json, type);
  }
  const auto& keyType = type.Key();
  for (const auto& [name, element] : json.items()) {
    // Skipped before Add is called, so that no empty entry is left behind for the unknown name.
    if (IsUnknownName(name, keyType)) continue;
    std::string text = name;
    int number = 0;
    // Add takes the key by address: a std::string for text keys, an int for the others. Both
    // variables live until the end of the loop body, past the call that uses them.
    const void* key = &text;
    if (keyType.Kind != ValueKind::Text) {
      // JSON names are always strings. Wrapping the name as a JSON value lets keys follow the same
      // rules as values, so "7" becomes 7.
      number = keyType.Kind == ValueKind::Enum ? ReadEnum(Json(name), keyType) : ReadJsonNumber<int>(Json(name), keyType);
      key = &number;
    }
    ReadJson(element, type.Element(), type.Add(field, key));
  }
}

// The new record is filled before it is stored. If reading throws, the local owner frees it and
// the field never sees a half-read record.
void ReadPointer(const Json& json, const ValueType& type, void* field) {
  if (!type.Record().Create) Fail(json, type);
  const auto record = type.Record().Create();
  ReadJson(json, type.Element(), record.Get());
  type.Set(field, record);
}

// Picks the narrowest type that holds the number: 5 becomes an int, 3000000000 an int64_t, and an
// unsigned number beyond int64_t a double. Arrays and objects are kept as their JSON text.
Value ReadAny(const Json& json) {
  if (json.is_boolean()) return json.get<bool>();
  const bool isTooLarge = json.is_number_unsigned() && !std::in_range<int64_t>(json.get<uint64_t>());
  if (json.is_number_float() || isTooLarge) return json.get<double>();
  if (json.is_number()) {
    const auto number = json.get<int64_t>();
    return number == static_cast<int>(number) ? Value(static_cast<int>(number)) : Value(number);
  }
  if (json.is_string()) return json.get<std::string>();
  return json.is_null() ? Value() : Value(json.dump());
}

}  // namespace

void ReadJson(const Json& json, const ValueType& type, void* field) {
  // Clearing comes before everything else, so that lists and maps are replaced instead of
  // extended, and null needs no case of its own in the switch.
  if (type.Clear) type.Clear(field);
  if (json.is_null()) {
    if (type.Set) type.Set(field, {});
    return;
  }
  switch (type.Kind) {
    case ValueKind::Bool:
      *static_cast<bool*>(field) = ReadBool(json, type);
      break;
    case ValueKind::Int:
    case ValueKind::Long:
    case ValueKind::Float:
    case ValueKind::Double:
      VisitNumber(type, field, [&]<class T>(T& number) { number = ReadJsonNumber<T>(json, type); });
      break;
    case ValueKind::Text: {
      // Numbers and booleans are taken as their JSON spelling, so 1.5 becomes "1.5" and true
      // becomes "true".
      if (json.is_object() || json.is_array()) Fail(json, type);
      *static_cast<std::string*>(field) = json.is_string() ? json.get<std::string>() : json.dump();
      break;
    }
    case ValueKind::Enum:
      *static_cast<int*>(field) = ReadEnum(json, type);
      break;
    case ValueKind::Vector:
      ReadVector(json, type, field);
      break;
    case ValueKind::Any:
      *static_cast<Value*>(field) = ReadAny(json);
      break;
    case ValueKind::List:
      if (!json.is_array()) Fail(json, type);
      for (const auto& element : json) ReadJson(element, type.Element(), type.Add(field, nullptr));
      break;
    case ValueKind::Map:
      ReadMap(json, type, field);
      break;
    case ValueKind::Optional:
      // Null has returned above, so the optional holds a value from here on.
      ReadJson(json, type.Element(), type.Add(field, nullptr));
      break;
    case ValueKind::Record:
      ReadJson(json, *static_cast<Object*>(field));
      break;
    case ValueKind::Pointer:
      ReadPointer(json, type, field);
      break;
    case ValueKind::Reference:
      // Only null can be read into a reference, which is also what WriteJson writes for one.
      Fail(json, type);
  }
}

// Finds a member by its exact name; members without a KEY also match case-insensitively.
static Json::const_iterator FindMember(const Json& json, const Member& member) {
  // The exact name wins if the object has several names that differ only in case. Otherwise the
  // scan takes the first match, or ends at json.end().
  auto found = json.find(member.Name);
  if (found == json.end() && !member.HasKey)
    for (found = json.begin(); found != json.end(); ++found)
      if (strcasecmp(found.key().c_str(), member.Name.c_str()) == 0) break;
  return found;
}

// The members of the type lead, not the names in the JSON. If one throws, the members read before
// it keep their new values.
void ReadJson(const Json& json, Object& record) {
  if (!json.is_object()) throw FormatError("a " + std::string(json.type_name()) + " can't be read as " + record.GetType().Name);
  record.GetType().ForEachMember([&](const Member& member) {
    if (member.Kind != MemberKind::Field) return;
    const auto found = FindMember(json, member);
    if (found == json.end()) return;
    try {
      ReadJson(*found, *member.Type, member.Locate(record));
    } catch (const FormatError& error) {
      // Nested records add their names from the inside out, giving a path such as "Outer: Inner: a
      // string can't be read as ...". List positions and map keys are not part of it.
      throw FormatError(member.Name + ": " + error.what());
    }
  });
}

// Numbers, booleans and strings keep their JSON type; whatever has no JSON counterpart is written
// as text. A null object pointer held in the value throws when dereferenced.
static Json WriteValue(const Value& value) {
  return std::visit(
      [&](const auto& held) -> Json {
        using T = std::decay_t<decltype(held)>;
        if constexpr (std::is_same_v<T, std::monostate>)
          return nullptr;
        else if constexpr (std::is_same_v<T, Ptr<Object>>)
          return WriteJson(*held);
        else if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string>)
          return held;
        else
          return value.ToText();
      },
      value.GetData());
}

Json WriteJson(const ValueType& type, const void* constField) {
  // The visiting functions are shared with reading and take a mutable pointer; nothing is changed
  // through it here.
  void* field = const_cast<void*>(constField);
  switch (type.Kind) {
    case ValueKind::Bool:
      return *static_cast<bool*>(field);
    case ValueKind::Int:
    case ValueKind::Long:
    case ValueKind::Float:
    case ValueKind::Double:
      return VisitNumber(type, field, [](auto number) { return Json(number); });
    case ValueKind::Text:
      return *static_cast<std::string*>(field);
    // Enumerations are written as numbers, which ReadEnum accepts as well as names.
    case ValueKind::Enum:
      return *static_cast<int*>(field);
    case ValueKind::Any:
      return WriteValue(*static_cast<Value*>(field));
    case ValueKind::Record:
      return WriteJson(*static_cast<Object*>(field));
    case ValueKind::Reference:
      return nullptr;
    case ValueKind::Vector: {
      Json array = Json::array();
      VisitComponents(type, field, [&](int, auto component) { array.push_back(component); });
      return array;
    }
    case ValueKind::List: {
      Json array = Json::array();
      type.Visit(field, [&](const void*, void* element) { array.push_back(WriteJson(type.Element(), element)); });
      return array;
    }
    case ValueKind::Map: {
      Json object = Json::object();
      type.Visit(field, [&](const void* key, void* element) {
        const auto name = type.Key().Get(key).ToText();
        // Keys with the same text would share one member, and the last one visited would win.
        object[name] = WriteJson(type.Element(), element);
      });
      return object;
    }
    case ValueKind::Optional: {
      // A default Json is null, which remains when the optional is empty and Visit finds nothing.
      Json held;
      type.Visit(field, [&](const void*, void* element) { held = WriteJson(type.Element(), element); });
      return held;
    }
    case ValueKind::Pointer: {
      const auto record = type.Get(field).AsOr<Ptr<Object>>({});
      if (!record) return nullptr;
      // A record is asked for its own type through the virtual GetType, so a derived record is
      // written with its own description.
      return type.Element().Kind == ValueKind::Record ? WriteJson(*record) : WriteJson(type.Element(), record.Get());
    }
  }
  return nullptr;
}

Json WriteJson(const Object& record) {
  Json json = Json::object();
  record.GetType().ForEachMember([&](const Member& member) {
    if (member.Kind == MemberKind::Field) json[member.Name] = WriteJson(*member.Type, member.Locate(const_cast<Object&>(record)));
  });
  return json;
}

// Counts brackets outside strings without checking that they match; broken JSON is left to the
// parser. {"a": [1, "]"]} has depth 2, since the bracket in quotes is ignored.
static int DepthOf(std::string_view json) {
  int depth = 0, deepest = 0;
  bool isInText = false;
  for (size_t i = 0; i < json.size(); ++i) {
    const char letter = json[i];
    if (letter == '"')
      isInText = !isInText;
    else if (isInText)
      i += letter == '\\';  // the next letter is quoted
    else if (letter == '{' || letter == '[')
      deepest = std::max(deepest, ++depth);
    else if (letter == '}' || letter == ']')
      --depth;
  }
  return deepest;
}

Json ParseJson(std::string_view text) {
  // Whoever reads the result recurses into it, so the nesting depth of untrusted input must be limited. The parser could check it by a
  // callback, but would then take quadratic time.
  constexpr int Deepest = 200;
  // Checked before parsing, so text that is too deep never becomes a tree. A depth of exactly 200
  // is still accepted.
  if (DepthOf(text) > Deepest) throw FormatError("JSON is nested too deeply");
  try {
    return Json::parse(text);
  } catch (const Json::exception& error) {
    // Callers then need to handle only one kind of error for both broken JSON and mismatched
    // types.
    throw FormatError(error.what());
  }
}

}  // namespace vantor::engine
