#include "engine/Storage/CheckedFile.h"

#include <utility>

#include "engine/Core/Console.h"
#include "engine/Core/Errors.h"
#include "engine/Storage/Crypto.h"
#include "engine/Storage/Files.h"

namespace vantor::engine {

using Outcome = CheckedFile::Outcome;

static constexpr std::string_view checksumMark = "\n#sha1 ";
static std::vector<std::string> damagedFiles;

static std::string AddChecksum(std::string_view content) {
  return std::string(content).append(checksumMark) + Crypto::ToHex(Crypto::Digest(Hash::Sha1, content)) + '\n';
}

static Outcome ReadOrPutAside(const std::string& name, const CheckedFile::Reader& reader) {
  try {
    const auto text = Files::Persistent().Read(name);
    if (!text) return Outcome::Missing;
    const auto mark = text->rfind(checksumMark);
    const auto content = std::string_view(*text).substr(0, mark);
    if (mark != text->npos && AddChecksum(content) != *text) throw FormatError("the checksum is wrong");
    reader(content, mark != text->npos);
    return Outcome::Read;
  } catch (const std::exception&) {
    Files::Persistent().RenameDamaged(name);
    return Outcome::Lost;
  }
}

Outcome CheckedFile::Read(const Reader& reader) const {
  const auto outcome = ReadOrPutAside(name, reader);
  if (outcome == Outcome::Read) return outcome;
  const auto backup = hasBackup ? ReadOrPutAside(GetBackupName(), reader) : Outcome::Missing;
  if (outcome == Outcome::Missing && backup == Outcome::Missing) return outcome;
  ReportDamage(name);
  return backup == Outcome::Read ? Outcome::Restored : Outcome::Lost;
}

void CheckedFile::Write(std::string_view content) const {
  const auto text = AddChecksum(content);
  Files::Persistent().Write(name, text);
  if (hasBackup) Files::Persistent().Write(GetBackupName(), text);
}

void CheckedFile::Delete() const {
  if (hasBackup) Files::Persistent().Delete(GetBackupName());
  Files::Persistent().Delete(name);
}

void CheckedFile::ReportDamage(const std::string& name) { damagedFiles.push_back(name); }

std::vector<std::string> CheckedFile::TakeDamagedFiles() { return std::exchange(damagedFiles, {}); }

}  // namespace vantor::engine
