#pragma once
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/BackendSystem.h"

namespace vantor::accounts {

using namespace backend;
using namespace backend::auth;

// Links the game account to the device's game service. If another account is already linked there, the player may switch to it.
class GameServiceLoginSystem : public BackendSystem {
 public:
  FIELDS(GameServiceLoginSystem, BASE(BackendSystem))

 protected:
  void Link();
  void Load();  // switches to the other account

  // Sends the server proof of the player's identity at the service. With force 1, the server returns the linked account.
  virtual void Register(int force, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, OnError onError) = 0;
  virtual std::string GetPlayerId() const = 0;
  virtual MessageErrorCodes GetErrorCode() const = 0;
  virtual void AskToLoad() = 0;

 private:
  void OnLinked(const Ptr<GameCenterRegisterResponseData>& answer);
  void OnLoaded(const Account& account);
};

}  // namespace vantor::accounts
