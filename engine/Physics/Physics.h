#pragma once
#include "engine/Physics/Collider.h"

namespace vantor::engine {

struct ColliderHit {
  Ptr<engine::Collider> Collider;
  float Distance;
  glm::vec3 Point;
  glm::vec3 Normal;

  SceneObject& GetObject() const { return Collider->GetObject(); }
};

// A behaviour that is notified when a collider enters a trigger on its object, leaves it, or is disabled inside it. The object's own
// colliders are ignored.
class TriggerListener {
 public:
  virtual ~TriggerListener() = default;
  virtual void OnTriggerEnter(const Ptr<Collider>& other) {}
  virtual void OnTriggerExit(const Ptr<Collider>& other) {}
};

// Ray and shape queries against the loaded scenes. Use Layers::Mask({"Building"}) for a filter's layers. Moving a collider takes effect at
// once; changing its size or layer takes effect in the next frame.
class Physics {
 public:
  static std::optional<ColliderHit> CastRay(const Ray& ray, float length, const QueryFilter& filter = {});
  // Nearest first.
  static std::vector<ColliderHit> CastRayAll(const Ray& ray, float length, const QueryFilter& filter = {});
  static std::vector<ColliderHit> CastSphereAll(float radius, const Ray& path, float length, const QueryFilter& filter = {});
  static std::vector<Ptr<Collider>> FindInSphere(const glm::vec3& centre, float radius, const QueryFilter& filter = {});

  static void Register();

 private:
  friend class Collider;
  static PhysicsWorld& GetWorld();
  static std::unordered_map<ColliderId, Ref<Collider>>& GetColliders();
  static PhysicsWorld& Update();  // syncs all colliders and returns the world
  static ColliderHit Resolve(const Hit& hit);
  static std::vector<ColliderHit> Resolve(const std::vector<Hit>& hits);
  static void Step();
  static inline int64_t enableCount = 0;  // summed over all colliders
};

}  // namespace vantor::engine
