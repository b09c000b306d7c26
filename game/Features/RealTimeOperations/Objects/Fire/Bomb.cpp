/*
 * Counts the operation's time and sets off the bomb when it runs out. EntityUpdate drives the
 * clock and the countdown display for as long as the bomb is armed; Defuse and Explode both end
 * that state. The model shown follows from isDefused through UpdateState.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"

#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Bars/CountdownTimer.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExplosionComponent.h"
#include "game/Features/RealTimeOperations/Objects/SwapModels.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

// Defined here because the header only declares CountdownTimer, which is a complete type in this
// file.
Bomb::Bomb() = default;
Bomb::~Bomb() = default;

void Bomb::OnStart() {
  SimpleObject::OnStart();
  timeSinceStart = 0;
  UpdateState();
  countdownTimer = New<CountdownTimer>();
  countdownTimer->Init(this);
}

void Bomb::InitObjective() {
  if (EventManager) EventManager->QueueEvent(tutorial::OneTimeHintEvents::FirstDefuse);
}

void Bomb::SetDefused(bool defused) {
  isDefused = defused;
  UpdateState();
}

bool Bomb::IsExploded() const {
  const auto explosion = Get<ExplosionComponent>();
  return explosion && explosion->IsExploded();
}

void Bomb::UpdateState() { SwapModels(NormalState, DefusedState, isDefused); }

void Bomb::EntityUpdate() {
  SimpleObject::EntityUpdate();
  if (!IsArmed() || !GameSession::IsInRealTimeOperation()) return;  // no time passes for it while it loads, nor behind the debriefing
  // Repeated each frame while armed, so a change of IsInvisibleBomb shows at once.
  if (NormalState) NormalState->SetActive(!IsInvisibleBomb);
  timeSinceStart += Time::FrameTime();
  countdownTimer->UpdateTime(GetSecondsLeft());
  if (timeSinceStart > ExplosionTime) Explode();
}

// Afterwards the bomb is either exploded or marked as defused, so IsArmed is false and
// EntityUpdate can't call this again.
void Bomb::Explode() {
  if (const auto explosion = Get<ExplosionComponent>()) explosion->StartExplosion();
  if (countdownTimer) countdownTimer->Hide();
  BehaviourEventHubs::Report(DefuseBehaviourEvent::DefuseTargetRemoved, this);
  // One that can't explode must stop counting all the same.
  if (!IsExploded()) SetDefused(true);
  StatusIcon->ShowTecInfo = false;
  StatusIcon->UpdateIcons();
}

void Bomb::Defuse() {
  SetDefused(true);
  // The timer is null until OnStart has run.
  if (countdownTimer) countdownTimer->Stop();
}

}  // namespace vantor::realtimeoperations
