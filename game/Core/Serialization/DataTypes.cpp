/*
 * Keeps the registry that links type names in files to functions that make or show a Value.
 * Readers look up an entry with Find, by file name, and writers with Of, by the name the Value
 * gives; NameOf derives the file name from a type's structure. Registration has to come before
 * either lookup.
 */
#include "game/Core/Serialization/DataTypes.h"

#include <deque>

namespace vantor::core {

static std::deque<DataType>& Registry() {
  // A deque keeps references valid when entries are appended, so what Find and Of return stays
  // usable.
  static std::deque<DataType> types;
  return types;
}

static const DataType* Search(std::string DataType::* name, std::string_view text) {
  const auto found = std::ranges::find(Registry(), text, name);
  return found == Registry().end() ? nullptr : &*found;
}

void DataTypes::Add(DataType type) {
  // The first entry for a name wins, and a later one is dropped.
  if (!Search(&DataType::Name, type.Name)) Registry().push_back(std::move(type));
}

const DataType& DataTypes::Find(std::string name) {
  if (const auto* type = Search(&DataType::Name, name)) return *type;
  // Other writers add the module that a type comes from: "[[System.String, Core]]".
  auto plain = name;
  // Erases from each comma and space up to the next bracket, or to the end if there is none. The
  // "],[" between a map's types has no space and stays.
  for (size_t comma; (comma = plain.find(", ")) != plain.npos;) plain.erase(comma, plain.find(']', comma) - comma);
  if (const auto* type = Search(&DataType::Name, plain)) return *type;
  throw TypeNotFoundError("Unable to find type " + name + ".");
}

const DataType& DataTypes::Of(const Value& value) {
  if (const auto* type = Search(&DataType::NameInValue, value.GetTypeName())) return *type;
  throw SerializationError("Unsupported type: " + value.GetTypeName());
}

std::string DataTypes::NameOf(const ValueType& type) {
  switch (type.Kind) {
    case ValueKind::Bool:
      return "System.Boolean";
    case ValueKind::Int:
      return "System.Int32";
    case ValueKind::Long:
      return "System.Int64";
    case ValueKind::Float:
      return "System.Single";
    case ValueKind::Double:
      return "System.Double";
    case ValueKind::Text:
      return "System.String";
    case ValueKind::Any:
      return "System.Object";
    // A pointer to a list has the same name in files as the list itself.
    case ValueKind::Pointer:
    case ValueKind::Optional:
      return NameOf(type.Element());
    case ValueKind::List:
      return "System.Collections.Generic.List`1[[" + NameOf(type.Element()) + "]]";
    case ValueKind::Map:
      return "System.Collections.Generic.Dictionary`2[[" + NameOf(type.Key()) + "],[" + NameOf(type.Element()) + "]]";
    default:
      return type.Name;
  }
}

void DataTypes::ReadField(const TypeInfo& record, const Member& field, const std::function<void()>& read) try {
  read();
} catch (const Error& error) {
  // For nested records the messages chain from the outer field to the inner one.
  throw SerializationError("Unable to deserialize field " + record.Name + "." + field.Name + ". " + error.what());
}

void* DataTypes::AddPair(const ValueType& map, void* holder, const DataType::Fill& fillKey) {
  std::string text;
  // Sixteen bytes hold a vector of four 4-byte components.
  alignas(8) std::byte plain[16]{};  // room for any other kind
  void* key = map.Key().Kind == ValueKind::Text ? static_cast<void*>(&text) : plain;
  fillKey(map.Key(), key);
  return map.Add(holder, key);
}

}  // namespace vantor::core
