/*
 * Lets a unit within reach work a target's ComponentUse until that reports UseFinished. The first
 * update only decides whether the unit may begin, and later ones pass on the elapsed time.
 */
#include "game/Features/RealTimeOperations/Actions/Technical/ActionUseMissionObject.h"

#include "game/Features/RealTimeOperations/Objects/ComponentUse.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float MissionObjectReach = 1, MissionObjectSeconds = 2;
}

void ActionUseMissionObject::Init(const Ptr<SimpleObject>& target) { Target = target; }

ActionResult ActionUseMissionObject::UpdateAction(float timeElapsed) {
  if (!Target || glm::distance(Target->GetPosition(), Owner->GetPosition()) > MissionObjectReach) return AR_DONE;
  // The 2 seconds are set only when CreateComponentUse returns true, so that an ongoing use isn't
  // set up again on each update.
  if (Target->CreateComponentUse()) Target->ComponentUse->Init(MissionObjectSeconds);
  const auto use = Target->ComponentUse;
  if (IsFirstUpdate()) {
    if (use->UseFinished || use->IsUsed) return AR_DONE;
    Owner->SetPrototype("SQUAD_FIREFIGHTER");
    return AR_CONTINUE;
  }
  use->Update(timeElapsed);
  return use->UseFinished ? AR_DONE : AR_CONTINUE;
}

}  // namespace vantor::realtimeoperations
