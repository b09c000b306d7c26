#include "engine/Graphics/Surface.h"

#include <glm/gtx/intersect.hpp>

#include "engine/Graphics/Model.h"

namespace vantor::engine {

std::optional<float> FindSurface(const Model& model, const Ray& ray) {
  const auto& mesh = model.GetMesh();
  if (!mesh) return std::nullopt;
  const auto& place = model.GetObject().GetMatrix();
  std::vector<glm::vec3> corners;
  for (const auto& vertex : mesh->Vertices) corners.emplace_back(place * glm::vec4(vertex.Position, 1));
  std::optional<float> nearest;
  for (size_t i = 0; i + 2 < mesh->Indices.size(); i += 3) {
    const auto corner = [&](size_t index) -> const glm::vec3& { return corners[mesh->Indices[i + index]]; };
    glm::vec2 weights;
    float distance;
    if (glm::intersectRayTriangle(ray.Origin, ray.Direction, corner(0), corner(1), corner(2), weights, distance) && distance > 0)
      nearest = std::min(nearest.value_or(distance), distance);
  }
  return nearest;
}

}  // namespace vantor::engine
