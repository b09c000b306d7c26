#include "game/Shell/Storage/PlayerPrefsStorage.h"

#include "engine/Storage/Preferences.h"

namespace vantor::shell {

void PlayerPrefsStorage::RequestFloat(const std::string& key) {
  if (Preferences::Has(key))
    FloatReceived(key, Preferences::Get(key, 0.f));
  else
    ValueNotFound(key);
}

void PlayerPrefsStorage::RequestString(const std::string& key) {
  if (Preferences::Has(key))
    StringReceived(key, Preferences::Get(key, ""));
  else
    ValueNotFound(key);
}

void PlayerPrefsStorage::SetFloat(const std::string& key, float value) { Preferences::Set(key, value); }
void PlayerPrefsStorage::SetString(const std::string& key, const std::string& value) { Preferences::Set(key, value); }

}  // namespace vantor::shell
