#include "game/Features/Shop/Contexts/ShopItemContext.h"

#include "engine/Core/TextValue.h"
#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Systems/StatueUpdateSystem.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Contexts/InsufficientContexts.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Locking/Events/LockEvents.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RealTimeOperations/Data/OperationPhase.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Shop/Utils/ShopItemEntity.h"

namespace vantor::shop {

using currency::CurrencyComponent;
using currency::InsufficientEmeraldsContext;
using locking::LockableComponent;
using locking::LockedByObjectiveCountComponent;

void ShopItemContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId) {
  ItemContext::Init(eventManager, entityManager, entityId);
  ConstructionBlueprintId = TypeId;
  CarSpriteName = Get<ConstructionViewComponent>()->SpriteName;
  IsComposedImage = Get<ConstructionViewComponent>()->IsComposedImage;
  IsDepot = TypeIdComparator::IsDepot(TypeId);
  ShowCustomHelp = TypeIdComparator::IsAntennaOrStatue(TypeId);
  HasHelp = Category == ShopItemCategory::Building;
  IsEnabled = true;
  ReadBooster();
  UpdateFromEntity();
}

void ShopItemContext::SetEventListeners() {
  ItemContext::SetEventListeners();
  ListenFor(EntityId, locking::LockEvent::Locked, &ShopItemContext::ReadLocks);
  ListenFor(EntityId, locking::LockEvent::Unlocked, &ShopItemContext::ReadLocks);
  ListenFor(EntityId, ShopEvent::NewItem, &ShopItemContext::OnNewItem);
  Listen(ShopUIEvent::EnableHintArrowShopItem, &ShopItemContext::OnEnableHintArrowShopItem);
  Listen(ShopUIEvent::DisableHintArrowShopItem, &ShopItemContext::OnDisableHintArrowShopItem);
  Listen(player::PlayerEvent::CountersChanged, &ShopItemContext::CompareWithPlayer);
  Listen(player::PlayerEvent::PlayerBalanceUpdated, &ShopItemContext::CompareWithPlayer);
}

// --- Display

void ShopItemContext::UpdateFromEntity() {
  ReadPrices();
  ReadLocks();
}

void ShopItemContext::ReadPrices() {
  const auto price = Get<CurrencyComponent>();
  CreditsPrice = GetCreditsPrice(*price, Get<InflationComponent>(), false);
  EMeraldsPrice = price->EMeralds;
  TYPPrice = price->TYP;
  REPPrice = price->REP;
}

std::string ShopItemContext::FormatLockReason(shop::LockReason reason) {
  const bool hasText = reason == LockReason::HqLevel || reason == LockReason::TooMuchCredits;
  return hasText ? "Shop.LockReason." + std::string(ToName(reason)) : "";
}

// Every card has a reason; LockedByProgress says whether it applies.
void ShopItemContext::ReadLocks() {
  LockedByProgress = Get<LockableComponent>()->IsLocked;
  const bool isTooMuch = LockedByProgress && IsPercentagePack(TypeId);
  if (const auto objective = Get<LockedByObjectiveCountComponent>(); !objective->RequiredObjectiveType.empty()) {
    LockReason = "Shop.LockReason." + objective->RequiredObjectiveType;
    LockData = std::to_string(objective->RemainingObjectiveCount);
  } else {
    LockReason = FormatLockReason(isTooMuch ? LockReason::TooMuchCredits : LockReason::HqLevel);
    LockData = std::to_string(Get<locking::LockedByConstructionLevelComponent>()->RequiredLevel);
  }
  LockText = isTooMuch ? LockReason.Get() : LockReason.Get() + " " + LockData.Get();
  if (!TypeIdComparator::IsSpecialUnit(TypeId) || !realtimeoperations::CurrentOperation::IsRunning()) return;
  if (operations::RealTimeOperationSystem::Instance->AllowsFlight(TypeId)) return;
  LockedByProgress = true;
  LockText = "Shop.LockReason.Flights";
}

void ShopItemContext::ReadBooster() {
  if (const auto booster = Get<BoosterComponent>(); booster->Target == ChargeTarget) {
    Amount = booster->NumberOfEvents;
    return;
  }
  const bool boostsXp = ContainsIgnoringCase(TypeId, "xp"), boostsCredits = ContainsIgnoringCase(TypeId, "credits");
  IsBoosterCreditsXp = boostsXp && boostsCredits;
  IsBoosterXp = boostsXp && !boostsCredits;
  IsBoosterCredits = boostsCredits && !boostsXp;
}

void ShopItemContext::CompareWithPlayer(int playerEntityId) {
  if (const auto owned = EntityManager->GetComponent<CurrencyComponent>(playerEntityId)) {
    IsAffordable = EMeraldsPrice > 0 ? owned->EMeralds >= EMeraldsPrice
                                     : owned->Credits >= CreditsPrice && owned->TYP >= TYPPrice && owned->REP >= REPPrice;
  }
  const auto counters = EntityManager->GetComponent<player::CountersComponent>(playerEntityId);
  const auto objective = Get<LockedByObjectiveCountComponent>();
  if (!counters || objective->RequiredObjectiveType.empty()) return;
  const int achieved = counters->GetObjectiveCount(objective->RequiredObjectiveType);
  objective->RemainingObjectiveCount = objective->RequiredObjectiveCount - achieved;
  ReadLocks();
}

int ShopItemContext::GetFixedCredits() const { return Get<ShopCreditsComponent>()->FixedCredits; }

int ShopItemContext::GetREP() const { return Get<ShopCreditsComponent>()->REP; }

// --- Taps

void ShopItemContext::OnShopItemClicked() {
  if (LockedOnTutorial || ClickedItem || !IsEnabled || LockedByProgress) return;
  if (IsConstruction() && TellShortage()) return;  // it is paid once it is placed
  ClickedItem = true;
  IsEnabled = false;
  secondsSinceClick = 0;

  auto click = New<ShopItemClickedData>();
  click->EntityId = EntityId;
  EventManager->QueueEvent(ShopUIEvent::ShopItemClicked, click);
  Logger(this).LogDebug("[ShopItemContext.OnShopItemClicked] clicked {0}", TypeId);
}

// Says at once what nothing could pay for later; false if there is no such thing. Emeralds can make up for missing credits. The pieces of a
// row may be in stock, and are cheap.
bool ShopItemContext::TellShortage() const {
  if (TypeIdComparator::IsConsecutiveDecoration(TypeId)) return false;
  if (!InsufficientEmeraldsContext::CanPay(EMeraldsPrice)) return bool(InsufficientEmeraldsContext::Open(EMeraldsPrice, Name));
  return currency::InsufficientCreditsContext::TellAhead(CreditsPrice);
}

// In real time, because the shop may have paused an operation. A construction stays disabled until its list is filled again.
void ShopItemContext::Update(float) {
  constexpr float clickDuration = .5f;
  if (!ClickedItem) return;
  secondsSinceClick += Time::UnscaledFrameTime();
  if (secondsSinceClick < clickDuration) return;
  ClickedItem = false;
  if (IsConstruction()) return;
  IsEnabled = true;
  Logger(this).LogDebug("[ShopItemContext.Update] enable");
}

void ShopItemContext::OnHelp() { help::HelpContext::OpenConstructionHelp(TypeId); }

void ShopItemContext::OnEnableHintArrowShopItem(const std::string& typeId) {
  HintArrowItem = typeId == TypeId;
  LockedOnTutorial = typeId != TypeId;
  HasHelp = false;
}

void ShopItemContext::OnDisableHintArrowShopItem() {
  HintArrowItem = false;
  LockedOnTutorial = false;
  HasHelp = Category == ShopItemCategory::Building;
}

}  // namespace vantor::shop
