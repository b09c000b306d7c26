/*
 * Scales the velocity by the frame time: 3 units per second over half a second moves 1.5 units.
 */
#include "engine/Physics/RigidBody.h"

#include "engine/Scene/Time.h"

namespace vantor::engine {

void RigidBody::OnUpdate() {
  if (!IsKinematic) GetObject().SetPosition(GetObject().GetPosition() + Velocity * Time::FrameTime());
}

}  // namespace vantor::engine
