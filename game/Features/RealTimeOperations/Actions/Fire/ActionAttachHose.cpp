#include "game/Features/RealTimeOperations/Actions/Fire/ActionAttachHose.h"

#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

void ActionAttachHose::Init(const Ptr<SimpleObject>& hydrant) { GetOwner<Human>()->AttachedHydrant = Hydrant = hydrant; }

void ActionAttachHose::StartAction() {
  ReturnDONE = !Hydrant || !VantorEnviroment::Current().IsFireActive();
  if (ReturnDONE) return;
  const auto firefighter = GetOwner<Human>();
  firefighter->TurnTowards(Hydrant->GetPosition());
  firefighter->SetAnimatorTrigger("AttachFirehose");
}

ActionResult ActionAttachHose::UpdateAction(float) {
  if (!Hydrant || !Hydrant->IsHydrant()) return AR_DONE;
  // The animator has yet to take the trigger.
  if (IsFirstUpdate()) return AR_CONTINUE;

  const auto firefighter = GetOwner<Human>();
  if (firefighter->CheckAnimationName("WaitBeforeExtinguish")) firefighter->SetEquipmentVisibility(false);
  if (!firefighter->CheckAnimationName("ExtinguishHose") && !firefighter->CheckAnimationName("IdleEquipped")) return AR_CONTINUE;
  AudioUtils::OnPlay3DSound(&firefighter->GetObject(), clipAttachHose);
  return AR_DONE;
}

void ActionAttachHose::FinishAction() { GetOwner<Human>()->SetEquipmentVisibility(true); }

void ActionAttachHose::DeleteAction() {
  const auto firefighter = GetOwner<Human>();
  firefighter->AttachedHydrant = nullptr;
  firefighter->SetEquipmentVisibility(true);
}

}  // namespace vantor::realtimeoperations
