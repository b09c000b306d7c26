#include "game/Backend/IBackendRegistry.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend {

static void ReadWithoutNull(const nlohmann::json& entries, const ValueType& type, void* value) {
  if (std::ranges::count(entries, nlohmann::json()) > 0) throw FormatError("an entry is null");
  ReadJson(entries, type, value);
}

// The value before a gap counts there, too, or else the first one.
static void FillGaps(nlohmann::json& list) {
  const auto first = std::ranges::find_if_not(list, &nlohmann::json::is_null);
  if (first == list.end()) return list.clear();
  std::fill(list.begin(), first, *first);
  for (auto entry = first; entry != list.end(); ++entry)
    if (entry->is_null()) *entry = *std::prev(entry);
}

// A slip in one entry must not cost the others. Records have names, but plain values, such as the ranks, are known by their places.
bool IBackendRegistry::ReadMatching(const std::string& key, const nlohmann::json& entries, const ValueType& type, void* value) const {
  const bool havePlaces = type.Kind == ValueKind::List && !type.Element().Record;
  auto matching = entries;
  for (auto entry = matching.begin(); entry != matching.end();) {
    try {
      ReadWithoutNull(entries.is_object() ? nlohmann::json::object({{entry.key(), *entry}}) : nlohmann::json::array({*entry}), type, value);
      ++entry;
    } catch (const FormatError& error) {
      Logger(this).LogError("Server | An entry of '{0}' is left out: {1}", key, error.what());
      if (havePlaces)
        *entry++ = nullptr;
      else
        entry = matching.erase(entry);
    }
  }
  if (havePlaces) FillGaps(matching);
  ReadJson(matching, type, value);
  return !matching.empty();
}

bool IBackendRegistry::Convert(const std::string& key, const nlohmann::json& json, const ValueType& type, void* value) {
  if (json.is_null()) return false;
  const bool isList = type.Kind == ValueKind::List && json.is_array();
  const bool mayLackSome = isList ? MayLackEntries() : type.Kind == ValueKind::Map && json.is_object();
  try {
    isList && (mayLackSome || type.Element().Record) ? ReadWithoutNull(json, type, value) : ReadJson(json, type, value);
    return true;
  } catch (const FormatError& error) {
    if (mayLackSome && ReadMatching(key, json, type, value)) return true;
    OnMisfit(key, error);
    return false;
  }
}

void IBackendRegistry::OnMisfit(const std::string& key, const FormatError& error) {
  Logger(this).LogError("The stored value of '{0}' counts as missing: {1}", key, error.what());
}

void IBackendRegistry::Write(const std::string& key, const ValueType& type, const void* value, OnSuccess<bool> onSuccess, OnError onError) {
  Write(key, WriteJson(type, value), std::move(onSuccess), std::move(onError));
}

}  // namespace vantor::backend
