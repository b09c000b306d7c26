#include "game/Backend/Auth/AuthStorage.h"

#include "engine/Core/Errors.h"
#include "engine/Core/TextValue.h"
#include "engine/Storage/Crypto.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/ServerSettings.h"

namespace vantor::backend::auth {

std::string Account::GetAuthorization() const { return UserName.empty() ? "" : "Basic " + Crypto::ToBase64(UserName + ":" + Token); }

Account AuthStorage::GetAccount() {
  return {.UserName = UserName.Get(),
          .Password = Password.Get(),
          .Token = Token.Get(),
          .UniqueGameAndUserId = UniqueGameAndUserId.Get(),
          .GC_PlayerID = GC_PlayerID.Get(),
          .FB_PlayerID = FB_PlayerID.Get(),
          .Id = Id};
}

std::vector<std::string> AuthStorage::GetGuests() {
  std::vector<std::string> ids;
  for (auto& id : Split(guests.Get() + ' ' + formerGuests.Get(), ' '))
    if (!id.empty() && std::ranges::find(ids, id) == ids.end()) ids.push_back(std::move(id));
  return ids;
}

// The preferences are written once a frame and as a whole, so whoever kills the game finds either account.
void AuthStorage::Adopt(const Account& account) {
  auto ids = GetGuests();
  const auto putFirst = [&](const Account& guest) {
    if (!guest.IsGuest()) return;
    std::erase(ids, guest.UniqueGameAndUserId);
    ids.insert(ids.begin(), guest.UniqueGameAndUserId);
  };
  putFirst(GetAccount());
  putFirst(account);
  if (!account.Password.empty()) std::erase(ids, account.UniqueGameAndUserId);
  std::string text;
  for (const auto& id : ids) text += (text.empty() ? "" : " ") + id;
  guests.Set(text);
  if (formerGuests.Find()) formerGuests.Delete();  // unless they can't be read just now

  UserName.Set(account.UserName);
  Password.Set(account.Password);
  Token.Set(account.Token);
  UniqueGameAndUserId.Set(account.UniqueGameAndUserId);
  GC_PlayerID.Set(account.GC_PlayerID);
  FB_PlayerID.Set(account.FB_PlayerID);
  Id = account.Id;
}

void AuthStorage::PlayAnonymouslyAs(const std::string& uniqueGameAndUserId) {
  Adopt({.UserName = uniqueGameAndUserId, .UniqueGameAndUserId = uniqueGameAndUserId});
  Authenticated = true;
}

void AuthStorage::Reset() {
  Adopt({.UniqueGameAndUserId = UniqueGameAndUserId.Get(), .Id = Id});
  Authenticated = false;
  SetUseGC(true);
  SetUseFBLogin(false);
}

void AuthStorage::ResetDevice() {
  Reset();
  Preferences::DeleteAll();
}

bool AuthStorage::IsConnectedToQsr() { return !UserName.Get().empty() && !(Password.Get().empty() && Token.Get().empty()); }

bool AuthStorage::GetUseFBLogin() { return Preferences::Get("UseFacebookLogin", 1) != 0; }
void AuthStorage::SetUseFBLogin(bool use) { Preferences::Set("UseFacebookLogin", use ? 1 : 0); }
void AuthStorage::SetUseGC(bool use) { Preferences::Set("UseGameCenter", use ? 1 : 0); }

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
