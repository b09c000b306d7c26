#include "game/Features/StreetBuilder/Systems/StreetDestroySystem.h"

#include "game/Features/Demolishing/Events/DemolishEvents.h"

namespace vantor::streetbuilder {

void StreetDestroySystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(StreetDestroyBuilderEvent::StartStreetDestruction, &StreetDestroySystem::OnStartStreetDestruction);
  Listen(StreetDestroyBuilderEvent::StartStreetSelection, &StreetDestroySystem::OnStartStreetSelection);
  Listen(StreetDestroyBuilderEvent::EndStreetDestruction, &StreetDestroySystem::OnEndStreetDestruction);
  Listen(StreetDestroyBuilderEvent::MarkStreet, &StreetDestroySystem::OnMarkStreet);
  Listen(StreetDestroyBuilderEvent::DragFinish, &StreetDestroySystem::OnDragFinish);
  Listen(StreetDestroyBuilderEvent::DestroyConfirm, &StreetDestroySystem::OnDestroyConfirm);
}

void StreetDestroySystem::OnStartStreetSelection(int streetId) {
  MarkOrUnmark(streetId);
  isDragging = true;
  EventManager->QueueEvent(StreetBuildingEvent::HandelSelected);
}

void StreetDestroySystem::OnMarkStreet(int streetId) {
  if (isDragging) MarkOrUnmark(streetId);
}

// Dragging back unmarks; crossing the marked path ends the drag.
void StreetDestroySystem::MarkOrUnmark(int streetId) {
  const auto placeFromEnd = markedStreets.end() - std::ranges::find(markedStreets, streetId);
  if (placeFromEnd == 1) return;
  if (placeFromEnd > 2) return OnDragFinish();
  if (placeFromEnd == 2) {
    EventManager->QueueEvent(StreetBuildingEvent::UnmarkAsReadyToDestroy, markedStreets.back());
    markedStreets.pop_back();
  } else {
    markedStreets.push_back(streetId);
    EventManager->QueueEvent(StreetBuildingEvent::MarkAsReadyToDestroy, streetId);
  }
  hasChanged = true;
  EventManager->QueueEvent(StreetDestroyBuilderEvent::MadeChangesToMarkedObjects, false);
}

void StreetDestroySystem::OnDragFinish() {
  if (std::exchange(isDragging, false)) EventManager->QueueEvent(StreetBuildingEvent::HandelDeselected);
  if (markedStreets.empty() || !std::exchange(hasChanged, false)) return;
  EventManager->QueueEvent(StreetDestroyBuilderEvent::ShowDestroyStreetContext, markedStreets.back());
  EventManager->QueueEvent(StreetDestroyBuilderEvent::MadeChangesToMarkedObjects, true);
}

void StreetDestroySystem::OnDestroyConfirm() {
  for (const int street : markedStreets) {
    auto data = New<demolishing::DemolishData>();
    data->EntityId = street;
    EventManager->QueueEvent(demolishing::DemolishAction::Demolish, data);
  }
  EventManager->QueueEvent(StreetDestroyBuilderEvent::EndStreetDestruction);
}

void StreetDestroySystem::OnEndStreetDestruction() {
  StreetMode::IsRemoving = false;
  markedStreets.clear();
  isDragging = false;
  EventManager->QueueEvent(StreetDestroyBuilderEvent::MadeChangesToMarkedObjects, true);
  EventManager->QueueEvent(StreetDestroyBuilderEvent::HideDestroyContext);
  EventManager->QueueEvent(StreetBuildingEvent::HandelDeselected);
  EventManager->QueueEvent(StreetBuildingEvent::UnmarkAllAsReadyToDestroy);
}

}  // namespace vantor::streetbuilder
