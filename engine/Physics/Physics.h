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

// A behaviour that hears who comes into a trigger on its object, and who leaves it or is switched off inside.
// The object's own colliders don't count.
class TriggerListener {
 public:
  virtual ~TriggerListener() = default;
  virtual void OnTriggerEnter(const Ptr<Collider>& other) {}
  virtual void OnTriggerExit(const Ptr<Collider>& other) {}
};

// What rays and shapes meet in the loaded scenes. Layers::Mask({"Building"}) makes a filter's layers.
// A collider's new place counts at once, its new size or layer from the next frame on.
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
  static PhysicsWorld& Update();  // the world with everything where it is now
  static ColliderHit Resolve(const Hit& hit);
  static std::vector<ColliderHit> Resolve(const std::vector<Hit>& hits);
  static void Step();
  static inline int64_t enableCount = 0;  // of all colliders
};

}  // namespace vantor::engine
