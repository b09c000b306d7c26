/*
 * Reads a value from a view of bytes with a reader made for that one call: Deserialize starts from
 * a default T, and Read fills it in place while the view shrinks.
 */
#pragma once
#include "engine/Core/Core.h"

namespace vantor::core {

class AttributeTable;

// Reads what BinarySerializer wrote. Any input yields either a value or an Error.
class BinaryDeserializer {
 public:
  template <class T>
  static T Deserialize(std::string_view bytes) {
    BinaryDeserializer deserializer(bytes);
    T value{};
    deserializer.Read(ValueTypeOf<T>(), &value);
    return value;
  }

 private:
  explicit BinaryDeserializer(std::string_view bytes) : bytes(bytes) {}
  void Read(const ValueType& type, void* field);
  void ReadContent(const ValueType& type, void* field);
  void ReadItems(const ValueType& type, void* holder);
  Value ReadOpen();
  void ReadRecord(Object& record);
  void ReadTable(AttributeTable& table);
  int ReadCount();
  void ReadTypeName(const ValueType& expected);
  std::string ReadText();
  std::string_view Take(size_t count);
  template <class T>
  T ReadNumber() {
    T number;
    // Copied rather than cast, because a number may lie at any offset and so be unaligned.
    std::memcpy(&number, Take(sizeof number).data(), sizeof number);
    return number;
  }

  // Points into the caller's data, which must stay alive during the call.
  std::string_view bytes;  // the unread bytes
  int depth = 0;
};

}  // namespace vantor::core
