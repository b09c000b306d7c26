#pragma once
#include <cstdint>
#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <memory>
#include <vector>

#include "engine/Core/Enum.h"
#include "engine/Graphics/MeshData.h"

namespace vantor::engine {

// Everything in 3D that one frame shows, as plain data: x right, y up, z forward, left-handed; colours from 0 to 1.

// One camera's picture of the scene. Cameras are drawn in their order, later ones over earlier ones.
struct CameraView {
  glm::vec3 Position{0};
  glm::quat Rotation{1, 0, 0, 0};  // at rest it looks along +z
  float FieldOfView = 54;          // in degrees, from the lower to the upper edge
  float OrthographicHeight = 0;    // above 0: no perspective; this much is seen from the lower to the upper edge
  float Near = 1;
  float Far = 600;
  glm::vec4 Viewport{0, 0, 1, 1};              // left, top, width and height as parts of the window
  uint32_t Layers = ~0u;                       // sees what shares a layer with it
  glm::vec4 ClearColour{.71f, .87f, .96f, 1};  // with alpha 0 an earlier camera's picture stays behind it
};

// A model somewhere in the scene.
struct ModelInstance {
  std::shared_ptr<const MeshData> Mesh;  // never changed once it was shown: another shape is another mesh
  glm::mat4 Transform{1};
  std::vector<glm::mat4> Joints;  // how the mesh's joints stand, in the model's own space; missing ones are at rest
  glm::vec3 Tint{1};              // multiplies the mesh's colours
  glm::vec4 Highlight{0};         // this colour is mixed in, as much as its alpha says
  float Soot = 0;                 // from 0 to 1: black stains spread over it
  float Opacity = 1;
  uint32_t Layers = 1;
  bool CastsShadow = true;
  bool ReceivesShadow = true;
  bool Ground = false;  // lies flat under everything else: casts no shadow and is drawn only where nothing hides it
};

struct Particle {
  glm::vec3 Position{0};
  float Size = 1;
  float Rotation = 0;  // in radians
  glm::vec4 Colour{1};
  float Phase = 0;  // of a flame's flickering, in rounds
};

ENUM(ParticleShape, Puff, Spark, Drop, Flake, Cloud, Glow, Ring, Flame);

// The living particles of one effect.
struct ParticleBatch {
  std::shared_ptr<const std::vector<Particle>> Particles;
  ParticleShape Shape = ParticleShape::Puff;
  bool Additive = false;  // brightens what is behind it: flames, sparks, flashes
  uint32_t Layers = 1;
};

struct Line {
  glm::vec3 From{0};
  glm::vec3 To{0};
  float Width = .1f;  // in the scene's units
  glm::vec4 Colour{1};
  uint32_t Layers = 1;
};

struct SurfaceVertex {
  glm::vec3 Position{0};
  glm::vec4 Colour{1};
};

// A small surface without light of its own that may change in every frame: a water jet, a bar over a building, a marked area.
struct Surface {
  std::shared_ptr<const std::vector<SurfaceVertex>> Vertices;
  std::shared_ptr<const std::vector<uint16_t>> Indices;  // of triangles, seen from both sides
  glm::mat4 Transform{1};
  float Opacity = 1;
  bool InFront = false;  // nothing in the scene hides it
  uint32_t Layers = 1;
};

struct Lighting {
  glm::vec3 SunDirection{.42f, -.77f, .48f};  // where its light goes
  glm::vec3 SunColour{.60f, .53f, .38f};
  glm::vec3 SkyColour{.58f, .63f, .76f};     // lights what looks up
  glm::vec3 GroundColour{.62f, .57f, .54f};  // lights what looks down
  bool Shadows = true;
  glm::vec3 FogColour{.71f, .87f, .96f};
  float FogStart = 85;
  float FogEnd = 300;  // not above the start: no fog
};

struct Frame {
  float Resolution = 1;  // in parts of the window's; less is faster and coarser
  bool SmoothEdges = true;
  std::vector<CameraView> Cameras;
  std::vector<ModelInstance> Models;
  std::vector<ParticleBatch> Particles;
  std::vector<Line> Lines;
  std::vector<Surface> Surfaces;
  Lighting Light;
};

}  // namespace vantor::engine
