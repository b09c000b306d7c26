#pragma once
#include "game/Backend/Auth/Account.h"
#include "game/Backend/Auth/SecretPreference.h"
#include "game/Core/PerGame.h"

namespace vantor::backend::auth {

struct AccountText : SecretPreference {
  explicit constexpr AccountText(const char* key) : SecretPreference(key, Of::Account) {}
};

// The account on this device, and the keys to the headquarters of its guests.
class AuthStorage {
 public:
  static inline PerGame<bool> Authenticated{false};
  static inline int Id = 0;  // on the companion platform; outlasts a restart

  static constexpr AccountText UserName{"Username"};
  static constexpr AccountText Password{"Password"};
  static constexpr AccountText Token{"Token"};
  static constexpr AccountText UniqueGameAndUserId{"UniqueGameAndUserId"};
  static constexpr AccountText GC_PlayerID{"GameCenterPlayerID"};
  static constexpr AccountText FB_PlayerID{"FacebookPlayerID"};

  static Account GetAccount();
  // Call this only once the game server has agreed. It is the one place where an account takes another's place.
  static void Adopt(const Account& account);
  static void PlayAnonymouslyAs(const std::string& uniqueGameAndUserId);
  static void Reset();        // forgets the account, but no guest's id
  static void ResetDevice();  // the same, and all that the player has set here

  // The ids of all guests who have played here, the latest first. An id is the only key to its guest's headquarters, so it stays until that
  // gets a name and a password.
  static std::vector<std::string> GetGuests();

  static bool IsAnonymous() { return GetAccount().IsGuest(); }
  static bool IsConnectedToQsr();  // an account of the companion platform is stored
  static bool GetUseFBLogin();
  static void SetUseFBLogin(bool use);
  static void SetUseGC(bool use);

  // Deterministic. Decryption gives nullopt for invalid input.
  static std::string Encrypt(const std::string& input, const std::string& password);
  static std::optional<std::string> Decrypt(const std::string& input, const std::string& password);

 private:
  static constexpr AccountText guests{"Kept.Guests"};
  static constexpr AccountText formerGuests{"FormerUniqueGameAndUserIds"};  // where an earlier version kept some of them
};

}  // namespace vantor::backend::auth
