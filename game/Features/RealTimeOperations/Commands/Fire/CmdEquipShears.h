#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/CmdGetEquipment.h"

namespace vantor::realtimeoperations {

// Sends a firefighter to fetch the hydraulic shears.
class CmdEquipShears : public CmdGetEquipment {
 public:
  CmdEquipShears() : CmdGetEquipment(CommandType::CMD_EQUIP_SHEARS, EquipmentType::EQUIP_SHEARS) {}

  // Whether there is something to cut, now or later.
  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
};

}  // namespace vantor::realtimeoperations
