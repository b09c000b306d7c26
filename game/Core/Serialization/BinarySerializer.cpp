/*
 * Turns a value into bytes by walking its type: Write picks the form by kind and is called again
 * for items, fields and untyped contents. Strings, counts and raw numbers follow each other
 * without separators, so the order of the writes is the format, and BinaryDeserializer must match
 * it.
 */
#include "game/Core/Serialization/BinarySerializer.h"

#include <bit>

#include "game/Core/AttributeTable.h"
#include "game/Core/Serialization/DataTypes.h"

namespace vantor::core {

static_assert(std::endian::native == std::endian::little, "numbers are written as they lie in memory");

// Sorting makes the data independent of the order in which fields are declared. The order is by
// character code, so Z comes before a.
std::vector<const Member*> GetSortedFields(const TypeInfo& type) {
  std::vector<const Member*> fields;
  type.ForEachMember([&](const Member& member) {
    if (member.Kind == MemberKind::Field) fields.push_back(&member);
  });
  std::ranges::sort(fields, {}, &Member::Name);
  return fields;
}

using engine::detail::At;

size_t GetPlainSize(const ValueType& type) {
  // Must come first: a narrow type is a copy of its wide one, so System.Byte would otherwise count
  // as an Int of 4 bytes instead of 1.
  if (const auto size = DataTypes::GetNarrowSize(type)) return size;
  switch (type.Kind) {
    case ValueKind::Bool:
      return 1;
    case ValueKind::Int:
    case ValueKind::Float:
      return 4;
    case ValueKind::Long:
    case ValueKind::Double:
      return 8;
    case ValueKind::Vector:
      return 4 * type.Vector->Count;
    default:
      return 0;
  }
}

void BinarySerializer::Write(const ValueType& type, const void* field) {
  switch (type.Kind) {
    case ValueKind::Text:
      return WriteText(At<std::string>(field));
    case ValueKind::Enum:
      return WriteText(type.Enumeration->ToName(At<int>(field)));
    case ValueKind::Any: {
      const auto& open = DataTypes::Of(At<Value>(field));
      // The name goes first, since the reader needs it to choose the type of what follows.
      WriteText(open.Name);
      return open.Show(At<Value>(field), [this](const ValueType& held, const void* value) { Write(held, value); });
    }
    case ValueKind::List:
    case ValueKind::Map:
      return WriteItems(type, const_cast<void*>(field));
    case ValueKind::Record:
      return WriteRecord(At<Object>(field));
    case ValueKind::Pointer:
      // A null pointer has no form here: it falls through, has no plain size and throws.
      if (const auto object = type.Get(field).AsOr<Ptr<Object>>({})) return Write(type.Element(), object.Get());
      [[fallthrough]];
    default:
      if (!GetPlainSize(type)) throw SerializationError("Unsupported type: " + type.Name);
      bytes.append(static_cast<const char*>(field), GetPlainSize(type));
  }
}

void BinarySerializer::WriteItems(const ValueType& type, void* holder) {
  int32_t count = 0;
  // Visit runs twice because the count precedes the items.
  type.Visit(holder, [&](const void*, void*) { ++count; });
  WriteCount(count);
  if (type.Key) WriteText(DataTypes::NameOf(type.Key()));
  WriteText(DataTypes::NameOf(type.Element()));
  type.Visit(holder, [&](const void* key, void* element) {
    if (key) Write(type.Key(), key);
    Write(type.Element(), element);
  });
}

void BinarySerializer::WriteRecord(const Object& record) {
  if (const auto* table = dynamic_cast<const AttributeTable*>(&record)) return WriteTable(*table);
  for (const auto* field : GetSortedFields(record.GetType())) Write(*field->Type, field->Locate(const_cast<Object&>(record)));
}

// A map whose keys and values may be anything.
void BinarySerializer::WriteTable(const AttributeTable& table) {
  const auto& open = ValueTypeOf<Value>();
  WriteCount(table.GetCount());
  for (int i = 0; i < 2; ++i) WriteText(DataTypes::NameOf(open));
  table.ForEach([&](const Value& key, const Value& value) {
    Write(open, &key);
    Write(open, &value);
  });
}

void BinarySerializer::WriteText(std::string_view text) {
  size_t size = text.size();
  // 300 becomes 172 and 2: the cast keeps the low eight bits of 300 | 128, then 300 >> 7 is 2.
  for (; size > 127; size >>= 7) bytes += static_cast<char>(size | 128);
  bytes += static_cast<char>(size);
  bytes += text;
}

}  // namespace vantor::core
