#include "game/Features/RealTimeOperations/Actions/ActionBlockSelection.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

ActionResult ActionBlockSelection::UpdateAction(float) {
  if (const auto person = GetOwner<Human>()) person->IsSelectable = BlockSelection;
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
