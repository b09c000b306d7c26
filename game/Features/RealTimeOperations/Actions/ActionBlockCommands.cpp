#include "game/Features/RealTimeOperations/Actions/ActionBlockCommands.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

ActionResult ActionBlockCommands::UpdateAction(float) {
  if (const auto person = GetOwner<Human>()) person->BlockReceiveCommands = BlockCommands;
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
