/*
 * Rebuilds a value by walking its expected type and consuming bytes from the front. Read counts
 * the nesting and ReadContent picks the form by kind; items, fields and untyped values lead back
 * to Read. The steps must follow the order in BinarySerializer exactly, because the data holds no
 * field names or separators.
 */
#include "game/Core/Serialization/BinaryDeserializer.h"

#include "engine/Core/TextValue.h"
#include "game/Core/AttributeTable.h"
#include "game/Core/Serialization/BinarySerializer.h"
#include "game/Core/Serialization/DataTypes.h"

namespace vantor::core {

static constexpr int MaxDepth = 100;  // limits the nesting, which a damaged file could make endless

using engine::detail::At;

// A pointer and the object behind it count as two levels. After an exception depth stays raised,
// which has no effect because Deserialize makes a new reader for each call.
void BinaryDeserializer::Read(const ValueType& type, void* field) {
  if (depth == MaxDepth) throw SerializationError("The data is nested too deeply.");
  ++depth;
  ReadContent(type, field);
  --depth;
}

void BinaryDeserializer::ReadContent(const ValueType& type, void* field) {
  switch (type.Kind) {
    case ValueKind::Bool:
      At<bool>(field) = Take(1) != std::string_view("\0", 1);
      break;
    case ValueKind::Text:
      At<std::string>(field) = ReadText();
      break;
    case ValueKind::Enum:
      engine::ReadText(ReadText(), type, field);
      break;
    case ValueKind::Any:
      At<Value>(field) = ReadOpen();
      break;
    case ValueKind::List:
    case ValueKind::Map:
      ReadItems(type, field);
      break;
    case ValueKind::Record:
      ReadRecord(At<Object>(field));
      break;
    case ValueKind::Pointer:
      // A class without Create falls through to the error below, since GetPlainSize gives 0 for
      // pointers.
      if (const auto& record = type.Record(); record.Create) {
        const auto object = record.Create();
        Read(type.Element(), object.Get());
        type.Set(field, object);
        break;
      }
      [[fallthrough]];
    default:
      if (!GetPlainSize(type)) throw SerializationError("Unsupported type: " + type.Name);
      // A narrow type fills just its own low bytes, such as 1 of 4 for System.Byte, and relies on
      // the zeroed number that RegisterNarrow passes in.
      std::memcpy(field, Take(GetPlainSize(type)).data(), GetPlainSize(type));
  }
}

void BinaryDeserializer::ReadItems(const ValueType& type, void* holder) {
  type.Clear(holder);
  const int count = ReadCount();
  if (type.Key) ReadTypeName(type.Key());
  ReadTypeName(type.Element());
  for (int i = 0; i < count; ++i) {
    const auto readKey = [this](const ValueType& keyType, void* key) { Read(keyType, key); };
    // AddPair reads the key before Read starts on the element, as they were written.
    Read(type.Element(), type.Key ? DataTypes::AddPair(type, holder, readKey) : type.Add(holder, nullptr));
  }
}

Value BinaryDeserializer::ReadOpen() {
  return DataTypes::Find(ReadText()).Make([this](const ValueType& type, void* field) { Read(type, field); });
}

void BinaryDeserializer::ReadRecord(Object& record) {
  if (auto* table = dynamic_cast<AttributeTable*>(&record)) return ReadTable(*table);
  const auto& type = record.GetType();
  // Fields are told apart by position alone, so adding, removing or renaming one changes how
  // existing data is read.
  for (const auto* field : GetSortedFields(type)) DataTypes::ReadField(type, *field, [&] { Read(*field->Type, field->Locate(record)); });
}

void BinaryDeserializer::ReadTable(AttributeTable& table) {
  const int count = ReadCount();
  for (int i = 0; i < 2; ++i) ReadTypeName(ValueTypeOf<Value>());
  for (int i = 0; i < count; ++i) {
    const auto key = ReadOpen().As<std::string>();
    table.SetValue(key, ReadOpen());
  }
}

int BinaryDeserializer::ReadCount() {
  const auto count = ReadNumber<int32_t>();
  // Checked before any loop starts: with 10 bytes left, a count of 11 or -1 throws at once.
  if (count < 0 || static_cast<size_t>(count) > bytes.size()) throw SerializationError("The data ends too early.");
  return count;
}

void BinaryDeserializer::ReadTypeName(const ValueType& expected) {
  const auto name = ReadText();
  if (name != DataTypes::NameOf(expected)) throw SerializationError("Item type '" + name + "' not found");
}

std::string BinaryDeserializer::ReadText() {
  size_t size = 0;
  // Seven bits per byte, lowest first, and a byte of 128 or more says that another follows: 172
  // and 2 give 44 + (2 << 7) = 300. At most five bytes are read.
  for (int shift = 0; shift < 35; shift += 7) {
    const auto byte = ReadNumber<uint8_t>();
    size |= static_cast<size_t>(byte & 127) << shift;
    if (byte < 128) break;
  }
  return std::string(Take(size));
}

std::string_view BinaryDeserializer::Take(size_t count) {
  if (count > bytes.size()) throw SerializationError("The data ends too early.");
  const auto taken = bytes.substr(0, count);
  bytes.remove_prefix(count);
  return taken;
}

}  // namespace vantor::core
