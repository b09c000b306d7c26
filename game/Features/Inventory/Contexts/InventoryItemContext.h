#pragma once
#include "game/Features/Shop/Contexts/ItemContext.h"

namespace vantor::inventory {

// The card of a stored item. It also tells the shop and the operation screen how many there are.
class InventoryItemContext : public shop::ItemContext {
 public:
  Property<bool> Active;          // can be used now
  Property<std::string> UseText;  // what a tap does, or when it will

  using ItemContext::Init;
  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId) override;
  void ReadUse();
  void OnShopItemClicked() { OnSelect(); }
  FIELDS(InventoryItemContext, BASE(shop::ItemContext), Active, UseText, OnShopItemClicked)

 protected:
  void SetEventListeners() override;

 private:
  void SendUpdateEvent();
};

}  // namespace vantor::inventory
