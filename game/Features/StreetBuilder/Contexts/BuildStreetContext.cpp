/*
 * Opens the confirm and cancel menu for a drawn street and queues EndStreetBuilding when the ring
 * menu is dismissed, whereas a direct call to Close adds no such event.
 */
#include "game/Features/StreetBuilder/Contexts/BuildStreetContext.h"

#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"

namespace vantor::streetbuilder {

void BuildStreetContext::OnOpenMenu(Vector2I handle, bool isInvalid) {
  CmdList.Clear();
  AddButton(StreetBuildingEvent::OnBuildConfirm, "command_confirm", "RingMenu.Confirm", !isInvalid)->ButtonType = "confirm";
  AddButton(StreetBuildingEvent::OnBuildAbort, "command_cancel", "RingMenu.Cancel")->ButtonType = "cancel";
  OpenAt(handle);
  EventManager->FireImmediately(StreetBuildingEvent::AwaitConfirmation, true);
}

void BuildStreetContext::OnCloseRingMenu() {
  // Checked before Close clears the flag, so that a repeated dismissal cannot queue the event
  // twice.
  if (!IsOpen()) return;
  Close();
  EventManager->QueueEvent(StreetBuildingEvent::EndStreetBuilding);
}

}  // namespace vantor::streetbuilder
