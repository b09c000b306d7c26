/*
 * Plays "Idle" from a random place between 0 and 1, once at the start, if there is an Animator.
 */
#include "game/Features/RealTimeOperations/Objects/Equipment/IdleAnimationOffsetBehaviour.h"

#include "engine/Animation/Animator.h"
#include "game/Core/Random.h"

namespace vantor::realtimeoperations {

void IdleAnimationOffsetBehaviour::OnStart() {
  if (const auto animator = GetObject().Get<Animator>()) animator->Play("Idle", core::Random::Between(0.f, 1.f), 0);
}

}  // namespace vantor::realtimeoperations
