#pragma once
#include "game/Features/Shop/Contexts/ItemContext.h"
#include "game/Features/Shop/Data/LockReason.h"

namespace vantor::shop {

// The card of one article in the shop.
class ShopItemContext : public ItemContext {
 public:
  std::string ConstructionBlueprintId;  // the article's type id

  Property<int> CreditsPrice, EMeraldsPrice, TYPPrice, REPPrice;
  Property<bool> IsAffordable;
  Property<bool> LockedByProgress;
  Property<std::string> LockReason;  // a text key
  Property<std::string> LockData;    // the number that this text shows
  Property<std::string> LockText;    // both combined, if the number is meaningful
  Property<bool> IsEnabled, ClickedItem, IsNew;
  Property<bool> LockedOnTutorial, HintArrowItem, HighlightItem;
  Property<std::string> CarSpriteName;
  Property<bool> IsComposedImage, IsDepot, ShowCustomHelp, HasHelp;
  Property<bool> IsBoosterCredits, IsBoosterCreditsXp, IsBoosterXp;
  Property<bool> IsCreditsPackage;
  Property<std::string> CreditsPackageText;

  using ItemContext::Init;
  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId) override;
  void Update(float seconds) override;

  void UpdateFromEntity();
  void CompareWithPlayer(int playerEntityId);  // updates what is affordable, and what is left of an objective
  int GetFixedCredits() const;                 // what a pack gives now
  int GetREP() const;
  void OnEnableHintArrowShopItem(const std::string& typeId);  // only this type can be tapped
  static std::string FormatLockReason(shop::LockReason reason);

  void OnShopItemClicked();
  void OnHelp();
  FIELDS(ShopItemContext, BASE(ItemContext), CreditsPrice, EMeraldsPrice, TYPPrice, REPPrice, IsAffordable, LockedByProgress, LockReason,
         LockData, LockText, IsEnabled, ClickedItem, IsNew, LockedOnTutorial, HintArrowItem, HighlightItem, CarSpriteName, IsComposedImage,
         IsDepot, ShowCustomHelp, HasHelp, IsBoosterCredits, IsBoosterCreditsXp, IsBoosterXp, IsCreditsPackage, CreditsPackageText,
         ConstructionBlueprintId, OnShopItemClicked, OnHelp)

 protected:
  void SetEventListeners() override;

 private:
  bool IsConstruction() const { return Category == ShopItemCategory::Building || Category == ShopItemCategory::Decoration; }
  bool TellShortage() const;
  void ReadPrices();
  void ReadLocks();
  void ReadBooster();
  void OnDisableHintArrowShopItem();
  void OnNewItem() { IsNew = true; }

  float secondsSinceClick = 0;
};

}  // namespace vantor::shop
