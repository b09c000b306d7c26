#include "game/Features/RealTimeOperations/Actions/ActionBlockReceiveDamage.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

ActionResult ActionBlockReceiveDamage::UpdateAction(float) {
  if (const auto person = GetOwner<Human>()) person->BlockReceiveDamage = BlockReceiveDamage;
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
