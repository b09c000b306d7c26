#include "game/Features/Inventory/Contexts/InsufficientItemsContext.h"

#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"

namespace vantor::inventory {

void InsufficientItemsContext::OnConfirm() {
  auto list = New<shop::OpenShopData>();
  list->Category = Category;
  GetEventManager()->QueueEvent(shop::ShopAction::OpenShop, list);
  Close(true);
}

}  // namespace vantor::inventory
