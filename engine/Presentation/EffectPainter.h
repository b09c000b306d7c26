/*
 * Declares a painter that collects triangles in `vertices` and `indices` and hands them to the GPU
 * through a single `geometry`, which each batch overwrites.
 */
#pragma once
#include "engine/Graphics/Projection.h"
#include "engine/Presentation/Geometry.h"
#include "engine/Presentation/GraphicsDevice.h"
#include "engine/Presentation/Material.h"

namespace vantor::engine {

// Draws particles, lines and surfaces. Their geometry is rebuilt for each camera.
class EffectPainter {
 public:
  explicit EffectPainter(GraphicsDevice& device);
  ~EffectPainter();

  void DrawOnGround(const Frame& frame, const CameraView& camera, const Projection& projection);
  void Draw(const Frame& frame, const CameraView& camera, const Projection& projection);

 private:
  // Order and types must match the elements the constructor gives to `geometry`: three, four and
  // two floats.
  struct Vertex {
    glm::vec3 Position;
    glm::vec4 Colour;
    glm::vec2 Texture;
  };

  void AddSurfaces(const Frame& frame, const CameraView& camera, SurfaceOrder order);
  void AddSurface(const Surface& surface, glm::vec3 eye);
  void AddLine(const Line& line, glm::vec3 eye);
  void AddParticles(const Frame& frame, const CameraView& camera);
  void AddSquare(const Vertex (&corners)[4]);
  void Flush(Material& material, const Projection& projection);

  // Not owned; the device must outlive the painter.
  GraphicsDevice& device;
  Material inScene{"effect"};
  Material inFront{"effect_in_front"};
  Ogre::TexturePtr shapes;
  Geometry geometry;
  // Holds only what was added since the last Flush.
  std::vector<Vertex> vertices;
  // These are 32 bits wide because one batch joins many small meshes and can outgrow 16-bit
  // indices.
  std::vector<uint32_t> indices;
};

}  // namespace vantor::engine
