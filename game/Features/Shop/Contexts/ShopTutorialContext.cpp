#include "game/Features/Shop/Contexts/ShopTutorialContext.h"

#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::shop {

void ShopTutorialContext::SetEventListeners() {
  using Self = ShopTutorialContext;
  Listen(ui::MenuBarUIEvent::BlockShopButtons, &Self::OnBlockShopButtons);
  Listen(ShopUIEvent::HighlightBuildingButton, &Self::OnHighlightBuildingButton);
  Listen(ShopUIEvent::HintArrowBuildingButton, &Self::OnHighlightBuildingButton);
  Listen(ShopUIEvent::HighlightDecorationButton, &Self::OnHighlightDecorationButton);
  Listen(ShopUIEvent::HintArrowDecorationButton, &Self::OnHighlightDecorationButton);
  Listen(ShopUIEvent::EnableHintArrowShopItem, &Self::OnEnableHintArrowShopItem);
  Listen(ShopUIEvent::DisableHintArrowShopItem, &Self::OnDisableHintArrowShopItem);
  Listen(ShopAction::ChooseCategory, &Self::OnChooseCategory);
}

void ShopTutorialContext::Update(float) {
  ShopBuildingHintArrow = isBuildingHighlighted && selectedCategory != ToName(ShopItemCategory::Building);
  ShopDecorationHintArrow = isDecorationHighlighted && selectedCategory != ToName(ShopItemCategory::Decoration);
}

void ShopTutorialContext::OnBlockShopButtons(bool isBlocked) {
  ButtonBlockerActive = isBlocked;
  CloseButtonBlockerActive = isBlocked;
}

void ShopTutorialContext::OnChooseCategory(const Ptr<ChooseShopCategoryData>& choice) { selectedCategory = choice->category; }

}  // namespace vantor::shop
