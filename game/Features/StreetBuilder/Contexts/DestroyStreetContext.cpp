/*
 * Opens the removal menu at one street's grid position, with buttons that confirm the demolition
 * or end it.
 */
#include "game/Features/StreetBuilder/Contexts/DestroyStreetContext.h"

#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"

namespace vantor::streetbuilder {

void DestroyStreetContext::OnOpenMenu(int streetId) {
  CmdList.Clear();
  AddButton(StreetDestroyBuilderEvent::DestroyConfirm, "command_confirm", "RingMenu.Remove")->ButtonType = "confirm_demolish";
  AddButton(StreetDestroyBuilderEvent::EndStreetDestruction, "command_cancel", "RingMenu.Cancel")->ButtonType = "cancel";
  // The entity must have a PositionComponent, since its position is read directly.
  OpenAt(EntityManager->GetComponent<constructions::PositionComponent>(streetId)->Position);
}

}  // namespace vantor::streetbuilder
