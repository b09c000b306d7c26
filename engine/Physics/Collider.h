#pragma once
#include "engine/Physics/PhysicsWorld.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// A volume of a scene object, which rays and other shapes meet. It follows the object's place and layer, and grows with it.
class Collider : public Behaviour {
 public:
  bool IsTrigger = false;  // tells the TriggerListeners on its object who comes and goes
  glm::vec3 Centre{0};

  // Along the scene's axes; also known while it is switched off.
  Bounds GetBounds() const { return PhysicsWorld::GetBounds(MakeShape(GetObject().GetScale()), GetPlacement()); }

  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

 protected:
  virtual Shape MakeShape(const glm::vec3& scale) const = 0;

 private:
  friend class Physics;
  Placement GetPlacement() const;
  void Follow();  // tells the physics world what has changed

  ColliderId id = 0;
  // What the physics world knows:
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
