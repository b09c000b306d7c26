#include "game/Features/RealTimeOperations/Actions/Medical/ActionCancelHeal.h"

#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

ActionCancelHeal::ActionCancelHeal(const Ptr<ActionHeal>& actionHeal, ActionInsertMode mode) : ActionHeal(actionHeal->Owner, mode) {
  using enum Vantor_HEAL_PERSON_STATE;
  constexpr float PauseAfterKneeling = 1;

  Target = actionHeal->Target;
  TargetStateAction = actionHeal->TargetStateAction;
  HealState = actionHeal->HealState;
  if (HealState == GO_DOWN) Owner->Queue<ActionWait>()->Init(PauseAfterKneeling);
  if (HealState == GO_DOWN || HealState == EXAMINE || HealState == USE) {
    HealState = GO_UP;
    GetOwner<Human>()->GetHealthComponent()->Invulnerable = true;  // until the end of the next walk
  }
}

void ActionCancelHeal::StartAction() { ReturnDONE = HealState == Vantor_HEAL_PERSON_STATE::NONE; }

}  // namespace vantor::realtimeoperations
