/*
 * Picks the animation that fits a person's state and keeps the idle clips varied. restartAnimation
 * chooses between dead, injured and idle, and StartIdle and UpdateIdle then keep each other going
 * through one timed routine held in nextIdle. SetNewIdleAnimation and SetNewGapeAnimation work by
 * polling instead, and remember their place between calls in animationCycle and gapeTimer.
 */
#include "engine/Animation/Animator.h"
#include "engine/Scene/Time.h"
#include "game/Audio/AudioUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float StartOfCycle = 0.1f;  // the share of an idle clip in which it may still be swapped
constexpr float MinGapeDelay = 0.1f, MaxGapeDelay = 10;

// "Idle" is set as a fraction of the clip count: a draw of 1 with 4 clips gives 0.25. A count
// below 1 leaves it alone, which also avoids dividing by zero.
void ChooseIdleClip(Animator& animator) {
  const float count = animator.GetNumber("IdleAnimationCount");
  if (count >= 1) animator.SetNumber("Idle", static_cast<float>(core::Random::Between(0, static_cast<int>(count) + 1)) / count);
}

}  // namespace

Ptr<Animator> Human::RequireAnimator() const {
  const auto found = GetAnimator();
  if (!found) Logger(this).LogWarning("There is an AnimationController needed but not present!");
  return found;
}

void Human::restartAnimation() {
  SetAnimatorBool("IsDrowning", isDrowning);
  if (IsWaitingForBody() || !isAwake) return;
  if (IsDead())
    playDeadAnimation();
  else if (IsInjured())
    TriggerInjuredAnimation(false, VantorInjuryType::INJURED_LAYING);
  else if (!HasAnyActions() || IsCurrentAction<ActionIdle>())
    StartIdle();
}

void Human::TriggerInjuredAnimation(bool animateState, VantorInjuryType injuryType) {
  const bool isLying = injuryType == VantorInjuryType::INJURED_LAYING;
  const auto* prototype = Prototype.Get();
  // The comparison is for the exact type, so a prototype derived from Squad still gets the
  // animation, as does a person without a prototype.
  if (isLying && !(prototype && typeid(*prototype) == typeid(Squad))) {
    SetAnimatorInteger("InjuredState", core::Random::Between(0, 2));
    SetAnimatorTrigger(animateState ? "GetInjured" : "TriggerLaying");
  }
  if (VantorEnviroment::IsTargetOnScreen(this)) AudioUtils::OnPlay3DSound(&GetObject(), HealthBasedType::GetClipBreakDown(GenderType));
  if (isLying) SwitchCollider(true);
}

void Human::StartIdle() {
  const auto found = RequireAnimator();
  if (!found) return;
  if (!IsInjured() && !IsDead() && !GetHealthComponent()->IsBurried && !isDrowning && GetObject().IsActive()) {
    if (IsSquad() && !IsCurrentAction<ActionIdle>()) Queue<ActionIdle>(ActionInsertMode::AIM_NEWLIST);
    const auto played = static_cast<float>(glm::fract(found->GetRounds()));
    if (played < StartOfCycle) ChooseIdleClip(*found);
    if (nextIdle) nextIdle->Stop();
    // Waits for the rest of the round: at 3.25 rounds of a 4-second clip, 0.25 is played and 3
    // seconds remain. StartIdle then runs near the start of a round, where a swap is allowed.
    nextIdle = StartRoutine(UpdateIdle(found->GetLength() * (1 - played)));
  }
  SwitchCollider(IsInjured() || IsDead());
}

Routine Human::UpdateIdle(float waitTime) {
  co_await Seconds(waitTime);
  // Another action may have begun during the wait; the loop then ends here.
  if (IsCurrentAction<ActionIdle>()) StartIdle();
}

void Human::SetNewIdleAnimation() {
  if (!CheckAnimationName("Idle"))
    animationCycle = 0;
  else if (IsNewAnimationCycle())
    ChooseIdleClip(*GetAnimator());
}

bool Human::IsNewAnimationCycle() {
  const auto cycle = static_cast<float>(std::floor(GetAnimator()->GetRounds()));
  // True once per round: going from 2.9 to 3.1 rounds stores 3 and reports it, while 3.2 does not.
  return cycle > std::exchange(animationCycle, cycle);
}

void Human::SetNewGapeAnimation() {
  if (HumanTyp != VantorHumanTyp::EHT_GAFFER) return;
  // The timer also runs below zero outside "Idle", so an overdue gaper points as soon as it idles
  // again.
  gapeTimer -= Time::FrameTime();
  const bool points = gapeTimer <= 0 && CheckAnimationName("Idle");
  SetAnimatorBool("IsGaping", points);
  if (!points) return;
  gapeTimer = core::Random::Between(MinGapeDelay, MaxGapeDelay);
  if (const auto prototype = As<GaperType>(Prototype))
    GetHealthComponent()->PlayAnyOf(GaperType::GetClipsGaping(GenderType), prototype->occuranceOfGapingSound);
}

}  // namespace vantor::realtimeoperations
