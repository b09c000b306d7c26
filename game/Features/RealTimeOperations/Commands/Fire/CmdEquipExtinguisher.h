#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/CmdGetEquipment.h"

namespace vantor::realtimeoperations {

// Sends a firefighter to fetch a hand extinguisher.
class CmdEquipExtinguisher : public CmdGetEquipment {
 public:
  CmdEquipExtinguisher() : CmdGetEquipment(CommandType::CMD_EQUIP_EXTINGUISHER, EquipmentType::EQUIP_EXTINGUISHER) {}

  // Whether there is a fire that it can put out.
  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
};

}  // namespace vantor::realtimeoperations
