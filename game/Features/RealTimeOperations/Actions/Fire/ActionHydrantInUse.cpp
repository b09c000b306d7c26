#include "game/Features/RealTimeOperations/Actions/Fire/ActionHydrantInUse.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

void ActionHydrantInUse::Init(const Ptr<Human>& firefighter) {
  Target = firefighter;
  if (!firefighter || firefighter->Equipment != EquipmentType::EQUIP_FIREHOSE)
    Logger(this).LogError("Firefighter without a hose try to use a hydrant.");
}

void ActionHydrantInUse::Release(SimpleObject& hydrant, const Human& firefighter) {
  const auto marker = hydrant.FindAction<ActionHydrantInUse>();
  if (marker && marker->Target == &firefighter) hydrant.ClearActions();
}

ActionResult ActionHydrantInUse::UpdateAction(float) {
  const auto firefighter = GetTarget<Human>();
  return firefighter && firefighter->AttachedHydrant == Owner ? AR_CONTINUE : AR_DONE;
}

}  // namespace vantor::realtimeoperations
