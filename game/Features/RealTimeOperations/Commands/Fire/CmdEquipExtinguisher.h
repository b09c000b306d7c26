#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/CmdGetEquipment.h"

namespace vantor::realtimeoperations {

// Sends a firefighter to fetch a hand extinguisher.
class CmdEquipExtinguisher : public CmdGetEquipment {
 public:
  CmdEquipExtinguisher()
      : CmdGetEquipment(CommandType::CMD_EQUIP_EXTINGUISHER, EquipmentType::EQUIP_EXTINGUISHER, {CommandType::CMD_EXTINGUISH_EXT}) {}
};

}  // namespace vantor::realtimeoperations
