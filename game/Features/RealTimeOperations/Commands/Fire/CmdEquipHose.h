#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/CmdGetEquipment.h"

namespace vantor::realtimeoperations {

// Sends a firefighter to fetch a hose.
class CmdEquipHose : public CmdGetEquipment {
 public:
  CmdEquipHose()
      : CmdGetEquipment(CommandType::CMD_EQUIP_HOSE, EquipmentType::EQUIP_FIREHOSE,
                        {CommandType::CMD_EXTINGUISH_HOSE, CommandType::CMD_COOLDOWN_HOSE}) {}
};

}  // namespace vantor::realtimeoperations
