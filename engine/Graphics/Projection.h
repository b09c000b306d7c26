#pragma once
#include <glm/glm.hpp>
#include <optional>

#include "engine/Graphics/Frame.h"

namespace vantor::engine {

// Where a camera shows the points of the scene. Drawing uses the same matrices, so taps and widgets over the scene meet the picture.
class Projection {
 public:
  // screen: the window's size in the units that the points on it are counted in
  Projection(const CameraView& camera, glm::vec2 screen);

  // From the scene to -1 … 1: x right, y up, z away from the camera.
  const glm::mat4& Matrix() const { return matrix; }

  // The point on the screen, from the upper left corner; z is the depth in front of the camera. None for points behind it.
  std::optional<glm::vec3> ToScreen(glm::vec3 point) const;

  Ray RayThrough(glm::vec2 screenPoint) const;

  // Whether a ball, or a model with these bounds, may be in the picture.
  bool Sees(glm::vec3 centre, float radius) const;
  bool Sees(const Bounds& bounds, const glm::mat4& transform) const;
  // How far in front of the camera such a model begins.
  float NearestDepth(const Bounds& bounds, const glm::mat4& transform) const;

 private:
  glm::vec2 corner;  // of the viewport on the screen
  glm::vec2 size;
  glm::mat4 matrix;
  glm::mat4 inverse;
  glm::vec4 planes[6];  // their normals point inwards
};

}  // namespace vantor::engine
