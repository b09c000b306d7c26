#include "game/Core/AttributeTable.h"
#include "game/Core/Serialization/XmlSerializer.h"
#include "tests/Fuzzing/Input.h"

namespace vantor::test {

void TakeInput(std::string_view text) {
  const auto table = core::XmlSerializer::Deserialize<Ptr<core::AttributeTable>>("Table", text);
  core::XmlSerializer::Serialize("Table", table);
}

}  // namespace vantor::test
