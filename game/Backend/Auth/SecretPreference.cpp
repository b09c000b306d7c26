#include "game/Backend/Auth/SecretPreference.h"

#include "engine/Storage/Crypto.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/AuthStorage.h"

namespace vantor::backend::auth {

using engine::Crypto;
using engine::Files;
using engine::Preferences;

// Each device makes a key of its own and keeps it apart from the preferences, for the player's eyes only.
static std::string GetDeviceKey() {
  static constexpr const char* file = "account.key";
  if (const auto key = Files::Persistent().Read(file)) return *key;
  const auto key = Crypto::ToHex(Crypto::RandomBytes(64));
  Files::Persistent().Write(file, key);
  namespace fs = std::filesystem;
  fs::permissions(Files::Persistent().GetRoot() / file, fs::perms::owner_read | fs::perms::owner_write);
  return key;
}

std::optional<std::string> SecretPreference::Find() const {
  if (!Preferences::Has(GetName())) return {};
  return AuthStorage::Decrypt(Preferences::Get(GetName(), ""), GetDeviceKey());
}

void SecretPreference::Set(const std::string& value) const { Preferences::Set(GetName(), AuthStorage::Encrypt(value, GetDeviceKey())); }
void SecretPreference::Delete() const { Preferences::Delete(GetName()); }

}  // namespace vantor::backend::auth
