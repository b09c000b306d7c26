#include "game/Features/RealTimeOperations/Actions/Fire/ActionDetachHose.h"

#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionAttachHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionHydrantInUse.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float UnscrewSeconds = 1, RollUpSeconds = 1.5f, StandUpSeconds = 0.7f;
}

void ActionDetachHose::Init() { Hydrant = std::exchange(GetOwner<Human>()->AttachedHydrant, nullptr); }

void ActionDetachHose::StartAction() {
  ReturnDONE = !Hydrant || !Hydrant->IsHydrant();
  if (ReturnDONE) return;
  const auto firefighter = GetOwner<Human>();
  firefighter->TurnTowards(Hydrant->GetPosition());
  firefighter->SetAnimatorTrigger("DettachFirehose");
  firefighter->SetAnimatorBool("ExtinguishHose", false);
  Enter(State::DetachHose, UnscrewSeconds);
}

ActionResult ActionDetachHose::UpdateAction(float timeElapsed) {
  if (!Hydrant) return AR_DONE;
  const auto firefighter = GetOwner<Human>();
  nextState -= timeElapsed;
  const bool isTimeUp = nextState <= 0;
  switch (actionState) {
    case State::DetachHose:
      if (!isTimeUp && !firefighter->CheckAnimationName("TakeEquipment")) break;
      AudioUtils::OnPlay3DSound(&firefighter->GetObject(), ActionAttachHose::clipAttachHose);
      Enter(State::TakeEquipment, RollUpSeconds);
      break;
    case State::TakeEquipment:
      if (!isTimeUp && !firefighter->CheckAnimationName("IdleEquipped")) break;
      PackUp();
      Enter(State::IdleEquipped, StandUpSeconds);
      break;
    case State::IdleEquipped:
      if (isTimeUp) return AR_DONE;
  }
  return AR_CONTINUE;
}

void ActionDetachHose::Enter(State state, float longestSeconds) {
  actionState = state;
  nextState = longestSeconds;
}

void ActionDetachHose::PackUp() const {
  if (!Hydrant) return;
  const auto firefighter = GetOwner<Human>();
  firefighter->ToggleFireHose(false);
  ActionHydrantInUse::Release(*Hydrant, *firefighter);
}

}  // namespace vantor::realtimeoperations
