#include "game/Features/Inventory/Contexts/InventoryItemContext.h"

#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/RealTimeOperations/Data/OperationPhase.h"

namespace vantor::inventory {

void InventoryItemContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId) {
  ItemContext::Init(eventManager, entityManager, entityId);
  SendUpdateEvent();
}

// Flights are of use in operations, of which each allows only so many. Everything else is used in the HQ.
void InventoryItemContext::ReadUse() {
  const bool isFlight = Get<InventoryItemComponent>()->Category == InventoryItemCategory::ITEM_REALTIME;
  const bool isInOperation = realtimeoperations::CurrentOperation::IsRunning();
  Active = !isFlight || (isInOperation && operations::RealTimeOperationSystem::Instance->AllowsFlight(TypeId));
  if (isFlight)
    UseText = Active ? "Shop.Call" : isInOperation ? "Shop.LockReason.Flights" : "Shop.InOperation";
  else
    UseText = Duration > 0 ? "BoosterMessage.Activate" : "Shop.Place";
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
