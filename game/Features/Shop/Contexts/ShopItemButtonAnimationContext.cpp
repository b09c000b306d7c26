#include "game/Features/Shop/Contexts/ShopItemButtonAnimationContext.h"

#include "engine/Scene/Time.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"

namespace vantor::shop {

void ShopItemButtonAnimationContext::SetEventListeners() {
  Listen(ShopUIEvent::ShopItemClicked, &ShopItemButtonAnimationContext::OnShopItemClicked);
  Listen(ShopUIEvent::DisableItemButtonAnimation, &ShopItemButtonAnimationContext::Stop);
}

void ShopItemButtonAnimationContext::OnShopItemClicked(const Ptr<ShopItemClickedData>& click) {
  if (click->ItemClickedInShop) IsRunning = true;
}

void ShopItemButtonAnimationContext::Update(float) {
  constexpr float duration = .5f;
  if (!IsRunning) return;
  elapsed += Time::UnscaledFrameTime();
  if (elapsed < duration) return;
  Stop();
  CloseShop();
}

void ShopItemButtonAnimationContext::Stop() {
  IsRunning = false;
  elapsed = 0;
}

void ShopItemButtonAnimationContext::CloseShop() {
  Time::SetScale(1);
  const std::string& list = selection->ShopCategoryActive;
  if (list != ToName(ShopItemCategory::Currency) && list != ToName(ShopItemCategory::Consumable))
    EventManager->QueueEvent(ShopAction::CloseShop);
}

}  // namespace vantor::shop
