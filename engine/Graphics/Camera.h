#pragma once
#include "engine/Graphics/Projection.h"
#include "engine/Scene/Layers.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Looks at the scene along its object's forward direction. Points on the screen are virtual pixels from its upper left corner.
class Camera : public Behaviour {
 public:
  float FieldOfView = 54;  // vertical, in degrees
  float OrthographicHeight = 0;
  float Near = 1, Far = 600;
  glm::vec4 Viewport{0, 0, 1, 1};
  uint32_t Layers = Layers::All;
  int Depth = 0;
  glm::vec4 ClearColour{.71f, .87f, .96f, 1};

  // The active camera on an object tagged "MainCamera", or null.
  static Ptr<Camera> GetMain();

  CameraView GetView() const;
  Projection GetProjection() const;
  std::optional<glm::vec3> ToScreen(glm::vec3 point) const { return GetProjection().ToScreen(point); }
  Ray RayThrough(glm::vec2 screenPoint) const { return GetProjection().RayThrough(screenPoint); }
  float GetAspect() const;

  void OnEnable() override;
  void OnDisable() override;
  void OnDraw(Frame& frame) const override { frame.Cameras.push_back(GetView()); }

  FIELDS(Camera, BASE(Behaviour), FieldOfView, OrthographicHeight, Near, Far, Viewport, Depth, ClearColour)
};

}  // namespace vantor::engine
