#pragma once
#include <glm/glm.hpp>
#include <optional>

#include "engine/Graphics/Frame.h"

namespace vantor::engine {

// Projects scene points to the screen. Rendering uses the same matrices, so taps and world widgets line up with the picture.
class Projection {
 public:
  // screen is the window's size, in the units wanted for screen points.
  Projection(const CameraView& camera, glm::vec2 screen);

  // From the scene to -1 … 1: x right, y up, z away from the camera.
  const glm::mat4& Matrix() const { return matrix; }

  // The screen point, from the upper left corner, with the depth in z; nullopt for points behind the camera.
  std::optional<glm::vec3> ToScreen(glm::vec3 point) const;

  Ray RayThrough(glm::vec2 screenPoint) const;

  // Whether a sphere, or a model with these bounds, may be visible.
  bool Sees(glm::vec3 centre, float radius) const;
  bool Sees(const Bounds& bounds, const glm::mat4& transform) const;
  // The depth of such a model's nearest point.
  float NearestDepth(const Bounds& bounds, const glm::mat4& transform) const;

 private:
  glm::vec2 corner;  // the viewport's origin on the screen
  glm::vec2 size;
  glm::mat4 matrix;
  glm::mat4 inverse;
  glm::vec4 planes[6];  // their normals point inwards
};

}  // namespace vantor::engine
