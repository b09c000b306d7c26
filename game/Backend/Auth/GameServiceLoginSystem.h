#pragma once
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/BackendSystem.h"

namespace vantor::backend::auth {

// Links the game's account to the player's at the device's game service. Where another one is linked there already,
// the player may go on with that.
class GameServiceLoginSystem : public BackendSystem {
 public:
  FIELDS(GameServiceLoginSystem, BASE(BackendSystem))

 protected:
  void Link();
  void Load();  // the other account

  // Gives the server proof of who the player is there. With force 1 it hands over the account that is linked.
  virtual void Register(int force, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, OnError onError) = 0;
  virtual std::string GetPlayerId() const = 0;
  virtual void AskToLoad() = 0;

 private:
  void Adopt(const GameCenterRegisterResponseData& account);
  void OnError(const Ptr<ErrorResponseData>& error);
};

}  // namespace vantor::backend::auth
