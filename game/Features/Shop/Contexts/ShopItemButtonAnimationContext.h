#pragma once
#include "game/Features/Shop/Contexts/SelectShopCategoryContext.h"

namespace vantor::shop {

struct ShopItemClickedData;

// Closes the shop a moment after a construction's card was tapped.
class ShopItemButtonAnimationContext : public GameContext {
 public:
  explicit ShopItemButtonAnimationContext(Ptr<SelectShopCategoryContext> selection) : selection(std::move(selection)) {}

  Property<bool> IsRunning;  // no other card can be tapped meanwhile

  void Update(float seconds) override;
  FIELDS(ShopItemButtonAnimationContext, BASE(GameContext), IsRunning)

 protected:
  void SetEventListeners() override;

 private:
  void OnShopItemClicked(const Ptr<ShopItemClickedData>& click);
  void Stop();
  void CloseShop();

  Ptr<SelectShopCategoryContext> selection;
  float elapsed = 0;
};

}  // namespace vantor::shop
