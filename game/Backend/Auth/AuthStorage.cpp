#include "game/Backend/Auth/AuthStorage.h"

#include "engine/Core/Errors.h"
#include "engine/Storage/Crypto.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/ServerSettings.h"

namespace vantor::backend::auth {

bool AuthStorage::IsConnectedToQsr() { return !UserName.Get().empty() && !(Password.Get().empty() && Token.Get().empty()); }

bool AuthStorage::GetUseFBLogin() { return Preferences::Get("UseFacebookLogin", 1) != 0; }
void AuthStorage::SetUseFBLogin(bool use) { Preferences::Set("UseFacebookLogin", use ? 1 : 0); }
void AuthStorage::SetUseGC(bool use) { Preferences::Set("UseGameCenter", use ? 1 : 0); }

void AuthStorage::Reset() {
  Authenticated = false;
  IsAnonymous = false;
  for (const auto& text : {UserName, Password, Token, GC_PlayerID, FB_PlayerID}) text.Set("");
  SetUseGC(true);
  SetUseFBLogin(false);
}

void AuthStorage::PlayAnonymouslyAs(const std::string& uniqueGameAndUserId) {
  Token.Set("");
  UserName.Set(uniqueGameAndUserId);
  Authenticated = true;
}

struct Secret {
  std::string Key, Start;
};
static Secret MakeSecret(const std::string& password) {
  const auto& salt = ServerSettings::Current().AccountSalt;
  const auto bytes = Crypto::DeriveKey(Crypto::Digest(Hash::Sha256, password), salt, 1000, 48);
  return {bytes.substr(0, 32), bytes.substr(32)};
}

std::string AuthStorage::Encrypt(const std::string& input, const std::string& password) {
  const auto secret = MakeSecret(password);
  return Crypto::ToBase64(Crypto::Encrypt(input, secret.Key, secret.Start));
}

std::optional<std::string> AuthStorage::Decrypt(const std::string& input, const std::string& password) {
  const auto secret = MakeSecret(password);
  try {
    return Crypto::Decrypt(Crypto::FromBase64(input), secret.Key, secret.Start);
  } catch (const Error&) {
    return {};
  }
}

}  // namespace vantor::backend::auth
