#pragma once
#include "game/Backend/Auth/SecretPreference.h"
#include "game/Core/PerGame.h"

namespace vantor::backend::auth {

struct AccountText : SecretPreference {
  explicit constexpr AccountText(const char* key) : SecretPreference(key, Of::Account) {}
};

// The account on this device, which the server asks for with every request.
class AuthStorage {
 public:
  // Not stored. The last two describe the account, so they outlast a restart; each login sets them.
  static inline PerGame<bool> Authenticated{false};
  static inline bool IsAnonymous = false;
  static inline int Id = 0;  // on the companion platform

  static constexpr AccountText UserName{"Username"};
  static constexpr AccountText Password{"Password"};  // on the companion platform
  static constexpr AccountText Token{"Token"};        // used instead of a password at the game server
  static constexpr AccountText UniqueGameAndUserId{"UniqueGameAndUserId"};
  static constexpr AccountText GC_PlayerID{"GameCenterPlayerID"};
  static constexpr AccountText FB_PlayerID{"FacebookPlayerID"};

  static bool IsConnectedToQsr();  // an account of the companion platform is stored
  static bool GetUseFBLogin();
  static void SetUseFBLogin(bool use);
  static void SetUseGC(bool use);

  static void Reset();  // forgets the account, but not the device's own id
  static void PlayAnonymouslyAs(const std::string& uniqueGameAndUserId);

  // Deterministic. Decryption gives nullopt for invalid input.
  static std::string Encrypt(const std::string& input, const std::string& password);
  static std::optional<std::string> Decrypt(const std::string& input, const std::string& password);
};

}  // namespace vantor::backend::auth
