#pragma once
#include <string>
#include <vector>

namespace vantor::test {

// Validates a scene file against its context.
class ScreenCheck {
 public:
  // Loads a scene or template into an empty world, binds it to a context of the class it declares, with all child contexts and one item in
  // each collection, and paints everything in it. Returns every warning and error logged: unknown classes, fields, paths, commands, styles
  // and pictures.
  static std::vector<std::string> Run(const std::string& name, bool isTemplate);
};

}  // namespace vantor::test
