/*
 * Runs a helicopter's rope as a timed sequence of lowering, holding and raising, which derived
 * actions fill in through OnRopeLowered and OnRopeHeld. They call UpdateWinch on each update until
 * it returns AR_DONE; state remembers the phase and timeActive decides when the next one begins.
 * An action that calls BlockUnit has to call ReleaseUnit when it ends.
 */
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionWinch.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

void ActionWinch::SetTimesFor(const Human& person) {
  constexpr float ropeDownTimeFactor = .49f, loadPatientTimeFactor = .02f, ropeUpTimeFactor = .49f;
  const auto prototype = Owner->GetPrototype<TechnicalDepartment_BH>();
  // SetWork comes first because the shares below are taken from duration: 50 seconds split into
  // 24.5 down, 1 on the ground and 24.5 up.
  SetWork(person.BHRescueValue, prototype ? static_cast<float>(prototype->BHRescueTime) : 0);
  ropeDownTime = duration * ropeDownTimeFactor;
  loadPatientTime = duration * loadPatientTimeFactor;
  ropeUpTime = duration * ropeUpTimeFactor;
}

// The rope slows down towards the ground, and starts slowly from there.
ActionResult ActionWinch::UpdateWinch(HelicopterComponent& helicopter, glm::vec3 destination) {
  const float raisingStart = ropeDownTime + loadPatientTime;
  const auto setRope = [&](float secondsFromGround, float travelTime) {
    // The share is 1 at the helicopter and 0 at the ground. Halfway through a 2 second descent it
    // is 0.5, so the rope is at 1 - 0.25 = 0.75; a travel time of zero gives 1, a rope fully in.
    const float share = travelTime > 0 ? std::clamp(secondsFromGround / travelTime, 0.f, 1.f) : 1;
    helicopter.UpdateRopeAnimation(1 - share * share);
  };
  if (state == State::Start) {
    helicopter.InitRopeAnimation(destination);
    helicopter.StartRopeAudio();
    state = State::Lower;
  }
  // Plain ifs rather than else branches, so one long update can pass through several phases
  // without skipping a callback.
  if (state == State::Lower) {
    setRope(ropeDownTime - timeActive, ropeDownTime);
    if (timeActive <= ropeDownTime) return AR_CONTINUE;
    helicopter.EndRopeAudio();
    OnRopeLowered();
    state = State::Load;
  }
  if (state == State::Load) {
    if (timeActive <= raisingStart) return AR_CONTINUE;
    OnRopeHeld(helicopter);
    helicopter.StartRopeAudio();
    state = State::Raise;
  }
  setRope(timeActive - raisingStart, ropeUpTime);
  if (timeActive <= raisingStart + ropeUpTime) return AR_CONTINUE;
  helicopter.EndRopeAudio();
  return AR_DONE;
}

void ActionWinch::BlockUnit() {
  const auto unit = GetOwner<VantorMobileObject>();
  unit->BlockCommands = true;
  unit->IsSelectable = false;
}

// Also after an interruption, which would leave the rope hanging and the winch running.
void ActionWinch::ReleaseUnit() {
  const auto unit = GetOwner<VantorMobileObject>();
  unit->RemoveBars();
  unit->BlockCommands = false;
  unit->IsSelectable = unit->GetPassengerCount() == 0;  // or else it flies home next, and an order would keep the passenger aboard
  if (const auto helicopter = unit->Get<HelicopterComponent>()) {
    helicopter->UpdateRopeAnimation(0);
    helicopter->EndRopeAudio();
  }
}

}  // namespace vantor::realtimeoperations
