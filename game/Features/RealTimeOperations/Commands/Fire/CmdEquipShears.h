#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/CmdGetEquipment.h"

namespace vantor::realtimeoperations {

// Sends a firefighter to fetch the hydraulic shears.
class CmdEquipShears : public CmdGetEquipment {
 public:
  CmdEquipShears() : CmdGetEquipment(CommandType::CMD_EQUIP_SHEARS, EquipmentType::EQUIP_SHEARS, {CommandType::CMD_USESHEARS}) {}

  // He can get ready while others still put out the fire or make way.
  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
};

}  // namespace vantor::realtimeoperations
