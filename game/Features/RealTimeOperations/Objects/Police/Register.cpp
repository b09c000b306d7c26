#include "game/Features/RealTimeOperations/Objects/Police/Register.h"

#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"

namespace vantor::realtimeoperations {

void RegisterPolice() { Types::Register<GangsterComponent, ReservedPosition>(); }

}  // namespace vantor::realtimeoperations
