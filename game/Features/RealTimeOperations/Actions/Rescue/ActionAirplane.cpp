/*
 * Flies the plane along a fixed curve over the target and drops water in the middle of the run.
 * StartAction fixes the lowest point, passPosition, from which the path and the watered area are
 * both measured, so a target that moves later changes neither. Each update places the plane by the
 * time passed, switches the drop on or off and waters the fires in reach. SetDropping keeps
 * particles and sound in step, and cancelling goes through it too.
 */
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionAirplane.h"

#include "engine/Physics/Collider.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/AirplaneComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float MIN_FYLING_HEIGHT = 3;              // above the target's top
constexpr float MAX_FYLING_HEIGHT_DIFFERENCE = 20;  // at both ends of the run
constexpr float HALF_FLYING_DISTANCE = 120;
constexpr float HALF_PLANE_LENGTH = 5;
constexpr glm::vec3 FLYING_DIRECTION{-1, 0, 0};
constexpr float FLYING_TIME = 15, EXTINGUISH_TIME = 2;  // seconds
// The run covers 240 in 15 seconds, or 16 a second. In 2 seconds of dropping that makes 32, so the
// swathe reaches 16 to either side of the target.
constexpr float HALF_SWATHE_LENGTH = HALF_FLYING_DISTANCE * EXTINGUISH_TIME / FLYING_TIME, HALF_SWATHE_WIDTH = 8;

}  // namespace

void ActionAirplane::Init(const Ptr<VantorGameObject>& target) { Target = target; }

void ActionAirplane::StartAction() {
  ReturnDONE = !Target;
  if (ReturnDONE) return;
  const auto box = Target->Get<BoxCollider>();
  // A target without a box counts as having no height, and the plane passes 3 above its position.
  passPosition = Target->GetPosition() + glm::vec3(0, (box ? box->Size.y : 0) + MIN_FYLING_HEIGHT, 0);
  Owner->Get<AirplaneComponent>()->DisabledMesh->SetActive(true);
}

glm::vec3 ActionAirplane::GetRunPosition(float progress) const {
  // Runs from -1 through 0 at the target to 1. Its square shapes the height: 20 extra at both
  // ends, 5 halfway to the target and 0 above it.
  const float fromTarget = 2 * progress - 1;
  return passPosition + FLYING_DIRECTION * HALF_FLYING_DISTANCE * fromTarget +
         glm::vec3(0, MAX_FYLING_HEIGHT_DIFFERENCE * fromTarget * fromTarget, 0);
}

ActionResult ActionAirplane::UpdateAction(float) {
  const float progress = std::min(timeActive / FLYING_TIME, 1.f);
  auto& plane = Owner->GetObject();
  plane.SetPosition(GetRunPosition(progress));
  // Looks at the point 5 further along the run, so the nose follows the dive and the climb. At the
  // end this asks for a progress above 1, which the formula simply continues.
  plane.LookAt(GetRunPosition(progress + HALF_PLANE_LENGTH / (2 * HALF_FLYING_DISTANCE)));

  // Centres the drop on the run: from 6.5 to 8.5 seconds, with the target passed at 7.5.
  const float dropStart = (FLYING_TIME - EXTINGUISH_TIME) / 2;
  SetDropping(timeActive >= dropStart && timeActive < dropStart + EXTINGUISH_TIME);
  if (particlesEnabled) WaterSwathe();
  if (progress < 1) return AR_CONTINUE;
  Owner->Get<AirplaneComponent>()->DisabledMesh->SetActive(false);
  return AR_DONE;
}

// All of it gets water for as long as the drop lasts: a fire feels it only at its next step, which may be more than a second away.
void ActionAirplane::WaterSwathe() const {
  const auto prototype = Owner->GetPrototype<FireDepartment_LF>();
  if (!prototype) return;
  const auto isInSwathe = [this](glm::vec3 place) {
    const auto fromTarget = glm::abs(place - passPosition);
    // Length is measured along x and width along z, which holds as long as FLYING_DIRECTION runs
    // along x. Height is ignored.
    return fromTarget.x < HALF_SWATHE_LENGTH && fromTarget.z < HALF_SWATHE_WIDTH;
  };
  for (const auto& fire : VantorEnviroment::Current().GetBurningObjects())
    if (fire->Get<FireComponent>()->AllowAirplanes && isInSwathe(fire->GetPosition()))
      fire->ReceiveEnergy(VantorEnergyType::VantorIT_WATERGUN, prototype->ExtinguishStrengthPlane);
}

void ActionAirplane::SetDropping(bool dropping) {
  // Called on each update, but acts on a change alone; otherwise effect and sound would be
  // restarted all the time. A cancel before or after the drop does nothing here.
  if (std::exchange(particlesEnabled, dropping) == dropping) return;
  const auto water = Owner->Get<AirplaneComponent>()->ParticleEffect.Lock();
  water->Emits = dropping;
  if (dropping) {
    water->Play();
    loopSound.KeepPlaying(Owner->GetObject(), "SPECIALFIREHELI_EXTINGUISHER");
  } else {
    water->Stop();
    loopSound.FadeOut();
  }
}

}  // namespace vantor::realtimeoperations
