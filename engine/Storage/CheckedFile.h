#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace vantor::engine {

// A file of the persistent data that notices damage by a checksum in its last line, and has a backup to fall back on.
// A damaged file is kept as "NAME.damaged". Files from before there were checksums are judged by the reader alone.
class CheckedFile {
 public:
  using Reader = std::function<void(std::string_view content, bool isChecked)>;  // throws an Error to reject the content
  enum class Outcome { Read, Restored, Missing, Lost };

  explicit CheckedFile(std::string name, bool hasBackup = true) : name(std::move(name)), hasBackup(hasBackup) {}

  // Gives the file to the reader, or else its backup. After Restored the caller should write it again.
  Outcome Read(const Reader& reader) const;
  void Write(std::string_view content) const;
  void Delete() const;

  // The player should be told of these files: they were damaged, or missing although they should exist.
  static void ReportDamage(const std::string& name);
  static std::vector<std::string> TakeDamaged();

 private:
  std::string GetBackupName() const { return "backup/" + name; }

  std::string name;
  bool hasBackup;
};

}  // namespace vantor::engine
