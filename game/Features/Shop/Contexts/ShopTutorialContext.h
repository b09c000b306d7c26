#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::shop {

struct ChooseShopCategoryData;

// What the tutorial points at in the shop, and what it blocks there.
class ShopTutorialContext : public GameContext {
 public:
  std::string HintedTypeId;  // the only article that can be bought; empty for any

  Property<bool> ShopDecorationHintArrow, ShopBuildingHintArrow, ButtonBlockerActive, CloseButtonBlockerActive;

  void Update(float seconds) override;
  FIELDS(ShopTutorialContext, BASE(GameContext), ShopDecorationHintArrow, ShopBuildingHintArrow, ButtonBlockerActive,
         CloseButtonBlockerActive)

 protected:
  void SetEventListeners() override;

 private:
  void OnBlockShopButtons(bool isBlocked);
  void OnHighlightBuildingButton(bool isOn) { isBuildingHighlighted = isOn; }
  void OnHighlightDecorationButton(bool isOn) { isDecorationHighlighted = isOn; }
  void OnEnableHintArrowShopItem(const std::string& typeId) { HintedTypeId = typeId; }
  void OnDisableHintArrowShopItem() { HintedTypeId.clear(); }
  void OnChooseCategory(const Ptr<ChooseShopCategoryData>& choice);

  bool isBuildingHighlighted = false, isDecorationHighlighted = false;
  std::string selectedCategory;
};

}  // namespace vantor::shop
