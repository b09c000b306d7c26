#pragma once
#include <cstdint>
#include <glm/glm.hpp>
#include <memory>
#include <optional>
#include <variant>
#include <vector>

#include "engine/Core/Geometry.h"

namespace vantor::engine {

struct CuboidShape {
  glm::vec3 Size{1};
  bool operator==(const CuboidShape&) const = default;
};
struct SphereShape {
  float Radius = 0.5f;
  bool operator==(const SphereShape&) const = default;
};
// Stands along y; the height includes both round ends.
struct CapsuleShape {
  float Radius = 0.5f;
  float Height = 2;
  bool operator==(const CapsuleShape&) const = default;
};
// Three corners for each triangle; hit from both sides.
struct MeshShape {
  std::vector<glm::vec3> Corners;
  bool operator==(const MeshShape&) const = default;
};
using Shape = std::variant<CuboidShape, SphereShape, CapsuleShape, MeshShape>;

using ColliderId = int;

struct ColliderSettings {
  int Layer = 0;
  bool IsTrigger = false;
  bool operator==(const ColliderSettings&) const = default;
};

struct QueryFilter {
  uint32_t Layers = ~0u;  // one bit per layer
  bool Triggers = true;
};

struct Hit {
  ColliderId Collider = 0;
  float Distance = 0;
  glm::vec3 Point{0};
  glm::vec3 Normal{0};
};

struct TriggerEvent {
  bool Enters;  // false if it leaves
  ColliderId Trigger;
  ColliderId Other;
};

// Collision volumes that can be queried with rays, sweeps and overlaps. There are no dynamics: a collider is only moved by its owner.
class PhysicsWorld {
 public:
  PhysicsWorld();
  ~PhysicsWorld();

  ColliderId Add(const Shape& shape, const Placement& placement, const ColliderSettings& settings = {});
  void Remove(ColliderId collider);
  void Move(ColliderId collider, const Placement& placement);
  void Change(ColliderId collider, const Shape& shape, const ColliderSettings& settings);
  void SetEnabled(ColliderId collider, bool enabled);
  static Bounds GetBounds(const Shape& shape, const Placement& placement);

  // A ray or shape that starts inside a collider does not hit that collider from within.
  std::optional<Hit> CastRay(const Ray& ray, float length, const QueryFilter& filter = {}) const;
  // Nearest first, one hit for each collider.
  std::vector<Hit> CastRayAll(const Ray& ray, float length, const QueryFilter& filter = {}) const;
  std::vector<Hit> SweepAll(const Shape& shape, const Ray& path, float length, const QueryFilter& filter = {}) const;
  std::vector<ColliderId> Overlap(const Shape& shape, const Placement& placement, const QueryFilter& filter = {}) const;

  // Reports trigger changes since the previous step. A disabled collider counts as leaving; a removed one is dropped silently. Exits come
  // before entries, so an object that swaps colliders ends up inside.
  std::vector<TriggerEvent> Step();

 private:
  struct World;
  std::unique_ptr<World> world;
};

}  // namespace vantor::engine
