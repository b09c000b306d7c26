#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"

namespace vantor::realtimeoperations {

class Human;

// The base of the orders that send a firefighter back to his vehicle for another tool.
class CmdGetEquipment : public Command {
 public:
  CmdGetEquipment(CommandType type, EquipmentType equipment, std::vector<CommandType> uses)
      : Command(type), equipment(equipment), uses(std::move(uses)) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
  void PushActions(const CommandContext& context) const override;

 private:
  static void StopWork(Human& firefighter);

  EquipmentType equipment;
  std::vector<CommandType> uses;  // the orders that he can get with it
};

}  // namespace vantor::realtimeoperations
