/*
 * Keeps typed values by key in memory and mirrors them in one JSON file. The first access reads
 * the file into a single static State, and later calls work on that map; nothing reaches the disk
 * until Save. Changes raise a flag that Save tests and clears, so code that alters the entries
 * must raise it too.
 */
#include "engine/Storage/Preferences.h"

#include <map>
#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Storage/CheckedFile.h"

namespace vantor::engine {

using nlohmann::json;

namespace {

constexpr const char* FileName = "preferences.json";

struct State {
  std::map<std::string, Preferences::Entry, std::less<>> Entries;
  bool IsChanged = false;
};

State Read() {
  State state;
  // Entries are filled only once the whole text has proved to be an object, so rejected content
  // leaves nothing behind.
  const auto outcome = CheckedFile(FileName).Read([&](std::string_view content, bool) {
    const auto stored = ParseJson(content);
    if (!stored.is_object()) throw FormatError("preferences are an object");
    for (const auto& [key, value] : stored.items()) {
      if (value.is_number_integer()) state.Entries[key] = value.get<int>();
      if (value.is_number_float()) state.Entries[key] = value.get<float>();
      if (value.is_string()) state.Entries[key] = value.get<std::string>();
    }
  });
  // Restored content counts as a change, so that the next Save writes it anew.
  state.IsChanged = outcome == CheckedFile::Outcome::Restored;
  return state;
}

State& Current() {
  static State state = Read();
  return state;
}

template <class T>
T Find(std::string_view key, const T& otherwise) {
  const auto& entries = Current().Entries;
  const auto entry = entries.find(key);
  // The type must match exactly: an entry set to the int 1 but asked for as a float gives the
  // fallback, not 1.0.
  const T* value = entry == entries.end() ? nullptr : std::get_if<T>(&entry->second);
  return value ? *value : otherwise;
}

}  // namespace

bool Preferences::Has(std::string_view key) { return Current().Entries.contains(key); }
int Preferences::Get(std::string_view key, int otherwise) { return Find(key, otherwise); }
float Preferences::Get(std::string_view key, float otherwise) { return Find(key, otherwise); }
std::string Preferences::Get(std::string_view key, const std::string& otherwise) { return Find(key, otherwise); }

void Preferences::Set(const std::string& key, Entry value) {
  auto& [entries, isChanged] = Current();
  auto [entry, isNew] = entries.try_emplace(key);
  // A new entry starts as the int 0, so comparing alone would miss a first Set to 0.
  isChanged |= isNew || entry->second != value;
  entry->second = std::move(value);
}

void Preferences::Delete(std::string_view key) {
  auto& [entries, isChanged] = Current();
  isChanged |= std::erase_if(entries, [&](const auto& entry) { return entry.first == key; }) > 0;
}

// What is named "Kept.…" belongs to the device, whoever plays on it.
void Preferences::DeleteAll() {
  auto& [entries, isChanged] = Current();
  std::erase_if(entries, [](const auto& entry) { return !entry.first.starts_with("Kept."); });
  isChanged = true;
}

void Preferences::Save() {
  auto& [entries, isChanged] = Current();
  if (!isChanged) return;
  json stored = json::object();
  for (const auto& [key, value] : entries) std::visit([&](const auto& content) { stored[key] = content; }, value);
  // Invalid UTF-8 in a string is replaced, where dump would otherwise throw.
  CheckedFile(FileName).Write(stored.dump(2, ' ', false, json::error_handler_t::replace));
  // Cleared only after writing: if Write throws, the next Save tries again.
  isChanged = false;
}

void Preferences::Load() { Current() = Read(); }

}  // namespace vantor::engine
