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

// One camera's view of the scene. Cameras are drawn in order, later ones over earlier ones.
struct CameraView {
  glm::vec3 Position{0};
  glm::quat Rotation{1, 0, 0, 0};  // the identity looks along +z
  float FieldOfView = 54;          // vertical, in degrees
  float OrthographicHeight = 0;    // the visible height; 0 selects a perspective projection
  float Near = 1;
  float Far = 600;
  glm::vec4 Viewport{0, 0, 1, 1};              // left, top, width and height as fractions of the window
  uint32_t Layers = ~0u;                       // mask of the layers it renders
  glm::vec4 ClearColour{.71f, .87f, .96f, 1};  // with alpha 0, earlier cameras show through
  int Depth = 0;                               // higher ones are drawn over lower ones
};

// A model somewhere in the scene.
struct ModelInstance {
  std::shared_ptr<const MeshData> Mesh;  // immutable once shown; a new shape needs a new mesh
  glm::mat4 Transform{1};
  std::vector<glm::mat4> Joints;  // joint matrices in model space; missing ones are at rest
  glm::vec3 Tint{1};              // multiplies the mesh's colours
  glm::vec4 Highlight{0};         // mixed in by its alpha
  float Soot = 0;                 // how much of it is stained black, from 0 to 1
  float Opacity = 1;
  uint32_t Layers = 1;
  bool CastsShadow = true;
  bool Ground = false;  // lies flat under everything else and casts no shadow
};

struct Particle {
  glm::vec3 Position{0};
  float Size = 1;
  float Rotation = 0;  // in radians
  glm::vec4 Colour{1};
  float Phase = 0;  // of a flame's flicker, in cycles
};

ENUM(ParticleShape, Puff, Spark, Drop, Flake, Cloud, Glow, Ring, Flame);

// The live particles of one effect.
struct ParticleBatch {
  std::shared_ptr<const std::vector<Particle>> Particles;
  ParticleShape Shape = ParticleShape::Puff;
  bool Additive = false;  // brightens what is behind it: flames, sparks, flashes
  uint32_t Layers = 1;
};

struct Line {
  glm::vec3 From{0};
  glm::vec3 To{0};
  float Width = .1f;  // in scene units
  glm::vec4 Colour{1};
  uint32_t Layers = 1;
};

struct SurfaceVertex {
  glm::vec3 Position{0};
  glm::vec4 Colour{1};
};

// When a surface is drawn: before what can be seen through, after it, or over everything.
enum class SurfaceOrder { OnGround, InScene, InFront };

// A small unlit mesh that may change every frame: a water jet, a bar over a building, a marked area.
struct Surface {
  std::shared_ptr<const std::vector<SurfaceVertex>> Vertices;
  std::shared_ptr<const std::vector<uint16_t>> Indices;  // double-sided triangles
  glm::mat4 Transform{1};
  float Opacity = 1;
  float Lift = 0;  // drawn as if it were so much nearer to the camera, so that it covers what it lies on
  SurfaceOrder Order = SurfaceOrder::InScene;
  uint32_t Layers = 1;
};

struct Lighting {
  glm::vec3 SunDirection{.42f, -.77f, .48f};  // the direction in which the light travels
  glm::vec3 SunColour{.60f, .53f, .38f};
  glm::vec3 SkyColour{.58f, .63f, .76f};     // ambient light on upward faces
  glm::vec3 GroundColour{.62f, .57f, .54f};  // ambient light on downward faces
  bool Shadows = true;
  glm::vec3 FogColour{.71f, .87f, .96f};
  float FogStart = 85;
  float FogEnd = 300;  // fog is off unless this exceeds FogStart
};

struct Frame {
  float Resolution = 1;  // as a fraction of the window's; lower is faster and coarser
  bool SmoothEdges = true;
  std::vector<CameraView> Cameras;
  std::vector<ModelInstance> Models;
  std::vector<ParticleBatch> Particles;
  std::vector<Line> Lines;
  std::vector<Surface> Surfaces;
  Lighting Light;
  glm::mat4 Grading{1};  // changes the colours of the background and the models, but not of effects
};

}  // namespace vantor::engine
