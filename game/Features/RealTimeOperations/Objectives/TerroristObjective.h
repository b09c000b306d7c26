#pragma once
#include "game/Features/RealTimeOperations/Objectives/GangsterObjective.h"

namespace vantor::realtimeoperations {

// Arrest every terrorist and send them away. One who is shot drops out of the count.
class TerroristObjective : public GangsterObjective {
 public:
  TerroristObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_SHOOT_PERSON, CommandType::CMD_STUN_PERSON}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
