#pragma once
#include "engine/Graphics/Projection.h"
#include "engine/Presentation/Canvas.h"
#include "engine/Presentation/ModelPainter.h"

namespace vantor::engine {

// The shadow map: the scene's depth as seen from the sun.
class ShadowPicture {
 public:
  explicit ShadowPicture(GraphicsDevice& device);

  // Redraws the map for the camera's view, but only if something in it has changed.
  void Update(const Frame& frame, const CameraView& camera, ModelPainter& models);
  // Lets the map's shadows fall on what the material draws, or none at all.
  void Apply(Material& material, bool hasShadows) const;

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
