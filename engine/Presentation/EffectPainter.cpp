#include "engine/Presentation/EffectPainter.h"

#include <Ogre.h>

#include <algorithm>

namespace vantor::engine {
namespace {

// The particles' shapes lie side by side in one texture.
constexpr int ShapeCount = 4;
constexpr int ShapeSize = 64;

// How much of a particle covers a point; its border lies at distance 1 from its centre.
float Cover(ParticleShape shape, glm::vec2 point) {
  float distance = glm::length(point);
  switch (shape) {
    case ParticleShape::Puff:
      return glm::smoothstep(0.f, 1.f, (1 - distance) / .35f);
    case ParticleShape::Spark:
      return std::pow(glm::clamp(1 - distance, 0.f, 1.f), 2.f);
    case ParticleShape::Drop:
      return glm::smoothstep(0.f, 1.f, (1 - glm::length(point * glm::vec2(3.5f, 1))) / .4f);
    case ParticleShape::Flake:
      return distance > .95f ? 0 : glm::smoothstep(.16f, .05f, std::abs(std::sin(std::atan2(point.y, point.x) * 3)) * distance);
  }
  return 0;
}

glm::vec2 InTexture(ParticleShape shape, glm::vec2 point) { return {(int(shape) + point.x * .5f + .5f) / ShapeCount, point.y * .5f + .5f}; }

// Colours are multiplied by their alpha; what only adds light then has none.
glm::vec4 Premultiplied(glm::vec4 colour, bool additive = false) { return {glm::vec3(colour) * colour.a, additive ? 0 : colour.a}; }

}  // namespace

EffectPainter::EffectPainter(GraphicsDevice& device)
    : device(device),
      geometry({{Ogre::VET_FLOAT3, Ogre::VES_POSITION},
                {Ogre::VET_FLOAT4, Ogre::VES_COLOUR},
                {Ogre::VET_FLOAT2, Ogre::VES_TEXTURE_COORDINATES}}) {
  constexpr int Width = ShapeSize * ShapeCount;
  std::vector<uint32_t> pixels;
  for (int y = 0; y < ShapeSize; ++y) {
    for (int x = 0; x < Width; ++x) {
      glm::vec2 point = (glm::vec2(x % ShapeSize, y) + .5f) / (ShapeSize / 2.f) - 1.f;
      pixels.push_back(0x01010101u * uint32_t(Cover(ParticleShape(x / ShapeSize), point) * 255));
    }
  }
  shapes = Ogre::TextureManager::getSingleton().createManual("particles", Ogre::RGN_DEFAULT, Ogre::TEX_TYPE_2D, Width, ShapeSize, 0,
                                                             Ogre::PF_BYTE_RGBA);
  shapes->getBuffer()->blitFromMemory(Ogre::PixelBox(Width, ShapeSize, 1, Ogre::PF_BYTE_RGBA, pixels.data()));
  for (Material* material : {&inScene, &inFront}) material->SetTexture(shapes);
}

EffectPainter::~EffectPainter() { Ogre::TextureManager::getSingleton().remove(shapes); }

void EffectPainter::Draw(const Frame& frame, const CameraView& camera, const Projection& projection) {
  auto addSurfaces = [&](bool areInFront) {
    for (const Surface& surface : frame.Surfaces) {
      if (surface.InFront == areInFront && (surface.Layers & camera.Layers)) AddSurface(surface);
    }
  };
  addSurfaces(false);
  for (const Line& line : frame.Lines) {
    if (line.Layers & camera.Layers) AddLine(line, camera.Position);
  }
  AddParticles(frame, camera);
  Flush(inScene, projection);
  addSurfaces(true);
  Flush(inFront, projection);
}

void EffectPainter::AddSurface(const Surface& surface) {
  uint32_t first = vertices.size();
  glm::vec2 middle = InTexture(ParticleShape::Puff, {0, 0});
  for (const SurfaceVertex& vertex : *surface.Vertices) {
    glm::vec4 colour = Premultiplied(vertex.Colour) * surface.Opacity;
    vertices.push_back({glm::vec3(surface.Transform * glm::vec4(vertex.Position, 1)), colour, middle});
  }
  for (uint16_t index : *surface.Indices) indices.push_back(first + index);
}

void EffectPainter::AddLine(const Line& line, glm::vec3 eye) {
  glm::vec3 across = glm::cross(line.To - line.From, eye - line.From);
  if (glm::length(across) < 1e-6f) return;
  across = glm::normalize(across) * line.Width / 2.f;
  glm::vec4 colour = Premultiplied(line.Colour);
  glm::vec2 middle = InTexture(ParticleShape::Puff, {0, 0});
  AddSquare({{line.From - across, colour, middle},
             {line.From + across, colour, middle},
             {line.To + across, colour, middle},
             {line.To - across, colour, middle}});
}

void EffectPainter::AddParticles(const Frame& frame, const CameraView& camera) {
  struct Seen {
    float Depth;
    const Particle* Point;
    const ParticleBatch* Batch;
  };
  std::vector<Seen> seen;
  glm::vec3 ahead = camera.Rotation * glm::vec3(0, 0, 1);
  for (const ParticleBatch& batch : frame.Particles) {
    if (!(batch.Layers & camera.Layers)) continue;
    for (const Particle& particle : *batch.Particles)
      seen.push_back({glm::dot(particle.Position - camera.Position, ahead), &particle, &batch});
  }
  std::ranges::sort(seen, std::greater(), &Seen::Depth);

  glm::vec3 right = camera.Rotation * glm::vec3(1, 0, 0);
  glm::vec3 up = camera.Rotation * glm::vec3(0, 1, 0);
  for (const auto& [depth, particle, batch] : seen) {
    float cosine = std::cos(particle->Rotation) * particle->Size / 2, sine = std::sin(particle->Rotation) * particle->Size / 2;
    glm::vec4 colour = Premultiplied(particle->Colour, batch->Additive);
    auto corner = [&](float x, float y) {
      glm::vec3 offset = right * (x * cosine - y * sine) + up * (x * sine + y * cosine);
      return Vertex{particle->Position + offset, colour, InTexture(batch->Shape, {x, y})};
    };
    AddSquare({corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)});
  }
}

void EffectPainter::AddSquare(const Vertex (&corners)[4]) {
  uint32_t first = vertices.size();
  vertices.insert(vertices.end(), std::begin(corners), std::end(corners));
  for (uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
}

void EffectPainter::Flush(Material& material, const Projection& projection) {
  if (indices.empty()) return;
  geometry.SetVertices(std::span<const Vertex>(vertices));
  geometry.SetIndices(indices);
  material.Set("viewProjection", device.ForTarget(projection.Matrix()));
  device.Draw(geometry, material);
  vertices.clear();
  indices.clear();
}

}  // namespace vantor::engine
