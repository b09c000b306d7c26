/*
 * Enters the burning, exploding and other fixed objects of an operation, with their helper
 * behaviours, in the engine's type registry by a single call.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/Register.h"

#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExplosionComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExtinguishTarget.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FlameLayout.h"
#include "game/Features/RealTimeOperations/Objects/Fire/House.h"
#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Vegetation.h"

namespace vantor::realtimeoperations {

// Base classes such as BurnableObject stand in the list beside classes derived from them, such as
// House. A further class has to be named here too, with its header included above.
void RegisterFireObjects() {
  Types::Register<Bomb, BurnableObject, ExplosionComponent, ExtinguishTarget, FireComponent, FlameLayout, House, OpenableContainerObject,
                  ShatterObject, SimpleObject, Vegetation>();
}

}  // namespace vantor::realtimeoperations
