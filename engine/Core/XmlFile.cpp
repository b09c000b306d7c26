/*
 * Loads an XML document and copies the attributes of its elements into an object's fields through
 * the object's type information. The source text is kept beside the parsed tree, because Fail
 * counts its line breaks to turn a byte offset into a line number.
 */
#include "engine/Core/XmlFile.h"

#include "engine/Core/TextValue.h"
#include "engine/Core/TypeInfo.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

XmlFile::XmlFile(const std::string& path) : name(path) {
  auto content = Resources::Read(path);
  if (!content) throw FormatError("There is no file " + path + ".");
  text = std::move(*content);
  const auto result = document.load_buffer(text.data(), text.size());
  if (!result) Fail(result.offset, result.description());
}

// A failure leaves the attributes before the bad one already stored in the record.
void XmlFile::Fill(pugi::xml_node element, Object& record) const {
  for (auto attribute : element.attributes()) {
    const auto* member = record.GetType().Find(attribute.name());
    if (!member || member->Kind != MemberKind::Field) Fail(element, std::string(element.name()) + " has no " + attribute.name());
    try {
      ReadText(attribute.value(), *member->Type, member->Locate(record));
    } catch (const FormatError& error) {
      Fail(element, member->Name + ": " + error.what());
    }
  }
}

void XmlFile::Fail(ptrdiff_t offset, const std::string& message) const {
  const auto line = 1 + std::count(text.begin(), text.begin() + std::clamp<ptrdiff_t>(offset, 0, text.size()), '\n');
  throw FormatError(name + ":" + std::to_string(line) + ": " + message);
}

}  // namespace vantor::engine
