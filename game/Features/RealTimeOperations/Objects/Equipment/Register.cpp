/*
 * Hands the eight behaviour classes of hand tools, hoses, and vehicle wheels, monitors and cannons
 * to the Types registry in a single call. It keeps no state of its own.
 */
#include "game/Features/RealTimeOperations/Objects/Equipment/Register.h"

#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/ExtinguisherEquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/FirehoseEquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/HoseLine.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/IdleAnimationOffsetBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/MonitorAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/TireAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/WaterCannonComponent.h"

namespace vantor::realtimeoperations {

// The list is written out by hand, so a new behaviour is registered here only once its header and
// its name are added.
void RegisterEquipment() {
  Types::Register<EquipmentBehaviour, ExtinguisherEquipmentBehaviour, FirehoseEquipmentBehaviour, HoseLine, IdleAnimationOffsetBehaviour,
                  MonitorAnimationBehaviour, TireAnimationBehaviour, WaterCannonComponent>();
}

}  // namespace vantor::realtimeoperations
