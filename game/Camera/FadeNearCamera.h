#pragma once
#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"

namespace vantor::camera {

// For what flies past the camera: fades out before it would fill the view.
class FadeNearCamera : public Behaviour {
 public:
  float Gone = 13, Clear = 24;  // distances

  void OnStart() override {
    for (const auto& model : GetObject().GetAllBelow<Model>(true)) models.emplace_back(model, model->Opacity);
  }
  void OnUpdate() override {
    const auto camera = Camera::GetMain();
    if (!camera) return;
    const float distance = glm::distance(camera->GetObject().GetPosition(), GetObject().GetPosition());
    const float share = glm::smoothstep(Gone, Clear, distance);
    for (const auto& [model, opacity] : models)
      if (model) model->Opacity = opacity * share;
  }
  FIELDS(FadeNearCamera, BASE(Behaviour), Gone, Clear)

 private:
  std::vector<std::pair<Ref<Model>, float>> models;  // with their own opacities
};

}  // namespace vantor::camera
