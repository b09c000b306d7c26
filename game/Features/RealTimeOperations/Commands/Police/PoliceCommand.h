#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"

namespace vantor::realtimeoperations {

class Human;

// The base of the orders that send an officer to a person.
class PoliceCommand : public Command {
 public:
  using Command::Command;

 protected:
  static Ptr<Human> GetFreePerson(const CommandContext& context, VantorHumanTyp kind);  // the target, if an officer can deal with it
  static GangsterTyp GetFreeGangsterTyp(const CommandContext& context);                 // UNDEFINED unless it is a free gangster
  static Obstacle FindObstacleFromCover(const CommandContext& context);                 // to dealing with a terrorist
  static void StartWith(const CommandContext& context, EquipmentType equipment);        // makes this the officer's only action
  static void TakeCover(const CommandContext& context);
};

}  // namespace vantor::realtimeoperations
