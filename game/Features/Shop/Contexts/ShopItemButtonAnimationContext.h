#pragma once
#include "game/Features/Shop/Contexts/SelectShopCategoryContext.h"

namespace vantor::shop {

// Blocks the shop for a moment after a card was tapped, and then closes it if the card was a construction's.
class ShopItemButtonAnimationContext : public GameContext {
 public:
  explicit ShopItemButtonAnimationContext(Ptr<SelectShopCategoryContext> selection) : selection(std::move(selection)) {}

  Property<bool> IsRunning;  // no other card can be tapped meanwhile

  void Update(float seconds) override;
  FIELDS(ShopItemButtonAnimationContext, BASE(GameContext), IsRunning)

 protected:
  void SetEventListeners() override;

 private:
  void Start();
  void Stop();
  void CloseShop();

  Ptr<SelectShopCategoryContext> selection;
  float elapsed = 0;
};

}  // namespace vantor::shop
