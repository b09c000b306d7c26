#pragma once
#include "engine/Graphics/Projection.h"
#include "engine/Presentation/Canvas.h"
#include "engine/Presentation/ModelPainter.h"

namespace vantor::engine {

// The scene as the sun sees it: what lies behind something there lies in its shadow.
class ShadowPicture {
 public:
  explicit ShadowPicture(GraphicsDevice& device);

  // Draws it for what the camera sees, but only if something in it has changed.
  void Update(const Frame& frame, const CameraView& camera, ModelPainter& models);
  // Tells a material where to look for shadows.
  void Apply(Material& material) const;

  const Ogre::TexturePtr& Texture() const { return canvas.Texture(); }

 private:
  GraphicsDevice& device;
  Canvas canvas;
  Material material{"shadow"};
  CameraView sun;
  glm::mat4 matrix{1};
  std::vector<ModelInstance> casters;
  bool isDue = false;
};

}  // namespace vantor::engine
