/*
 * Answers scene queries by syncing the colliders to the physics world, asking that world, and
 * turning the ids it returns back into scene colliders. The simulation step takes the same path
 * and passes trigger changes on to the listeners.
 */
#include "engine/Physics/Physics.h"

#include "engine/Physics/RigidBody.h"
#include "engine/Scene/World.h"

namespace vantor::engine {

PhysicsWorld& Physics::GetWorld() {
  static PhysicsWorld world;
  return world;
}

std::unordered_map<ColliderId, Ref<Collider>>& Physics::GetColliders() {
  static std::unordered_map<ColliderId, Ref<Collider>> colliders;
  return colliders;
}

// Syncing every collider costs more than a ray cast, so it is only done after something has moved.
PhysicsWorld& Physics::Update() {
  static std::array<int64_t, 3> seen;
  std::array now{Time::FrameCount(), SceneObject::GetMoveCount(), enableCount};
  // The exchange stores the new counts and returns the old ones. A second ray cast in the same
  // frame thus skips the sync unless an object moved or a collider was enabled in between.
  if (std::exchange(seen, now) == now) return GetWorld();
  for (auto& [id, reference] : GetColliders())
    if (auto* collider = reference.Get(); collider->IsActive()) collider->Follow();
  return GetWorld();
}

ColliderHit Physics::Resolve(const Hit& hit) { return {GetColliders().at(hit.Collider).Lock(), hit.Distance, hit.Point, hit.Normal}; }

std::vector<ColliderHit> Physics::Resolve(const std::vector<Hit>& hits) {
  std::vector<ColliderHit> resolved;
  for (auto& hit : hits) resolved.push_back(Resolve(hit));
  return resolved;
}

std::optional<ColliderHit> Physics::CastRay(const Ray& ray, float length, const QueryFilter& filter) {
  auto hit = Update().CastRay(ray, length, filter);
  return hit ? std::optional(Resolve(*hit)) : std::nullopt;
}

std::vector<ColliderHit> Physics::CastRayAll(const Ray& ray, float length, const QueryFilter& filter) {
  return Resolve(Update().CastRayAll(ray, length, filter));
}

std::vector<ColliderHit> Physics::CastSphereAll(float radius, const Ray& path, float length, const QueryFilter& filter) {
  return Resolve(Update().SweepAll(SphereShape{radius}, path, length, filter));
}

std::vector<Ptr<Collider>> Physics::FindInSphere(const glm::vec3& centre, float radius, const QueryFilter& filter) {
  std::vector<Ptr<Collider>> found;
  // The world knows only ids, so each one is looked up in the collider map, from which OnDestroy
  // erases its entry.
  for (auto id : Update().Overlap(SphereShape{radius}, {centre}, filter)) found.push_back(GetColliders().at(id).Lock());
  return found;
}

void Physics::Register() {
  Types::Register<BoxCollider>();
  Types::Register<SphereCollider>();
  Types::Register<CapsuleCollider>();
  Types::Register<RigidBody>();
  World::AddSimulation(&Step);
}

void Physics::Step() {
  struct Notice {
    bool Enters;
    Ref<Collider> Trigger, Other;
  };
  std::vector<Notice> notices;  // collected first, since a listener may destroy the next one
  // Ids are resolved before any listener runs, because destroying a collider erases its map entry
  // and at() would then throw.
  for (auto& event : Update().Step()) notices.push_back({event.Enters, GetColliders().at(event.Trigger), GetColliders().at(event.Other)});
  for (auto& [enters, trigger, other] : notices) {
    // Only the trigger has to be active. The other collider may be inactive, since being disabled
    // is one way to leave.
    if (!trigger || !trigger->IsActive() || !other || &trigger->GetObject() == &other->GetObject()) continue;
    // Loops over a copy, as a listener may add or remove behaviours on this object.
    for (auto& behaviour : std::vector(trigger->GetObject().GetBehaviours())) {
      auto* listener = dynamic_cast<TriggerListener*>(behaviour.Get());
      // The other collider is checked again for each behaviour, because the previous listener may
      // have destroyed it.
      if (!listener || !other) continue;
      Protect(*behaviour, [&] { enters ? listener->OnTriggerEnter(other) : listener->OnTriggerExit(other); });
    }
  }
}

}  // namespace vantor::engine
