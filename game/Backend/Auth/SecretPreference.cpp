#include "game/Backend/Auth/SecretPreference.h"

#include "engine/Storage/CheckedFile.h"
#include "engine/Storage/Crypto.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/IBackend.h"
#include "game/Core/Saving.h"

namespace vantor::backend::auth {

// Each device generates its own key and stores it outside the preferences, readable only by this user.
static std::string GetDeviceKey() {
  constexpr size_t keyBytes = 64;
  const CheckedFile file("account.key");
  std::string key;
  const auto outcome = file.Read([&](std::string_view content, bool) {
    if (content.size() != 2 * keyBytes) throw FormatError("the key has the wrong length");
    key = content;
  });
  if (outcome == CheckedFile::Outcome::Read) return key;

  static std::string unsavedKey;  // serves until the program ends if the disk is full or read-only
  if (key.empty()) key = unsavedKey.empty() ? Crypto::ToHex(Crypto::RandomBytes(keyBytes)) : unsavedKey;
  try {
    file.Write(key);
    unsavedKey.clear();
  } catch (const std::exception& error) {
    unsavedKey = key;
    core::Saving::ReportFailure(error);
  }
  return key;
}

std::string SecretPreference::GetName() const {
  const auto backend = owner == Of::Account ? GetBackend() : nullptr;
  const auto server = backend ? backend->GetServiceApiUrl() : "";
  return server.empty() ? key : std::string(key) + "@" + server;
}

std::optional<std::string> SecretPreference::Find() const {
  if (!Preferences::Has(GetName())) return {};
  return AuthStorage::Decrypt(Preferences::Get(GetName(), ""), GetDeviceKey());
}

void SecretPreference::Set(const std::string& value) const {
  const auto name = GetName();
  const bool isUnreadable = Preferences::Has(name) && !Find();
  if (isUnreadable) Preferences::Set(name + ".unreadable", Preferences::Get(name, ""));  // until its device key is found again
  Preferences::Set(name, AuthStorage::Encrypt(value, GetDeviceKey()));
}
void SecretPreference::Delete() const { Preferences::Delete(GetName()); }

}  // namespace vantor::backend::auth
