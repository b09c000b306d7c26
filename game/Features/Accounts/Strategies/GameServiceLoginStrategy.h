#pragma once
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/GameServices.h"
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in as the player whom the device's game service vouches for, and who therefore needs no token.
class GameServiceLoginStrategy : public ILoginStrategy {
 protected:
  void StartAs(const std::string& playerId, const IBackendAuth::Fields& proof) {
    auto account = AuthStorage::GetAccount();
    if (playerId != account.GC_PlayerID) return Refuse("OTHER_PLAYER", "The account belongs to another player of the game service.");
    account.Token.clear();
    Start(account, proof);
  }
  void RefuseUnknownPlayer() { Refuse("NO_PLAYER", "The game service knows no player."); }
};

}  // namespace vantor::accounts
