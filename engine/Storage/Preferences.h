#pragma once
#include <string>
#include <string_view>
#include <variant>

namespace vantor::engine {

// Small values that outlive the program: whole numbers, numbers and texts by key, in one file of the persistent data.
class Preferences {
 public:
  using Entry = std::variant<int, float, std::string>;

  static bool Has(std::string_view key);
  // The stored value, or the other one where there is none of this type.
  static int Get(std::string_view key, int otherwise);
  static float Get(std::string_view key, float otherwise);
  static std::string Get(std::string_view key, const std::string& otherwise);

  static void Set(const std::string& key, Entry value);
  static void Delete(std::string_view key);
  static void DeleteAll();

  // Stores what was changed since the last time, if anything was: cheap enough for every frame.
  static void Save();
  // Forgets what was not saved and reads the file, as the first use does by itself.
  static void Load();
};

}  // namespace vantor::engine
