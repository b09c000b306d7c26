/*
 * Takes an attack from the first check through the held pose to the single Strike of the derived
 * class, and ends it without a strike as soon as CanGoOn fails.
 */
#include "game/Features/RealTimeOperations/Actions/Police/ActionFromCover.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

void ActionFromCover::SetResistance(float resistance, float speed) {
  constexpr float shortest = 1;
  SetPoliceWork(resistance, speed);
  // Must follow SetPoliceWork, whose duration it corrects: .4 seconds become 1, while 3 stay 3.
  duration = std::max(duration, shortest);
}

void ActionFromCover::StartAction() {
  ReturnDONE = !CanGoOn();
  if (!ReturnDONE) GetOfficer()->TurnTowards(Target->GetPosition());
}

ActionResult ActionFromCover::UpdateAction(float) {
  if (!CanGoOn()) return AR_DONE;
  const auto officer = GetOfficer();
  if (IsWorkDone()) {
    Strike(*officer, *GetGangster());
    return AR_DONE;
  }
  officer->SetActionProgress(timeActive, duration);
  // With a duration of 3 and poseEndsEarly at .8, the pose drops at 2.2 seconds.
  officer->SetAnimatorBool(pose, timeActive < duration - poseEndsEarly);
  return AR_CONTINUE;
}

void ActionFromCover::Relax() {
  GetOfficer()->ActionDoneInPercent = 0;
  GetOfficer()->SetAnimatorBool(pose, false);
}

}  // namespace vantor::realtimeoperations
