#include "game/Features/Selection/Systems/SelectionSystem.h"

namespace vantor::selection {

using building::TempEntityIdComponent;

void SelectionSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(SelectionAction::ChangeSelection, &SelectionSystem::OnChangeSelection);
  Listen(SelectionAction::DismissSelection, &SelectionSystem::OnDismissSelection);
  Listen(constructions::ConstructionEvent::ConstructionRemoved, &SelectionSystem::OnConstructionRemoved);
  EntityManager->RegisterComponentListeners<TempEntityIdComponent>(this, &SelectionSystem::OnPlacedAdded);
}

void SelectionSystem::DeInit() {
  EntityManager->RemoveComponentListeners<TempEntityIdComponent>(this);
  GameSystem::DeInit();
}

void SelectionSystem::OnChangeSelection(const Ptr<ChangeSelectionData>& data) {
  selectedTransform = data->Transform;
  SetSelectedObject(data->EntityId);
}

// Once the server has agreed to what was placed, another entity takes its place. The new one is selected as soon as the map shows it.
void SelectionSystem::OnPlacedAdded(int entityId, const Ptr<TempEntityIdComponent>& placed) {
  if (placed->EntityId < 1 || placed->EntityId != selectedObject) return;
  selectedObject = 0;  // or the menu would close when the old one is removed
  auto successor = New<ChangeSelectionData>();
  successor->EntityId = entityId;
  EventManager->QueueEvent(SelectionAction::ChangeSelection, successor);
}

void SelectionSystem::OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data) {
  if (data->EntityId == selectedObject) SetSelectedObject(0);
}

void SelectionSystem::SetSelectedObject(int entityId) {
  if (entityId == selectedObject) return;
  auto data = New<SelectionChangedData>();
  data->EntityId = entityId;
  data->OldEntityId = std::exchange(selectedObject, entityId);
  data->EntityTransform = selectedTransform;
  EventManager->QueueEvent(SelectionEvent::SelectionChanged, data);
}

}  // namespace vantor::selection
