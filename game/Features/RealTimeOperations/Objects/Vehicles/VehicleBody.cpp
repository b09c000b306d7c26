/*
 * Lets the body's heading trail that of its parent at a limited speed, after the parent has moved
 * in the frame.
 */
#include "game/Features/RealTimeOperations/Objects/Vehicles/VehicleBody.h"

#include "engine/Scene/Time.h"

namespace vantor::realtimeoperations {

void VehicleBody::OnStart() {
  heading = GetObject().GetEulerAngles().y;
  oldPosition = GetObject().GetPosition();
}

void VehicleBody::OnLateUpdate() {
  constexpr float jumpDistance = 5;  // in one frame: the vehicle was put somewhere else
  auto& body = GetObject();
  const auto vehicle = body.GetParent();
  auto angles = vehicle->GetEulerAngles();
  const bool hasJumped = glm::distance(std::exchange(oldPosition, vehicle->GetPosition()), vehicle->GetPosition()) > jumpDistance;
  // The remainder picks the shorter way: from 350 to 10 degrees is 20, not -340. At 240 degrees
  // per second, a frame of .02 seconds covers 4.8 of them.
  const float missing = std::remainder(angles.y - heading, 360.f), reach = TurnSpeed * Time::FrameTime();
  heading = hasJumped || std::abs(missing) <= reach ? angles.y : heading + std::copysign(reach, missing);

  auto turn = glm::angleAxis(glm::radians(heading - angles.y), glm::vec3(0, 1, 0));
  // Cancelling the parent's whole rotation removes pitch and roll too.
  if (StaysLevel) turn = glm::inverse(vehicle->GetRotation()) * glm::angleAxis(glm::radians(heading), glm::vec3(0, 1, 0));
  if (turn != body.GetLocalRotation()) body.SetLocalRotation(turn);
}

}  // namespace vantor::realtimeoperations
