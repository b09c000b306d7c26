#pragma once
#include "engine/Physics/PhysicsWorld.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// A scene object's collision volume. It follows the object's transform and layer.
class Collider : public Behaviour {
 public:
  bool IsTrigger = false;  // notifies the TriggerListeners on its object when colliders enter and leave
  glm::vec3 Centre{0};

  // Axis-aligned, in world space; also valid while disabled.
  Bounds GetBounds() const { return PhysicsWorld::GetBounds(MakeShape(GetObject().GetScale()), GetPlacement()); }

  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

 protected:
  virtual Shape MakeShape(const glm::vec3& scale) const = 0;

 private:
  friend class Physics;
  Placement GetPlacement() const;
  void Follow();  // syncs changes to the physics world

  ColliderId id = 0;
  // The state last synced to the physics world:
  glm::mat4 matrix{0};
  glm::vec3 centre{0}, scale{1};
  Shape shape;
  ColliderSettings settings;

  FIELDS(Collider, BASE(Behaviour), IsTrigger, Centre)
};

class BoxCollider : public Collider {
 public:
  glm::vec3 Size{1};

 protected:
  Shape MakeShape(const glm::vec3& scale) const override { return CuboidShape{Size * scale}; }
  FIELDS(BoxCollider, BASE(Collider), Size)
};

class SphereCollider : public Collider {
 public:
  float Radius = 0.5f;

 protected:
  Shape MakeShape(const glm::vec3& scale) const override { return SphereShape{Radius * std::max({scale.x, scale.y, scale.z})}; }
  FIELDS(SphereCollider, BASE(Collider), Radius)
};

// Stands upright; the height includes both round ends.
class CapsuleCollider : public Collider {
 public:
  float Radius = 0.5f;
  float Height = 2;

 protected:
  Shape MakeShape(const glm::vec3& scale) const override { return CapsuleShape{Radius * std::max(scale.x, scale.z), Height * scale.y}; }
  FIELDS(CapsuleCollider, BASE(Collider), Radius, Height)
};

}  // namespace vantor::engine
