/*
 * Turns the input into the XML of an attribute table, reads it and writes the result back. Spell
 * supplies the markup, while bytes below 0x80 pass through unchanged and so can still break the
 * XML.
 */
#include <mutex>

#include "game/Core/AttributeTable.h"
#include "game/Core/Register.h"
#include "game/Core/Serialization/XmlSerializer.h"
#include "tests/Fuzzing/Input.h"

namespace vantor::test {

// Letters beyond ASCII begin and end a table's values, as the fuzzer would hardly find the words for that by itself.
static std::string Spell(std::string_view text) {
  static constexpr std::string_view types[] = {
      "System.Boolean", "System.Int32",        "System.Int64",
      "System.UInt16",  "System.Single",       "System.String",
      "AttributeTable", "EntityConfiguration", "System.Collections.Generic.List`1[[System.Int32]]"};
  std::string xml = "<Table>";
  for (const unsigned char letter : text) {
    if (letter < 0x80) {
      xml += static_cast<char>(letter);
    } else if (letter % 2 == 0) {
      // Nothing checks that a value is open, so ends without a beginning occur too.
      xml += "</Value></Attribute>";
    } else {
      // The byte also chooses the value's type: 0x81 is 129, half of it is 64, and 64 % 9 picks
      // entry 1, System.Int32.
      xml += "<Attribute keyType=\"System.String\" valueType=\"" + std::string(types[letter / 2 % std::size(types)]) + "\"><Key>";
      // The text grows with every attribute, so its length serves as a key that does not repeat.
      xml += std::to_string(xml.size()) + "</Key><Value>";
    }
  }
  return xml + "</Table>";
}

void TakeInput(std::string_view text) {
  // The fuzzer calls this many times in one process, but the types are to be registered once.
  static std::once_flag isRegistered;
  std::call_once(isRegistered, core::Register);
  const auto table = core::XmlSerializer::Deserialize<Ptr<core::AttributeTable>>("Table", Spell(text));
  core::XmlSerializer::Serialize("Table", table);
}

}  // namespace vantor::test
