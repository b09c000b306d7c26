#pragma once
#include "engine/Storage/Resources.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::test {

// The look and templates of the widgets, together with the scenes in tests/content.
class TestContent {
 public:
  TestContent() {
    using enum std::filesystem::copy_options;
    static const auto source = Resources::GetRoot().parent_path();
    for (const char* part : {"styles", "templates/widgets"}) {
      std::filesystem::create_directories(folder.Path / part);
      std::filesystem::copy(source / "content" / part, folder.Path / part, recursive);
    }
    for (const char* part : {"scenes", "templates"}) std::filesystem::copy(source / "tests/content" / part, folder.Path / part, recursive);
    Resources::SetRoot(folder.Path);
  }

 private:
  TemporaryFolder folder;
};

}  // namespace vantor::test
