#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace vantor::engine {

// What the game ships: the files of the content folder, named by their path in it. The extension may be left out; where several files
// differ only there, the first in alphabetical order is meant. Names that are not in the folder, whatever they contain, find nothing.
class Resources {
 public:
  static bool Exists(std::string_view name) { return Find(name).has_value(); }
  static std::optional<std::string> Read(std::string_view name);
  // The file itself, for what a library opens.
  static std::optional<std::filesystem::path> Find(std::string_view name);
  // The names of all files below a folder, in alphabetical order.
  static std::vector<std::string> List(std::string_view folder);

  static const std::filesystem::path& GetRoot();
  // Files are looked up once: what is added to the folder later is not found.
  static void SetRoot(const std::filesystem::path& folder);
};

}  // namespace vantor::engine
