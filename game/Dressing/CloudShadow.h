#pragma once
#include "engine/Graphics/Frame.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::dressing {

// The soft shadow of a cloud, which drifts across the scene over and over. It lies on the ground, but darkens whatever stands there as
// well.
class CloudShadow : public Behaviour {
 public:
  glm::vec2 Size{70, 44};
  float Darkness = .13f;
  glm::vec3 Way{240, 0, 120};     // centred on the object
  float Seconds = 90, Start = 0;  // the time for the whole way, and the part of it that is covered at the start

  void OnWake() override;
  void OnDraw(Frame& frame) const override;
  FIELDS(CloudShadow, BASE(Behaviour), Size, Darkness, Way, Seconds, Start)

 private:
  std::shared_ptr<const std::vector<SurfaceVertex>> vertices;
  std::shared_ptr<const std::vector<uint16_t>> triangles;
};

}  // namespace vantor::dressing
