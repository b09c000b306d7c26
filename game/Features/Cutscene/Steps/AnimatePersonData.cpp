#include "game/Features/Cutscene/Steps/AnimatePersonData.h"

#include "engine/Animation/Animator.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"

namespace vantor::cutscene {

void AnimatePersonData::BeforeStart() {
  if (!target) return;
  realtimeoperations::EventTargets::ReplacePlaceHolder(*target);
  target->SetActive(true);
}

void AnimatePersonData::OnStepStarted() {
  if (!target) return;
  if (const auto animator = target->GetBelow<Animator>())
    animator->SetTrigger("GetInjured");
  else
    Logger(this).LogError("No anmiator found ..");
}

void AnimatePersonData::OnCutscneFinished() {
  if (target) target->SetActive(false);
}

}  // namespace vantor::cutscene
