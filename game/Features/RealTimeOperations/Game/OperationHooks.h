#pragma once
#include "game/Features/RealTimeOperations/Commands/CommandContext.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"

namespace vantor::realtimeoperations {

// What commands and units report to the running operation: each with the unit that acts and its target.
ENUM(OperationHook,
     // The player gave an order.
     OnCmdHeal, OnCmdTrack, OnCmdLoadPerson, OnCmdSendPatient, OnCmdSendArrested, OnCmdTowCar, OnCmdExtinguishObj, OnCmdRepair, OnCmdDefuse,
     // Units and their vehicles.
     OnUnitExitCar, OnUnitReachedHomePosition, OnActionEnterCarExecuted,
     // Work begins, progresses and ends.
     OnActionExtinguisStarted, OnActionCoolingStarted, OnActionExtinguished, OnActionHealPersonStarted, OnActionHealPersonFullHealth,
     OnActionHealPersonFinished, OnActionLoadPatientOnStretcher, OnActionLoadPatientFinihed, OnActionTurnTableStarted,
     onActionTurnTablesPersonSaved, OnActionTurnTableFinished, OnActionUseShearsStarted, OnActionUseShearsFinished,
     OnActionStartShatterResolved, OnActionShatterResolved, OnActionStartCarResolved, OnActionCarResolved, OnActionRepairStarted,
     OnActionRepairFinished, OnActionDefuseStarted, OnActionDefuseFinished, OnActionGaperSendWayStarted, OnActionGaperSendWayFinished,
     OnActionGangsterArrested, OnActionGangsterResolved, OnActionTerroristShot, OnActionDogTrackStarted, OnActionDogTrackFinished,
     OnActionLoadPassengerInBoat, OnActionUnloadPassengerFromBoatFinished, OnActionLoadPassengerInHelicopterStarted,
     OnActionUnloadPassengerFromHelicopterFinished, OnActionRescuePersonWithHeliOnStretcher)

// The running operation, as commands and units see it: it counts experience, gives hints and follows its scripts.
class OperationHooks : public Object {
 public:
  virtual void OnReport(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target) {}

  virtual void OnCommandExecuted(const CommandContext& context) {}
  virtual void OnCmdChangeEquipment(EquipmentType type) {}  // a person is told to fetch it
  virtual void OnChangeEquipment(EquipmentType type) {}     // the person now has it
};

}  // namespace vantor::realtimeoperations
