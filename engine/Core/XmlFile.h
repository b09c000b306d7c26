#pragma once
#include <pugixml.hpp>

#include "engine/Core/Object.h"

namespace vantor::engine {

// A data file in XML, by its path below content/. Errors name the file and the line.
class XmlFile {
 public:
  explicit XmlFile(const std::string& path);

  const std::string& GetName() const { return name; }
  pugi::xml_node GetRoot() const { return document.document_element(); }
  // Reads each attribute of the element into the described field of the same name.
  void Fill(pugi::xml_node element, Object& record) const;
  [[noreturn]] void Fail(pugi::xml_node element, const std::string& message) const { Fail(element.offset_debug(), message); }
  [[noreturn]] void Fail(ptrdiff_t offset, const std::string& message) const;

 private:
  std::string name, text;
  pugi::xml_document document;
};

}  // namespace vantor::engine
