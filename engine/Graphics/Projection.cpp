#include "engine/Graphics/Projection.h"

#include <algorithm>
#include <glm/gtc/matrix_access.hpp>
#include <glm/gtc/matrix_transform.hpp>

namespace vantor::engine {

static glm::vec3 CentreOf(const Bounds& bounds, const glm::mat4& transform) { return transform * glm::vec4(bounds.Centre(), 1); }

static float RadiusOf(const Bounds& bounds, const glm::mat4& transform) {
  float scale = std::max({glm::length(transform[0]), glm::length(transform[1]), glm::length(transform[2])});
  return glm::length(bounds.Size()) / 2 * scale;
}

Projection::Projection(const CameraView& camera, glm::vec2 screen)
    : corner(glm::vec2(camera.Viewport) * screen), size(glm::max(glm::vec2(camera.Viewport.z, camera.Viewport.w) * screen, 1.f)) {
  float aspect = size.x / size.y;
  glm::vec2 half = glm::vec2(aspect, 1) * camera.OrthographicHeight / 2.f;
  glm::mat4 lens = camera.OrthographicHeight > 0 ? glm::orthoLH_NO(-half.x, half.x, -half.y, half.y, camera.Near, camera.Far)
                                                 : glm::perspectiveLH_NO(glm::radians(camera.FieldOfView), aspect, camera.Near, camera.Far);
  matrix = lens * glm::mat4_cast(glm::conjugate(camera.Rotation)) * glm::translate(glm::mat4(1), -camera.Position);
  inverse = glm::inverse(matrix);
  for (int i = 0; i < 6; ++i) {
    glm::vec4 plane = glm::row(matrix, 3) + (i % 2 ? -1.f : 1.f) * glm::row(matrix, i / 2);
    planes[i] = plane / glm::length(glm::vec3(plane));
  }
}

std::optional<glm::vec3> Projection::ToScreen(glm::vec3 point) const {
  glm::vec4 clip = matrix * glm::vec4(point, 1);
  if (clip.w <= 0) return std::nullopt;
  glm::vec2 part = glm::vec2(clip.x, -clip.y) / clip.w * .5f + .5f;
  return glm::vec3(corner + part * size, clip.w);
}

Ray Projection::RayThrough(glm::vec2 screenPoint) const {
  glm::vec2 part = (screenPoint - corner) / size * 2.f - 1.f;
  auto at = [&](float depth) {
    glm::vec4 point = inverse * glm::vec4(part.x, -part.y, depth, 1);
    return glm::vec3(point) / point.w;
  };
  glm::vec3 near = at(-1);
  return {near, glm::normalize(at(1) - near)};
}

bool Projection::Sees(glm::vec3 centre, float radius) const {
  return std::all_of(std::begin(planes), std::end(planes),
                     [&](const glm::vec4& plane) { return glm::dot(plane, glm::vec4(centre, 1)) > -radius; });
}

bool Projection::Sees(const Bounds& bounds, const glm::mat4& transform) const {
  return Sees(CentreOf(bounds, transform), RadiusOf(bounds, transform));
}

float Projection::NearestDepth(const Bounds& bounds, const glm::mat4& transform) const {
  return (matrix * glm::vec4(CentreOf(bounds, transform), 1)).w - RadiusOf(bounds, transform);
}

}  // namespace vantor::engine
