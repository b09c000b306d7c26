#include "game/Features/RealTimeOperations/Commands/Medical/CmdLoadPerson.h"

#include "game/Features/RealTimeOperations/Actions/Medical/ActionCancelLoadPerson.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionEnterCar.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionRotate.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float StretcherTurnTime = 0.5f;
}

bool CmdLoadPerson::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return Command::CheckCaller(caller) && As<Human>(caller)->ConnectedCar;
}

bool CmdLoadPerson::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  return As<Human>(caller) && CheckActiveDefault(caller, VantorEnviroment::Current().HumanList);
}

bool CmdLoadPerson::CheckTarget(const CommandContext& context) const {
  const auto team = As<Human>(context.caller), patient = As<Human>(context.target);
  if (IsTargetNullOrCaller(context) || !patient || patient->IgnoredBySquad) return false;
  if (team && team->CarriedPerson) return false;  // the stretcher may have been filled since the command was chosen
  if (patient->CarriedByUnit || patient->IsDrowning() || patient->IsBHRescueReady) return false;
  return patient->GetHealthComponent()->CheckedByDoc && (patient->IsDead() || !patient->IsInjured());
}

bool CmdLoadPerson::PushActions(const CommandContext& context) const {
  if (IsAlreadyExecutingActionOnTarget<ActionLoadPerson>(context)) return false;
  const auto team = As<Human>(context.caller), patient = As<Human>(context.target);
  if (const auto loading = As<ActionLoadPerson>(team->GetCurrentAction()))
    New<ActionCancelLoadPerson>(loading, AIM_NEWLIST);
  else
    team->ClearActions();

  const auto ambulance = team->ConnectedCar.Lock();
  team->Queue<ActionGoto>()->InitExactly(patient->getLoadingPosition());
  team->Queue<ActionRotate>()->InitToParamedicLiftup(patient, StretcherTurnTime);
  team->Queue<ActionLoadPerson>()->Init(patient);
  team->Queue<ActionGoto>()->Init(ambulance->Doors.empty() ? ambulance->GetPosition() : ambulance->Doors.front()->GetPosition());
  team->Queue<ActionEnterCar>()->Init(ambulance);
  Report(OperationHook::OnCmdLoadPerson, context);
  return true;
}

}  // namespace vantor::realtimeoperations
