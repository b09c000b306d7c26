#include "game/UI/PlacedContext.h"

#include "game/Features/Operations/Events/OperationEvents.h"

namespace vantor::ui {

void PlacedContext::SaveContextGameobject(int index) {
  if (index == ContextGameObject->Index) return;
  ContextGameObject->Index = index;
  ContextGameObject->Context = this;
  if (EventManager) EventManager->QueueEvent(operations::RealTimeOperationEvent::OperationMapIndexChanged, ContextGameObject);
}

}  // namespace vantor::ui
