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

Obstacle CmdLoadPerson::FindObstacle(const CommandContext& context) const {
  const auto team = As<Human>(context.caller), patient = As<Human>(context.target);
  if (IsTargetNullOrCaller(context) || !patient || patient->CarriedByUnit) return Obstacle::Unsuitable;
  const auto& health = *patient->GetHealthComponent();
  if (!patient->IsDown()) return Obstacle::Unsuitable;
  if (patient->IsDrowning()) return Obstacle::Water;
  if (patient->IsBHRescueReady) return Obstacle::Height;
  if (!health.CheckedByDoc || (health.IsInjured && !health.IsDead)) return Obstacle::Untreated;
  return team && team->CarriedPerson ? Obstacle::HandsFull : FindObstacleOnFoot(context);
}

void CmdLoadPerson::PushActions(const CommandContext& context) const {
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
}

}  // namespace vantor::realtimeoperations
