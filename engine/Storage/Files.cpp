#include "engine/Storage/Files.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdio>
#include <cstring>
#include <fstream>

#include "engine/Core/Console.h"
#include "engine/Core/Errors.h"

namespace vantor::engine {

namespace fs = std::filesystem;

static const std::string unfinishedPrefix = ".new-";

static fs::path DataFolder() {
  if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data == '/') return fs::path(data) / "vantor";
  const char* home = std::getenv("HOME");
  if (const auto* user = getpwuid(getuid()); user && !(home && *home == '/')) home = user->pw_dir;
  if (!home || *home != '/') throw Error("There is no home folder to keep the game in. Please set HOME or XDG_DATA_HOME.");
  return fs::path(home) / ".local/share/vantor";
}

[[noreturn]] static void Fail(const char* action, const fs::path& file) {
  throw Error(std::string("Could not ") + action + " '" + file.string() + "': " + std::strerror(errno));
}

Files& Files::Persistent() {
  static Files files(DataFolder());
  return files;
}

// Symbolic links are resolved before the path is checked; any that remains is dangling.
std::optional<fs::path> Files::Find(std::string_view path) const {
  const auto folder = fs::weakly_canonical(root), file = fs::weakly_canonical(root / path);
  const auto inside = file.lexically_relative(folder);
  if (inside.empty() || inside == "." || *inside.begin() == ".." || fs::is_symlink(file)) return std::nullopt;
  return file;
}

fs::path Files::Place(std::string_view path) const {
  const auto file = Find(path);
  if (!file) throw ArgumentError("'" + std::string(path) + "' is no path inside of '" + root.string() + "'.", "path");
  std::error_code ignored;  // a later write reports the error
  fs::create_directories(file->parent_path(), ignored);
  return *file;
}

bool Files::Exists(std::string_view path) const {
  const auto file = Find(path);
  return file && fs::is_regular_file(*file);
}

std::optional<std::string> Files::Read(std::string_view path) const {
  const auto file = Find(path);
  if (!file || !fs::is_regular_file(*file)) return std::nullopt;
  std::ifstream stream(*file, std::ios::binary);
  std::string content(fs::file_size(*file), '\0');
  if (!stream.read(content.data(), content.size())) Fail("read", *file);
  return content;
}

std::vector<std::string> Files::List(std::string_view prefix) const {
  std::vector<std::string> names;
  if (fs::is_directory(root))
    for (const auto& entry : fs::directory_iterator(root))
      if (const auto name = entry.path().filename().string(); entry.is_regular_file() && name.starts_with(prefix)) names.push_back(name);
  std::sort(names.begin(), names.end());
  return names;
}

void Files::Write(std::string_view path, std::string_view content) {
  const auto file = Place(path);
  auto beside = (file.parent_path() / (unfinishedPrefix + "XXXXXX")).string();
  const int descriptor = mkstemp(beside.data());
  std::FILE* stream = descriptor < 0 ? nullptr : fdopen(descriptor, "wb");
  if (!stream) Fail("write", file);
  const bool isWritten =
      std::fwrite(content.data(), 1, content.size(), stream) == content.size() && std::fflush(stream) == 0 && fsync(fileno(stream)) == 0;
  std::fclose(stream);
  if (isWritten && std::rename(beside.c_str(), file.c_str()) == 0) return;
  const int reason = errno;
  unlink(beside.c_str());
  errno = reason;
  Fail("write", file);
}

void Files::Append(std::string_view path, std::string_view content) {
  const auto file = Place(path);
  std::ofstream stream(file, std::ios::binary | std::ios::app);
  if (!stream.write(content.data(), content.size()).flush()) Fail("write", file);
}

void Files::Delete(std::string_view path) { fs::remove(Place(path)); }

void Files::RenameDamaged(std::string_view path) {
  const auto file = (root / path).string();
  std::error_code error;
  auto aside = file + ".damaged";
  for (int number = 2; fs::exists(aside, error); ++number) aside = file + ".damaged" + std::to_string(number);
  fs::rename(file, aside, error);
  Console::Warn("'" + file + "' can't be read" + (error ? "." : "; it is kept as '" + aside + "'."));
}

bool Files::Lock() {
  std::error_code ignored;  // a folder that cannot be written needs no lock
  fs::create_directories(root, ignored);
  const int folder = open(root.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (folder < 0) return true;
  if (flock(folder, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {
    close(folder);
    return false;
  }
  for (const auto& entry : fs::recursive_directory_iterator(root, fs::directory_options::skip_permission_denied, ignored))
    if (entry.path().filename().string().starts_with(unfinishedPrefix)) fs::remove(entry.path(), ignored);
  return true;
}

void Files::Clear() {
  if (!fs::is_directory(root)) return;
  for (const auto& entry : fs::directory_iterator(root)) fs::remove_all(entry.path());
}

}  // namespace vantor::engine
