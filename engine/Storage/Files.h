#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace vantor::engine {

// The files of one folder, by paths that never lead outside it: nothing is found there, and writing there fails.
class Files {
 public:
  explicit Files(std::filesystem::path root) : root(std::move(root)) {}

  // What the game keeps on this device. Assign another folder to keep it elsewhere.
  static Files& Persistent();
  // What the game ships to be copied or played as it is.
  static const Files StreamingAssets();

  const std::filesystem::path& GetRoot() const { return root; }
  bool Exists(std::string_view path) const;
  std::optional<std::string> Read(std::string_view path) const;  // none when there is no such file
  // The names of the files right in the folder that begin so, in alphabetical order.
  std::vector<std::string> List(std::string_view prefix = "") const;

  // Replaces the whole file or, when anything goes wrong on the way, nothing.
  void Write(std::string_view path, std::string_view content);
  void Append(std::string_view path, std::string_view content);
  void Delete(std::string_view path);
  // Renames a damaged file to "….damaged" or "….damaged2" and so on, with a warning. Never throws.
  void PutAside(std::string_view path);

  // Takes the folder for this process until it ends, and deletes what a killed one left half written. False if another process has it.
  bool Lock();
  void Clear();  // deletes everything in the folder

 private:
  std::optional<std::filesystem::path> Find(std::string_view path) const;
  std::filesystem::path Place(std::string_view path) const;

  std::filesystem::path root;
};

}  // namespace vantor::engine
