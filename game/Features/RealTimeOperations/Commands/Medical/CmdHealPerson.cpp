#include "game/Features/RealTimeOperations/Commands/Medical/CmdHealPerson.h"

#include "game/Features/RealTimeOperations/Actions/Medical/ActionCancelHeal.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionRotate.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float DoctorsTurnTime = 0.3f;
}

bool CmdHealPerson::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return Command::CheckCaller(caller) && Holds(caller, EquipmentType::EQUIP_HEAL);
}

Obstacle CmdHealPerson::FindObstacle(const CommandContext& context) const {
  const auto patient = As<Human>(context.target);
  if (IsTargetNullOrCaller(context) || !patient || !patient->IsVisible()) return Obstacle::Unsuitable;
  const auto& health = *patient->GetHealthComponent();
  if (health.IsDead ? health.CheckedByDoc : !health.IsInjured) return Obstacle::Unsuitable;
  if (patient->IsDrowning()) return Obstacle::Water;
  if (patient->IsBHRescueReady) return Obstacle::Height;
  return health.IsBurried ? Obstacle::Rubble : FindObstacleOnFoot(context);
}

void CmdHealPerson::PushActions(const CommandContext& context) const {
  const auto doctor = context.caller.Lock();
  const auto patient = As<Human>(context.target);
  if (const auto treatment = As<ActionHeal>(doctor->GetCurrentAction()))
    New<ActionCancelHeal>(treatment, AIM_NEWLIST);
  else
    doctor->ClearActions();

  doctor->Queue<ActionGoto>()->InitExactly(patient->getHealingPosition());
  doctor->Queue<ActionRotate>()->InitToHealingPosition(patient, DoctorsTurnTime);
  doctor->Queue<ActionHeal>()->Init(patient);
  Report(OperationHook::OnCmdHeal, context);
}

}  // namespace vantor::realtimeoperations
