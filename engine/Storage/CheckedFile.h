#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace vantor::engine {

// A persistent file that detects corruption with a checksum in its last line, and falls back on a backup. A damaged file is kept as
// "NAME.damaged". Older files without a checksum are validated by the reader alone.
class CheckedFile {
 public:
  using Reader = std::function<void(std::string_view content, bool isChecked)>;  // throws an Error to reject the content
  enum class Outcome { Read, Restored, Missing, Lost };

  explicit CheckedFile(std::string name, bool hasBackup = true) : name(std::move(name)), hasBackup(hasBackup) {}

  // Passes the file, or failing that its backup, to the reader. After Restored the caller should write it again.
  Outcome Read(const Reader& reader) const;
  void Write(std::string_view content) const;
  void Delete() const;

  // Records a file that was damaged or unexpectedly missing, so that the player can be notified.
  static void ReportDamage(const std::string& name);
  static std::vector<std::string> TakeDamagedFiles();

 private:
  std::string GetBackupName() const { return "backup/" + name; }

  std::string name;
  bool hasBackup;
};

}  // namespace vantor::engine
