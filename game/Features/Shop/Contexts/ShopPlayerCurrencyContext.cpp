#include "game/Features/Shop/Contexts/ShopPlayerCurrencyContext.h"

#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Shop/Events/ShopEvents.h"

namespace vantor::shop {

void ShopPlayerCurrencyContext::SetEventListeners() {
  using Self = ShopPlayerCurrencyContext;
  Listen(player::PlayerEvent::Initialized, &Self::OnUserInitialized);
  Listen(player::PlayerEvent::PlayerBalanceUpdated, &Self::OnUpdatePlayerCurrency);
  for (const auto event : {ShopEvent::UpdatePlayerCurrency, ShopEvent::BoosterBought, ShopEvent::CurrencyBought})
    Listen(event, &Self::OnUpdatePlayerCurrency);
}

void ShopPlayerCurrencyContext::OnUserInitialized(int entityId) {
  if (!PlayerEntityId) PlayerEntityId = entityId;
}

void ShopPlayerCurrencyContext::OnUpdatePlayerCurrency() {
  if (!PlayerEntityId) return;
  const auto owned = EntityManager->GetComponent<currency::CurrencyComponent>(PlayerEntityId);
  Credits = owned->Credits;
  Emeralds = owned->EMeralds;
  TYP = owned->TYP;
  REP = owned->REP;
}

}  // namespace vantor::shop
