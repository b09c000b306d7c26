#pragma once
#include <stdlib.h>

#include <filesystem>

namespace vantor {

// An empty folder that is deleted after its test.
class TemporaryFolder {
 public:
  TemporaryFolder() {
    auto name = (std::filesystem::temp_directory_path() / "vantor-test-XXXXXX").string();
    Path = mkdtemp(name.data());
  }
  ~TemporaryFolder() { std::filesystem::remove_all(Path); }
  TemporaryFolder(const TemporaryFolder&) = delete;

  std::filesystem::path Path;
};

}  // namespace vantor
