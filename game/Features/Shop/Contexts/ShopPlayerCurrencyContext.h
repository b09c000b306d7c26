#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::shop {

// The player's money as the shop shows it; -1 while unknown.
class ShopPlayerCurrencyContext : public GameContext {
 public:
  int PlayerEntityId = 0;  // 0 until the player is loaded

  Property<int> Credits{-1}, Emeralds{-1}, TYP{-1}, REP{-1};

  FIELDS(ShopPlayerCurrencyContext, BASE(GameContext), Credits, Emeralds, TYP, REP)

 protected:
  void SetEventListeners() override;

 private:
  void OnUserInitialized(int entityId);
  void OnUpdatePlayerCurrency();
};

}  // namespace vantor::shop
