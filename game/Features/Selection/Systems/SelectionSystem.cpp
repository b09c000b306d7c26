#include "game/Features/Selection/Systems/SelectionSystem.h"

namespace vantor::selection {

void SelectionSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(SelectionAction::ChangeSelection, &SelectionSystem::OnChangeSelection);
  Listen(SelectionAction::DismissSelection, &SelectionSystem::OnDismissSelection);
  Listen(constructions::ConstructionEvent::ConstructionRemoved, &SelectionSystem::OnConstructionRemoved);
}

void SelectionSystem::OnChangeSelection(const Ptr<ChangeSelectionData>& data) {
  selectedTransform = data->Transform;
  SetSelectedObject(data->EntityId);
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
