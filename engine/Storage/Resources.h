#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace vantor::engine {

// The files of the content folder, by relative path. The extension may be omitted; if several files then match, the alphabetically first
// wins. No name can reach a file outside the folder.
class Resources {
 public:
  static bool Exists(std::string_view name) { return Find(name).has_value(); }
  static std::optional<std::string> Read(std::string_view name);
  // The file's path, for libraries that open it themselves.
  static std::optional<std::filesystem::path> Find(std::string_view name);
  // The names of all files below a folder, in alphabetical order.
  static std::vector<std::string> List(std::string_view folder);

  static const std::filesystem::path& GetRoot();
  // The folder is indexed once; files added later are not found.
  static void SetRoot(const std::filesystem::path& folder);
};

}  // namespace vantor::engine
