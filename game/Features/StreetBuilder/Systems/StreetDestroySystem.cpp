/*
 * Keeps the streets that a finger marks in a path and asks for their demolition once the player
 * confirms. OnStartStreetSelection begins a drag, OnMarkStreet lengthens or shortens the path, and
 * OnDragFinish shows or hides the menu for what is marked. markedStreets outlasts a drag, so
 * several drags add to one selection until OnEndStreetDestruction clears it.
 */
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
  // Whether a touch on a marked street is meant to unmark it is not known yet: OnDragFinish does
  // so if the finger went to no other street. 0 stands for none.
  touchedAgain = std::ranges::count(markedStreets, streetId) > 0 ? streetId : 0;
  if (!touchedAgain) MarkOrUnmark(streetId);
  isDragging = true;
  EventManager->QueueEvent(StreetBuildingEvent::HandelSelected);
}

void StreetDestroySystem::OnMarkStreet(int streetId) {
  if (!isDragging || streetId == touchedAgain) return;
  touchedAgain = 0;
  MarkOrUnmark(streetId);
}

// Dragging back unmarks; crossing the marked path ends the drag.
void StreetDestroySystem::MarkOrUnmark(int streetId) {
  // Counts from the end, with 0 for an unmarked street. With {4, 7, 9} marked, 9 gives 1 and
  // changes nothing, 7 gives 2 and unmarks 9, 4 gives 3 and ends the drag, and 5 gives 0 and is
  // added.
  const auto placeFromEnd = markedStreets.end() - std::ranges::find(markedStreets, streetId);
  if (placeFromEnd == 1) return;
  if (placeFromEnd > 2) return OnDragFinish();
  if (placeFromEnd == 2) return Unmark(markedStreets.back());
  markedStreets.push_back(streetId);
  EventManager->QueueEvent(StreetBuildingEvent::MarkAsReadyToDestroy, streetId);
  ReportChange();
}

void StreetDestroySystem::Unmark(int streetId) {
  std::erase(markedStreets, streetId);
  EventManager->QueueEvent(StreetBuildingEvent::UnmarkAsReadyToDestroy, streetId);
  ReportChange();
}

void StreetDestroySystem::ReportChange() {
  hasChanged = true;
  EventManager->QueueEvent(StreetDestroyBuilderEvent::MadeChangesToMarkedObjects, false);
}

void StreetDestroySystem::OnDragFinish() {
  // MarkOrUnmark may have ended the drag before the finger lifts; the exchanges make the second
  // call do nothing.
  if (std::exchange(isDragging, false)) EventManager->QueueEvent(StreetBuildingEvent::HandelDeselected);
  // Must come before the check of hasChanged, which Unmark sets.
  if (const int street = std::exchange(touchedAgain, 0)) Unmark(street);
  if (!std::exchange(hasChanged, false)) return;
  if (markedStreets.empty())
    EventManager->QueueEvent(StreetDestroyBuilderEvent::HideDestroyContext);
  else
    EventManager->QueueEvent(StreetDestroyBuilderEvent::ShowDestroyStreetContext, markedStreets.back());
  EventManager->QueueEvent(StreetDestroyBuilderEvent::MadeChangesToMarkedObjects, true);
}

void StreetDestroySystem::OnDestroyConfirm() {
  for (const int street : markedStreets) {
    auto data = New<demolishing::DemolishData>();
    data->EntityId = street;
    EventManager->QueueEvent(demolishing::DemolishAction::Demolish, data);
  }
  // Comes back to OnEndStreetDestruction, which empties the list.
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
