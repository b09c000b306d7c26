/*
 * Loads the "settings" section when Init is called and looks up custom values in a map built from
 * it; until Init has succeeded, lookups find nothing.
 */
#include "game/Backend/Settings/ServerBackendSettings.h"

namespace vantor::backend::settings {

Value ServerBackendSettings::GetKeyValue(const std::string& key) const {
  const auto found = customValues.find(key);
  if (found != customValues.end()) return found->second;
  Console::Warn("No custom setting with key '" + key + "' found in backoffice");
  return {};
}

// Assigns value in either case, empty if the key is missing. An empty text also gives false, and
// nothing is logged.
bool ServerBackendSettings::TryGetKeyValue(const std::string& key, Value& value) const {
  const auto found = customValues.find(key);
  value = found == customValues.end() ? Value() : found->second;
  return value && value != Value("");
}

void ServerBackendSettings::Init(OnSuccess<> onSuccess, OnError onError) {
  backend->GameRegistry->GetOrDefault<GameRegistrySettingsData>(
      "settings",
      [=, this](const GameRegistrySettingsData& loaded) {
        settings = loaded;
        // Clearing first drops keys that a repeated Init no longer delivers. Of duplicate keys the
        // last one wins.
        customValues.clear();
        for (const auto& custom : settings.CustomValues) customValues[custom.Key] = custom.Amount;
        onSuccess();
      },
      onError);
}

}  // namespace vantor::backend::settings
