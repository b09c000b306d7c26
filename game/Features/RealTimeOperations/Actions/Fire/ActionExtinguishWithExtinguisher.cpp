#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithExtinguisher.h"

#include "engine/Navigation/NavigationObstacle.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

void ActionExtinguishWithExtinguisher::StartAction() {
  const auto firefighter = GetOwner<Human>();
  ReturnDONE = !firefighter || !Target;
  if (ReturnDONE) return;

  if (const auto prototype = firefighter->GetPrototype<Firefighter>()) Strength = prototype->ExtinguishStrengthExtinguisher;
  // Others walk around him.
  const auto obstacle = firefighter->GetObject().GetOrAdd<NavigationObstacle>();
  obstacle->Centre = {0, 0.5f, 0};
  obstacle->Size = glm::vec3(1);
  obstacle->Carves = true;
  firefighter->ActivateOrDeactivateNaveMeshObstical(true);

  isSpraying = true;
  aim = GetTargetGameObject();
  firefighter->TurnTowards(aim->GetPosition());
  firefighter->SetAnimatorBool("ExtinguishExt", true);
  if (firefighter->EquipmentBehaviour) firefighter->EquipmentBehaviour->StartEmission();
  Report(OperationHook::OnActionExtinguisStarted);
}

ActionResult ActionExtinguishWithExtinguisher::UpdateAction(float timeElapsed) {
  if (!Target || !Target->IsVisible() || Target->InLiftingProcess) return AR_DONE;
  if (UpdateFireOut(timeElapsed)) return GoOn();
  if (const auto tool = GetOwner<Human>()->EquipmentBehaviour.Lock(); tool && aim) tool->SetTarget(aim);
  loopSound.KeepPlaying(Owner->GetObject(), "TOVIK_FIREFIGHTER_EXTINGUISHER_02");
  SendWater();
  return AR_CONTINUE;
}

bool ActionExtinguishWithExtinguisher::Reaches(const Ptr<VantorGameObject>& fire) const {
  const auto prototype = Owner->GetPrototype<Firefighter>();
  return prototype && fire->GetDistanceFrom(Owner->GetPosition()) <= prototype->ExtinguishRangeExtinguisher;
}

void ActionExtinguishWithExtinguisher::StopWater() {
  if (!std::exchange(isSpraying, false)) return;
  const auto firefighter = GetOwner<Human>();
  loopSound.FadeOut();
  firefighter->SetAnimatorBool("ExtinguishExt", false);
  if (firefighter->EquipmentBehaviour) firefighter->EquipmentBehaviour->StopEmission();
  firefighter->ActivateOrDeactivateNaveMeshObsticalWithCoroutine(false);
}

}  // namespace vantor::realtimeoperations
