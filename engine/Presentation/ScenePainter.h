#pragma once
#include "engine/Presentation/EffectPainter.h"
#include "engine/Presentation/ShadowPicture.h"

namespace vantor::engine {

// Draws the 3D part of a frame into a canvas.
class ScenePainter {
 public:
  explicit ScenePainter(GraphicsDevice& device);

  void Draw(const Frame& frame, Canvas& canvas);

 private:
  void SetLight(const Lighting& light, const glm::mat4& grading);
  void DrawModels(const Frame& frame, const CameraView& camera, const Projection& projection);

  GraphicsDevice& device;
  ModelPainter models{device};
  ShadowPicture shadows{device};
  EffectPainter effects{device};
  Material model{"model"};
  Material sooty{"sooty"};  // slower, so only used for burnt models
  Material ghost{"ghost"};
};

}  // namespace vantor::engine
