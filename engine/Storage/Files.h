#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace vantor::engine {

// File access confined to one folder. For paths that lead outside it, reads find nothing and writes fail.
class Files {
 public:
  explicit Files(std::filesystem::path root) : root(std::move(root)) {}

  // The game's save data. Assign another folder to move it.
  static Files& Persistent();

  const std::filesystem::path& GetRoot() const { return root; }
  bool Exists(std::string_view path) const;
  std::optional<std::string> Read(std::string_view path) const;  // nullopt if there is no such file
  // The names of the files directly in the folder that have this prefix, in alphabetical order.
  std::vector<std::string> List(std::string_view prefix = "") const;

  // Replaces the file atomically.
  void Write(std::string_view path, std::string_view content);
  void Append(std::string_view path, std::string_view content);
  void Delete(std::string_view path);
  // Renames a damaged file to "….damaged" or "….damaged2" and so on, with a warning. Never throws.
  void RenameDamaged(std::string_view path);

  // Locks the folder until this process ends, and deletes half-written files left by a killed one. False if another process holds the lock.
  bool Lock();
  void Clear();  // deletes everything in the folder

 private:
  std::optional<std::filesystem::path> Find(std::string_view path) const;
  std::filesystem::path Place(std::string_view path) const;

  std::filesystem::path root;
};

}  // namespace vantor::engine
