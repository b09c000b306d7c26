#pragma once
#include <string>
#include <vector>

namespace vantor::engine {

// Finds the faults of a screen before a player does.
class ScreenCheck {
 public:
  // Loads a scene or template into an empty world, binds it to a context of the class that it names, with all contexts inside and one
  // item in each collection, and paints everything in it. Returns every warning and error on the way: unknown classes, fields, paths,
  // commands, styles and pictures.
  static std::vector<std::string> Run(const std::string& name, bool isTemplate);
};

}  // namespace vantor::engine
