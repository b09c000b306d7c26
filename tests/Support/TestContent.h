#pragma once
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

 private:
  TemporaryFolder folder;
};

}  // namespace vantor::test
