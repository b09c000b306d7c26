/*
 * Derives the turning of wheels from how far they have really moved, so no speed or steering input
 * is needed. OnWake stores each wheel's rest rotation and start position, and OnUpdate then has
 * Steer and Roll update two angles and joins them into one rotation.
 */
#include "game/Features/RealTimeOperations/Objects/Equipment/TireAnimationBehaviour.h"

#include "engine/Graphics/Model.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float SmallestMove = 0.01f, SmallestSteeringMove = 0.2f;
constexpr float SteeringLimit = 35;  // degrees
}  // namespace

void TireAnimationBehaviour::OnWake() {
  oldPosition = GetObject().GetPosition();
  for (Wheel& wheel : Wheels) {
    if (!wheel.WheelObject) {
      Logger(this).LogError("Wheel Object is null!, for object {0}", GetName());
      continue;
    }
    wheel.restRotation = wheel.WheelObject->GetLocalRotation();
    wheel.oldSteerPosition = wheel.oldRotatePosition = wheel.WheelObject->GetPosition();
    // A wheel 0.7 metres high rolls about 2.2 metres per turn, which gives some 164 degrees per
    // metre. Without a model the factor stays 0 and the wheel doesn't roll.
    if (const auto model = wheel.WheelObject->GetBelow<Model>(true))
      wheel.distanceToRotationFactor = 360 / (glm::pi<float>() * model->GetBounds().Size().y);
    else
      Logger(this).LogError("Wheel Object has no renderer component, for object {0}", GetName());
  }
}

void TireAnimationBehaviour::OnUpdate() {
  // The old position is kept, so slow movement adds up until it counts.
  if (glm::distance(GetObject().GetPosition(), oldPosition) < SmallestMove) return;
  oldPosition = GetObject().GetPosition();
  for (Wheel& wheel : Wheels) {
    if (!wheel.WheelObject) continue;
    Steer(wheel);
    Roll(wheel);
    // Applied from right to left: the roll about the axle comes before the steering, which would
    // otherwise tilt the axle.
    wheel.WheelObject->SetLocalRotation(glm::angleAxis(glm::radians(wheel.steering), glm::vec3(0, 1, 0)) *
                                        glm::angleAxis(glm::radians(wheel.roll), glm::vec3(1, 0, 0)) * wheel.restRotation);
  }
}

void TireAnimationBehaviour::Steer(Wheel& wheel) const {
  const glm::vec3 move = wheel.WheelObject->GetPosition() - wheel.oldSteerPosition;
  if (glm::length(move) < SmallestSteeringMove) return;
  wheel.oldSteerPosition += move;
  if (!wheel.SteeringWheel) return;
  const float ahead = glm::dot(move, GetObject().GetForward()), aside = glm::dot(move, GetObject().GetRight());
  // In reverse the side is mirrored: 1 metre back and 0.5 to the right gives about -27 degrees.
  const float heading = glm::degrees(std::atan2(ahead < 0 ? -aside : aside, std::abs(ahead)));
  wheel.steering = std::clamp(heading, -SteeringLimit, SteeringLimit);
}

void TireAnimationBehaviour::Roll(Wheel& wheel) const {
  const glm::vec3 position = wheel.WheelObject->GetPosition();
  const float ahead = glm::dot(position - std::exchange(wheel.oldRotatePosition, position), GetObject().GetForward());
  wheel.roll = std::fmod(wheel.roll + ahead * wheel.distanceToRotationFactor, 360.f);
}

}  // namespace vantor::realtimeoperations
