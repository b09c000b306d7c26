#pragma once
#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Storage/Resources.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::test {

// What the game ships, together with the scenes in tests/content.
class TestContent {
 public:
  TestContent() {
    static const auto content = Resources::GetRoot();
    constexpr auto options = std::filesystem::copy_options::recursive | std::filesystem::copy_options::overwrite_existing;
    std::filesystem::copy(content, folder.Path, options);
    std::filesystem::copy(content.parent_path() / "tests/content/scenes", folder.Path / "scenes", options);
    std::filesystem::copy(content.parent_path() / "tests/content/lightmaps", folder.Path / "lightmaps", options);
    Resources::SetRoot(folder.Path);
  }

  // Changes a table of the server: do it before the game starts.
  void Edit(const std::string& table, const std::function<void(nlohmann::json&)>& edit) {
    const auto name = "server/" + table + ".json";
    auto rows = ParseJson(*Resources::Read(name));
    edit(rows);
    std::ofstream(folder.Path / name) << rows;
  }
  // One of the named settings; null removes it.
  void Set(const std::string& key, const nlohmann::json& value) {
    Edit("settings", [&](nlohmann::json& settings) {
      auto& custom = settings["custom"];
      std::erase_if(custom.get_ref<nlohmann::json::array_t&>(), [&](const auto& setting) { return setting["Key"] == key; });
      if (!value.is_null()) custom.push_back({{"Key", key}, {"value", value}});
    });
  }

 private:
  TemporaryFolder folder;
};

}  // namespace vantor::test
