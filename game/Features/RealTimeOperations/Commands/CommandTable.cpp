#include "game/Features/RealTimeOperations/Commands/CmdGoto.h"
#include "game/Features/RealTimeOperations/Commands/CmdOpenInfoScreen.h"
#include "game/Features/RealTimeOperations/Commands/CmdRetreat.h"
#include "game/Features/RealTimeOperations/Commands/CmdUseMissionObject.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdCallPlane.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdCoolDownWithCannon.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdCoolDownWithHose.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdEquipExtinguisher.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdEquipHose.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdEquipShears.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithCannon.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithExtinguisher.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithHose.h"
#include "game/Features/RealTimeOperations/Commands/Lifting/CmdLiftDebris.h"
#include "game/Features/RealTimeOperations/Commands/Lifting/CmdTurnTable.h"
#include "game/Features/RealTimeOperations/Commands/Medical/CmdDogTastyRetreat.h"
#include "game/Features/RealTimeOperations/Commands/Medical/CmdDogTrack.h"
#include "game/Features/RealTimeOperations/Commands/Medical/CmdHealPerson.h"
#include "game/Features/RealTimeOperations/Commands/Medical/CmdLoadPerson.h"
#include "game/Features/RealTimeOperations/Commands/Medical/CmdSendPatient.h"
#include "game/Features/RealTimeOperations/Commands/Police/CmdArrestPerson.h"
#include "game/Features/RealTimeOperations/Commands/Police/CmdSendArrested.h"
#include "game/Features/RealTimeOperations/Commands/Police/CmdShootPerson.h"
#include "game/Features/RealTimeOperations/Commands/Police/CmdStunPerson.h"
#include "game/Features/RealTimeOperations/Commands/Police/CmdUseMegaphone.h"
#include "game/Features/RealTimeOperations/Commands/Rescue/CmdLoadPassengerInBoat.h"
#include "game/Features/RealTimeOperations/Commands/Rescue/CmdLoadPassengerInHelicopter.h"
#include "game/Features/RealTimeOperations/Commands/Rescue/CmdUnloadPassengerFromBoat.h"
#include "game/Features/RealTimeOperations/Commands/Technical/CmdDefuse.h"
#include "game/Features/RealTimeOperations/Commands/Technical/CmdRepair.h"
#include "game/Features/RealTimeOperations/Commands/Technical/CmdTowCar.h"
#include "game/Features/RealTimeOperations/Commands/Technical/CmdUseShears.h"

namespace vantor::realtimeoperations {

CommandManager::CommandManager() {
  const std::initializer_list<Ptr<Command>> commands{
      // Every unit
      New<CmdGoto>(),
      New<CmdOpenInfoScreen>(),
      New<CmdRetreat>(),
      New<CmdUseMissionObject>(),

      // Fire
      New<CmdExtinguishWithHose>(),
      New<CmdCoolDownWithHose>(),
      New<CmdExtinguishWithExtinguisher>(),
      New<CmdExtinguishWithCannon>(),
      New<CmdCoolDownWithCannon>(),
      New<CmdCallPlane>(),
      New<CmdEquipExtinguisher>(),
      New<CmdEquipHose>(),
      New<CmdEquipShears>(),

      // Medical
      New<CmdHealPerson>(),
      New<CmdLoadPerson>(),
      New<CmdSendPatient>(),
      New<CmdDogTrack>(),
      New<CmdDogTastyRetreat>(),

      // Police
      New<CmdArrestPerson>(),
      New<CmdSendArrested>(),
      New<CmdShootPerson>(),
      New<CmdStunPerson>(),
      New<CmdUseMegaphone>(),

      // Technical
      New<CmdDefuse>(),
      New<CmdRepair>(),
      New<CmdTowCar>(),
      New<CmdUseShears>(),

      // Crane and ladder
      New<CmdLiftDebris>(),
      New<CmdTurnTable>(),

      // Water and air
      New<CmdLoadPassengerInBoat>(),
      New<CmdLoadPassengerInHelicopter>(),
      New<CmdUnloadPassengerFromBoat>(),
  };
  for (const auto& command : commands) allCommands[command->Type] = command;
}

}  // namespace vantor::realtimeoperations
