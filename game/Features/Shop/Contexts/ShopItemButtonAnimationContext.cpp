#include "game/Features/Shop/Contexts/ShopItemButtonAnimationContext.h"

#include "engine/Scene/Time.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"

namespace vantor::shop {

void ShopItemButtonAnimationContext::SetEventListeners() {
  Listen(ShopUIEvent::ShopItemClicked, &ShopItemButtonAnimationContext::Start);
  // A double tap on the price must not reach the card behind the question.
  Listen(ShopAction::BuyItemWithEMeralds, &ShopItemButtonAnimationContext::Start);
  Listen(ShopUIEvent::DisableItemButtonAnimation, &ShopItemButtonAnimationContext::Stop);
}

void ShopItemButtonAnimationContext::Update(float) {
  constexpr float duration = .5f;
  if (!IsRunning) return;
  elapsed += Time::UnscaledFrameTime();
  if (elapsed < duration) return;
  Stop();
  CloseShop();
}

void ShopItemButtonAnimationContext::Start() {
  IsRunning = true;
  elapsed = 0;
}

void ShopItemButtonAnimationContext::Stop() {
  IsRunning = false;
  elapsed = 0;
}

void ShopItemButtonAnimationContext::CloseShop() {
  const std::string& list = selection->ShopCategoryActive;
  if (list == ToName(ShopItemCategory::Currency) || list == ToName(ShopItemCategory::Consumable)) return;
  EventManager->QueueEvent(ShopAction::CloseShop);
}

}  // namespace vantor::shop
