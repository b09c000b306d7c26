/*
 * Hands the crane and ladder behaviours to the type registry in one call; a further lifting
 * behaviour joins the same list.
 */
#include "game/Features/RealTimeOperations/Objects/Lifting/Register.h"

#include "game/Features/RealTimeOperations/Objects/Lifting/CraneAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Lifting/LadderAnimationBehaviour.h"

namespace vantor::realtimeoperations {

void RegisterLifting() { Types::Register<CraneAnimationBehaviour, LadderAnimationBehaviour>(); }

}  // namespace vantor::realtimeoperations
