/*
 * Converts values to and from a JSON tree by walking their type. Write and Read choose by kind and
 * recurse for items and fields, while WriteOpen and ReadOpen handle values whose type is only
 * known at run time. Both sides share a layout: null for nothing, Count and numbered keys for
 * lists, Pairs for maps and tables, field names for records.
 */
#include "game/Core/Serialization/DictionarySerializer.h"

#include "engine/Core/Json.h"
#include "game/Core/AttributeTable.h"
#include "game/Core/Serialization/DataTypes.h"

namespace vantor::core {

using engine::detail::At;

// Map keys become JSON object keys. The check also makes it valid to treat a key pointer as a
// std::string in Write and Read.
static void CheckKeys(const ValueType& map) {
  if (map.Key().Kind != ValueKind::Text) throw SerializationError("Only dictionaries with string keys can be serialized right now");
}

// --- Writing

DictionarySerializer::Data DictionarySerializer::Write(const ValueType& type, const void* field) {
  void* holder = const_cast<void*>(field);
  Data data;
  switch (type.Kind) {
    case ValueKind::Enum:
      return type.Enumeration->ToName(At<int>(field));
    case ValueKind::Any:
      return WriteOpen(At<Value>(field));
    case ValueKind::List:
      data = {{"Count", 0}, {"Type", DataTypes::NameOf(type.Element())}};
      type.Visit(holder, [&](const void*, void* element) {
        // Count is both the next index and the running total, so items 5 and 7 end as Count 2 with
        // "0": 5 and "1": 7. get_ref needs the exact stored type, which is int64_t for a signed
        // number.
        auto& count = data["Count"].get_ref<int64_t&>();
        data[std::to_string(count++)] = Write(type.Element(), element);
      });
      return data;
    case ValueKind::Map:
      CheckKeys(type);
      data = {{"Type", DataTypes::NameOf(type.Element())}, {"Pairs", Data::object()}};
      type.Visit(holder, [&](const void* key, void* element) { data["Pairs"][At<std::string>(key)] = Write(type.Element(), element); });
      return data;
    case ValueKind::Optional:
      // An empty optional visits nothing and stays null.
      type.Visit(holder, [&](const void*, void* held) { data = Write(type.Element(), held); });
      return data;
    case ValueKind::Record:
      return WriteRecord(At<Object>(field));
    case ValueKind::Pointer: {
      const auto object = type.Get(field).AsOr<Ptr<Object>>({});
      // The object is written in place, so two pointers to one object come back as two objects.
      return object ? Write(type.Element(), object.Get()) : Data();
    }
    case ValueKind::Reference:
      throw ArgumentError("Unsupported type for dictionary serialization: " + type.Name, "obj");
    default:
      return WriteJson(type, field);
  }
}

// A leaf needs no type annotation if reading it back yields the same type.
DictionarySerializer::Data DictionarySerializer::WriteOpen(const Value& value) {
  if (value.IsNone()) return nullptr;
  Data data;
  const auto& open = DataTypes::Of(value);
  open.Show(value, [&](const ValueType& type, const void* held) { data["value"] = Write(type, held); });
  // At this point data has no type entry, so ReadOpen picks the type from the leaf alone. A long 3
  // would not come back as a long, so it gets System.Int64.
  if (ReadOpen(data) != value) data["type"] = open.Name;
  return data;
}

DictionarySerializer::Data DictionarySerializer::WriteRecord(const Object& record) {
  if (const auto* table = dynamic_cast<const AttributeTable*>(&record)) {
    auto pairs = Data::object();
    table->ForEach([&](const std::string& key, const Value& value) { pairs[key] = WriteOpen(value); });
    return {{"Type", DataTypes::NameOf(ValueTypeOf<Value>())}, {"Pairs", pairs}};
  }
  auto data = Data::object();
  record.GetType().ForEachMember([&](const Member& member) {
    if (member.Kind == MemberKind::Field) data[member.Name] = Write(*member.Type, member.Locate(const_cast<Object&>(record)));
  });
  return data;
}

// --- Reading

static const DictionarySerializer::Data& Find(const DictionarySerializer::Data& data, const std::string& key) {
  // Needed because operator[] on a const object is undefined for an absent key.
  if (!data.is_object() || !data.contains(key)) throw KeyNotFoundError("List property not specified: " + key);
  return data[key];
}

void DictionarySerializer::Read(const Data& data, const ValueType& type, void* field) {
  // Clearing first keeps default items from mixing with those read, and leaves a container empty
  // on null.
  if (type.Clear) type.Clear(field);
  if (data.is_null()) {
    if (type.Set) type.Set(field, {});
    return;
  }
  switch (type.Kind) {
    case ValueKind::Any:
      *static_cast<Value*>(field) = ReadOpen(data);
      break;
    case ValueKind::List:
      // The element type comes from the field, not from the stored Type. A missing index throws.
      for (int i = 0, count = Deserialize<int>(Find(data, "Count")); i < count; ++i)
        Read(Find(data, std::to_string(i)), type.Element(), type.Add(field, nullptr));
      break;
    case ValueKind::Map:
      CheckKeys(type);
      for (const auto& [key, element] : Find(data, "Pairs").items()) Read(element, type.Element(), type.Add(field, &key));
      break;
    case ValueKind::Optional:
      Read(data, type.Element(), type.Add(field, nullptr));
      break;
    case ValueKind::Record:
      ReadRecord(data, *static_cast<Object*>(field));
      break;
    case ValueKind::Pointer: {
      const auto object = type.Record().Create();
      Read(data, type.Element(), object.Get());
      type.Set(field, object);
      break;
    }
    default:
      ReadJson(data, type, field);
  }
}

Value DictionarySerializer::ReadOpen(const Data& data) {
  if (data.is_null()) return {};
  const auto& held = Find(data, "value");
  if (data.contains("type"))
    return DataTypes::Find(Deserialize<std::string>(data["type"])).Make([&](const ValueType& type, void* field) {
      Read(held, type, field);
    });
  Value value;
  ReadJson(held, ValueTypeOf<Value>(), &value);
  return value;
}

void DictionarySerializer::ReadRecord(const Data& data, Object& record) {
  if (auto* table = dynamic_cast<AttributeTable*>(&record)) {
    for (const auto& [key, value] : Find(data, "Pairs").items()) table->SetValue(key, ReadOpen(value));
    return;
  }
  record.GetType().ForEachMember([&](const Member& member) {
    // Keys without a matching field are ignored, and a field absent from the data keeps its
    // default.
    if (member.Kind == MemberKind::Field && data.contains(member.Name))
      DataTypes::ReadField(record.GetType(), member, [&] { Read(data[member.Name], *member.Type, member.Locate(record)); });
  });
}

}  // namespace vantor::core
