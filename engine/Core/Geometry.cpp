#include "engine/Core/Geometry.h"

namespace vantor::engine {

std::optional<float> Plane::Intersect(const Ray& ray) const {
  float slope = glm::dot(Normal, ray.Direction);
  if (std::abs(slope) < 1e-6f) return std::nullopt;
  float distance = -DistanceTo(ray.Origin) / slope;
  return distance > 0 ? std::optional(distance) : std::nullopt;
}

void Bounds::Add(const glm::vec3& point) {
  Min = glm::min(Min, point);
  Max = glm::max(Max, point);
}

bool Bounds::Contains(const glm::vec3& point) const {
  return glm::all(glm::greaterThanEqual(point, Min)) && glm::all(glm::lessThanEqual(point, Max));
}

bool Bounds::Overlaps(const Bounds& other) const {
  return glm::all(glm::lessThanEqual(Min, other.Max)) && glm::all(glm::greaterThanEqual(Max, other.Min));
}

}  // namespace vantor::engine
