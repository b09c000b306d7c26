#pragma once
#include <string>
#include <string_view>
#include <variant>

namespace vantor::engine {

// Small persistent values: integers, floats and strings by key, stored in one file.
class Preferences {
 public:
  using Entry = std::variant<int, float, std::string>;

  static bool Has(std::string_view key);
  // The stored value, or the fallback if there is none of this type.
  static int Get(std::string_view key, int otherwise);
  static float Get(std::string_view key, float otherwise);
  static std::string Get(std::string_view key, const std::string& otherwise);

  static void Set(const std::string& key, Entry value);
  static void Delete(std::string_view key);
  static void DeleteAll();

  // Writes the file only if something has changed, so it is cheap enough to call every frame.
  static void Save();
  // Discards unsaved changes and reads the file. Called automatically on first use.
  static void Load();
};

}  // namespace vantor::engine
