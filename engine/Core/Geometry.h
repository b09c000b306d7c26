#pragma once
#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <limits>
#include <optional>

namespace vantor::engine {

struct Placement {
  glm::vec3 Position{0};
  glm::quat Rotation{1, 0, 0, 0};
  bool operator==(const Placement&) const = default;
};

struct Ray {
  glm::vec3 Origin{0};
  glm::vec3 Direction{0, 0, 1};  // normalised

  glm::vec3 At(float distance) const { return Origin + Direction * distance; }
};

// Points in front of the plane have a positive distance.
struct Plane {
  glm::vec3 Normal{0, 1, 0};
  float Offset = 0;

  static Plane Through(const glm::vec3& point, const glm::vec3& normal) { return {normal, -glm::dot(normal, point)}; }
  float DistanceTo(const glm::vec3& point) const { return glm::dot(Normal, point) + Offset; }
  // The distance along the ray to the plane; nullopt if the ray is parallel to it or points away.
  std::optional<float> Intersect(const Ray& ray) const;
};

// An axis-aligned box. Empty until a point is added.
struct Bounds {
  glm::vec3 Min{std::numeric_limits<float>::max()};
  glm::vec3 Max{std::numeric_limits<float>::lowest()};

  static Bounds Around(const glm::vec3& centre, const glm::vec3& size) { return {centre - size / 2.f, centre + size / 2.f}; }
  bool IsEmpty() const { return Min.x > Max.x; }
  glm::vec3 Centre() const { return IsEmpty() ? glm::vec3(0) : (Min + Max) / 2.f; }
  glm::vec3 Size() const { return IsEmpty() ? glm::vec3(0) : Max - Min; }
  glm::vec3 Extents() const { return Size() / 2.f; }
  void Add(const glm::vec3& point);
  // Faces count as inside, touching boxes as overlapping.
  bool Contains(const glm::vec3& point) const;
  bool Overlaps(const Bounds& other) const;
  // The point itself when it lies inside.
  glm::vec3 ClosestPoint(const glm::vec3& point) const { return glm::clamp(point, Min, Max); }
};

}  // namespace vantor::engine
