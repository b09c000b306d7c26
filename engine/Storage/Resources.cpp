/*
 * Looks up content files in an index of relative names instead of asking the disk each time. The
 * index is built on first use, or again by SetRoot, and its sorted order lets both the search
 * without extension and the listing of a folder walk one contiguous range.
 */
#include "engine/Storage/Resources.h"

#include <set>

#include "engine/Storage/Files.h"

namespace vantor::engine {

namespace fs = std::filesystem;

extern const char* const contentFolder;  // written by the build

namespace {

struct Content {
  explicit Content(const fs::path& root) : Root(root) {
    // Joining with "" adds a trailing separator if there is none, so "content/a/b.png" loses 8
    // characters and becomes "a/b.png".
    const auto start = (root / "").native().size();
    for (const auto& entry : fs::recursive_directory_iterator(root))
      if (entry.is_regular_file() && !entry.is_symlink()) Names.insert(entry.path().native().substr(start));
  }

  fs::path Root;
  std::set<std::string, std::less<>> Names;
};

Content& GetContent() {
  static Content content(contentFolder);
  return content;
}

}  // namespace

const fs::path& Resources::GetRoot() { return GetContent().Root; }
void Resources::SetRoot(const fs::path& folder) { GetContent() = Content(folder); }

// Gives a pointer into the index, which is valid only until SetRoot replaces it.
static const std::string* FindName(std::string_view name) {
  const auto& names = GetContent().Names;
  if (const auto exact = names.find(name); exact != names.end()) return &*exact;
  const auto stem = std::string(name) + ".";
  // Exactly one extension may be missing: "coin" finds "coin.png", but neither "coin.de.png" nor
  // "coin.x/a.png".
  for (auto found = names.lower_bound(stem); found != names.end() && found->starts_with(stem); ++found)
    if (found->find_first_of("./", stem.size()) == found->npos) return &*found;
  return nullptr;
}

std::optional<fs::path> Resources::Find(std::string_view name) {
  const auto* found = FindName(name);
  return found ? std::optional(GetRoot() / *found) : std::nullopt;
}

std::optional<std::string> Resources::Read(std::string_view name) {
  const auto* found = FindName(name);
  return found ? Files(GetRoot()).Read(*found) : std::nullopt;
}

std::vector<std::string> Resources::List(std::string_view folder) {
  const auto& names = GetContent().Names;
  auto start = std::string(folder);
  // Without the slash, "icons" would also list "icons2/a.png".
  if (!start.empty() && !start.ends_with('/')) start += '/';
  std::vector<std::string> result;
  for (auto found = names.lower_bound(start); found != names.end() && found->starts_with(start); ++found) result.push_back(*found);
  return result;
}

}  // namespace vantor::engine
