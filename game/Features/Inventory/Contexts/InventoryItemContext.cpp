#include "game/Features/Inventory/Contexts/InventoryItemContext.h"

#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"

namespace vantor::inventory {

void InventoryItemContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId) {
  ItemContext::Init(eventManager, entityManager, entityId);
  Active = Get<InventoryItemComponent>()->Category == InventoryItemCategory::ITEM_GENERAL;
  SendUpdateEvent();
}

void InventoryItemContext::SetEventListeners() {
  ItemContext::SetEventListeners();
  ListenFor(EntityId, InventoryEvent::AmountChanged, &InventoryItemContext::SendUpdateEvent);
}

void InventoryItemContext::SendUpdateEvent() {
  Amount = Get<InventoryItemComponent>()->Amount;
  auto update = New<ItemUpdateData>();
  update->TypeId = TypeId;
  update->Amount = Amount;
  update->EntityId = EntityId;
  EventManager->QueueEvent(InventoryEvent::ItemUpdated, update);
}

}  // namespace vantor::inventory
