/*
 * Ties a collider's life to its entry in the physics world, which is made when it is first enabled
 * and kept while it is disabled. Follow then passes on only what differs from the last synced
 * state.
 */
#include "engine/Physics/Collider.h"

#include "engine/Physics/Physics.h"

namespace vantor::engine {

Placement Collider::GetPlacement() const { return {GetObject().ToWorld(Centre), GetObject().GetRotation()}; }

void Collider::OnEnable() {
  // Makes the next Physics::Update sync again, even if nothing has moved.
  ++Physics::enableCount;
  if (id) return Physics::GetWorld().SetEnabled(id, true);
  id = Physics::GetWorld().Add(shape, GetPlacement());
  Physics::GetColliders()[id] = this;
}

void Collider::OnDisable() { Physics::GetWorld().SetEnabled(id, false); }

void Collider::OnDestroy() {
  // An id of 0 means that it was never enabled.
  if (!id) return;
  Physics::GetWorld().Remove(id);
  Physics::GetColliders().erase(id);
}

void Collider::Follow() {
  auto& world = Physics::GetWorld();
  const glm::mat4& now = GetObject().GetMatrix();
  if (now != matrix || centre != Centre) {
    matrix = now;
    centre = Centre;
    scale = GetObject().GetScale();
    world.Move(id, GetPlacement());
  }
  // Built even without a move, since a size can change alone.
  Shape nowShape = MakeShape(scale);
  ColliderSettings nowSettings{GetObject().GetLayer(), IsTrigger};
  if (nowShape == shape && nowSettings == settings) return;
  shape = std::move(nowShape);
  settings = nowSettings;
  world.Change(id, shape, settings);
}

}  // namespace vantor::engine
