/*
 * Both movers advance by one call at a time and turn by a fraction of what remains, one by setting
 * the position, the other through the velocity of a rigid body.
 */
#include "game/Toolbox/Movers.h"

#include "engine/Physics/RigidBody.h"
#include "engine/Scene/Time.h"

namespace vantor::toolbox {

static void TurnTowards(SceneObject& object, glm::vec3 place, float part) {
  const auto before = object.GetRotation();
  // LookAt serves only to find the final rotation, which is then blended with the old one.
  object.LookAt(place);
  object.SetRotation(glm::slerp(before, object.GetRotation(), part));
}

void MoveObject::Move(glm::vec3 place) {
  auto& object = GetObject();
  const auto way = place - object.GetPosition();
  // A way of zero length can't be normalized.
  if (glm::length(way) < 1e-5f) return;
  const auto direction = LookRotation ? glm::vec3(0, 0, 1) : glm::normalize(way);
  object.SetPosition(object.GetPosition() + object.GetRotation() * direction * Speed * Time::FrameTime());
  if (LookRotation) TurnTowards(object, object.GetPosition() + way, .2f);
}

void MoveObjectPhysically::Move(glm::vec3 place) {
  auto& object = GetObject();
  TurnTowards(object, {place.x, object.GetPosition().y, place.z}, RotationSpeed / 100);
  object.SetEulerAngles({0, object.GetEulerAngles().y, 0});
  auto& velocity = object.Get<RigidBody>()->Velocity;
  // The vertical speed is kept, so falling goes on.
  velocity = glm::vec3(0, velocity.y, 0) + object.GetForward() * Speed;
}

}  // namespace vantor::toolbox
