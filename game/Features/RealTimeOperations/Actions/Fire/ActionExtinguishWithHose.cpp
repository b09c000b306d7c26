#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithHose.h"

#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float HoseTurnSeconds = 0.2f, HoseResetSeconds = 0.8f;
constexpr const char* SprayingAnimation = "ExtinguishHose";  // both the parameter and the state
}  // namespace

void ActionExtinguishWithHose::StartAction() {
  const auto firefighter = GetOwner<Human>();
  ReturnDONE = !firefighter || !Target || !VantorEnviroment::Current().IsFireActive();
  if (ReturnDONE) return;

  // The fire went out while he was on his way.
  if (!Target->IsBurning()) Cooling = true;
  if (const auto prototype = firefighter->GetPrototype<Firefighter>()) Strength = prototype->ExtinguishStrengthHose;
  firefighter->SetEquipmentVisibility(true);
  firefighter->ToggleFireHose(true);
  firefighter->SetAnimatorBool(SprayingAnimation, true);
  startingRotation = firefighter->GetObject().GetRotation();
  Report(OperationHook::OnActionExtinguisStarted);
}

ActionResult ActionExtinguishWithHose::UpdateAction(float timeElapsed) {
  const auto firefighter = GetOwner<Human>();
  if (!firefighter->AttachedHydrant || HasLostItsPurpose()) return AR_DONE;

  if (state == State::Rotate)
    Rotate(*firefighter);
  else if (state == State::RaiseCannon && firefighter->CheckAnimationName(SprayingAnimation))
    OpenNozzle(*firefighter);
  if (state == State::Extinguish) SendWater();

  if (!UpdateFireOut(timeElapsed)) return AR_CONTINUE;
  if (firefighter->EquipmentBehaviour) firefighter->EquipmentBehaviour->StopEmission();
  return *secondsSinceOut < HoseResetSeconds ? AR_CONTINUE : GoOn();
}

void ActionExtinguishWithHose::Rotate(Human& firefighter) {
  const float share = timeActive / HoseTurnSeconds;
  firefighter.TurnTowards(GetTargetGameObject()->GetPosition());
  if (share < 1)
    firefighter.GetObject().SetRotation(glm::slerp(startingRotation, firefighter.GetObject().GetRotation(), share));
  else
    state = State::RaiseCannon;
}

void ActionExtinguishWithHose::OpenNozzle(Human& firefighter) {
  state = State::Extinguish;
  if (const auto hose = firefighter.EquipmentBehaviour.Lock()) {
    const auto aim = GetTargetGameObject();
    firefighter.TurnTowards(aim->GetPosition());
    hose->SetTarget(aim);
    hose->StartEmission();
  }
  loopSound.KeepPlaying(firefighter.GetObject(), "TOVIK_FIREFIGHTER_HOSE_02");
}

bool ActionExtinguishWithHose::Reaches(const Ptr<VantorGameObject>& fire) const {
  return VantorEnviroment::Current().GetFreeHydrant(GetOwner<Human>(), fire) == GetOwner<Human>()->AttachedHydrant.Lock();
}

void ActionExtinguishWithHose::StopWater() {
  loopSound.FadeOut();
  const auto firefighter = GetOwner<Human>();
  if (!firefighter) return;
  firefighter->SetAnimatorBool(SprayingAnimation, false);
  if (firefighter->EquipmentBehaviour) firefighter->EquipmentBehaviour->StopEmission();
}

}  // namespace vantor::realtimeoperations
