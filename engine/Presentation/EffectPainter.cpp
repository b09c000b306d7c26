/*
 * Builds camera-facing triangles on the CPU for a frame's surfaces, lines and particles, and draws
 * them in batches. The Add methods append to one shared pair of vertex and index lists, and Flush
 * uploads the lists, draws them with one material and empties them. Whatever needs another
 * material must therefore be added after a Flush. All shapes sample the same atlas texture, so a
 * batch can mix them freely.
 */
#include "engine/Presentation/EffectPainter.h"

#include <Ogre.h>

#include <algorithm>

#include "engine/Presentation/ParticleAtlas.h"

namespace vantor::engine {
namespace {

// A flame stands on its particle's position, and is taller than it is wide.
constexpr float FlameFoot = .75f, FlameStretch = 1.35f;

// Premultiplies by alpha; additive colours get an alpha of 0.
glm::vec4 Premultiplied(glm::vec4 colour, bool additive = false) { return {glm::vec3(colour) * colour.a, additive ? 0 : colour.a}; }

// Flames and their glow sit on roofs and walls. They are moved towards the camera by a fraction of their size to avoid clipping.
float GetLift(ParticleShape shape) { return shape == ParticleShape::Flame || shape == ParticleShape::Glow ? .45f : 0; }

}  // namespace

EffectPainter::EffectPainter(GraphicsDevice& device)
    : device(device),
      geometry({{Ogre::VET_FLOAT3, Ogre::VES_POSITION},
                {Ogre::VET_FLOAT4, Ogre::VES_COLOUR},
                {Ogre::VET_FLOAT2, Ogre::VES_TEXTURE_COORDINATES}}) {
  constexpr int Width = ParticleAtlas::Width, Height = ParticleAtlas::Height;
  std::vector<uint32_t> pixels = ParticleAtlas::Paint();
  shapes = Ogre::TextureManager::getSingleton().createManual("particles", Ogre::RGN_DEFAULT, Ogre::TEX_TYPE_2D, Width, Height, 0,
                                                             Ogre::PF_BYTE_RGBA);
  shapes->getBuffer()->blitFromMemory(Ogre::PixelBox(Width, Height, 1, Ogre::PF_BYTE_RGBA, pixels.data()));
  for (Material* material : {&inScene, &inFront}) material->SetTexture(shapes);
}

// The texture manager holds its own reference, so releasing the pointer alone would keep the
// texture and its name in use.
EffectPainter::~EffectPainter() { Ogre::TextureManager::getSingleton().remove(shapes); }

void EffectPainter::DrawOnGround(const Frame& frame, const CameraView& camera, const Projection& projection) {
  AddSurfaces(frame, camera, SurfaceOrder::OnGround);
  Flush(inScene, projection);
}

void EffectPainter::Draw(const Frame& frame, const CameraView& camera, const Projection& projection) {
  // Triangles are drawn in the order they are added, so within this batch particles blend over
  // lines, and lines over surfaces.
  AddSurfaces(frame, camera, SurfaceOrder::InScene);
  for (const Line& line : frame.Lines) {
    if (line.Layers & camera.Layers) AddLine(line, camera.Position);
  }
  AddParticles(frame, camera);
  Flush(inScene, projection);
  // These surfaces use the other material, so they may only be added once the first batch has been
  // flushed.
  AddSurfaces(frame, camera, SurfaceOrder::InFront);
  Flush(inFront, projection);
}

void EffectPainter::AddSurfaces(const Frame& frame, const CameraView& camera, SurfaceOrder order) {
  for (const Surface& surface : frame.Surfaces)
    if (surface.Order == order && (surface.Layers & camera.Layers)) AddSurface(surface, camera.Position);
}

// The two points must differ, because the direction between them is normalised.
static glm::vec3 MoveTowards(glm::vec3 eye, glm::vec3 place, float distance) { return place + glm::normalize(eye - place) * distance; }

void EffectPainter::AddSurface(const Surface& surface, glm::vec3 eye) {
  // A surface's indices count from its own first vertex. They are shifted by the number of
  // vertices already waiting.
  uint32_t first = vertices.size();
  // The middle of a puff is opaque white, so sampling it leaves the vertex colour unchanged.
  glm::vec2 middle = ParticleAtlas::Locate(ParticleShape::Puff, {0, 0});
  for (const SurfaceVertex& vertex : *surface.Vertices) {
    // Opacity scales all four channels, which keeps the colour premultiplied: red at alpha .5
    // becomes (.5, 0, 0, .5), and at opacity .5 it becomes (.25, 0, 0, .25).
    glm::vec4 colour = Premultiplied(vertex.Colour) * surface.Opacity;
    const glm::vec3 place(surface.Transform * glm::vec4(vertex.Position, 1));
    // The lift is applied after the transform, so it is a distance in world units that the
    // surface's scale does not change.
    vertices.push_back({MoveTowards(eye, place, surface.Lift), colour, middle});
  }
  for (uint16_t index : *surface.Indices) indices.push_back(first + index);
}

void EffectPainter::AddLine(const Line& line, glm::vec3 eye) {
  // The cross product is at right angles to both the line and the view, which turns the strip's
  // broad side to the camera.
  glm::vec3 across = glm::cross(line.To - line.From, eye - line.From);
  // The product vanishes if the line has no length or points straight at the eye. Normalising it
  // would then give NaN.
  if (glm::length(across) < 1e-6f) return;
  across = glm::normalize(across) * line.Width / 2.f;
  glm::vec4 colour = Premultiplied(line.Colour);
  glm::vec2 middle = ParticleAtlas::Locate(ParticleShape::Puff, {0, 0});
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
  // Particles of all batches are sorted together, because batches can overlap in depth. The
  // pointers refer to the frame, which outlives this list.
  std::vector<Seen> seen;
  glm::vec3 ahead = camera.Rotation * glm::vec3(0, 0, 1);
  for (const ParticleBatch& batch : frame.Particles) {
    if (!(batch.Layers & camera.Layers)) continue;
    for (const Particle& particle : *batch.Particles)
      seen.push_back({glm::dot(particle.Position - camera.Position, ahead), &particle, &batch});
  }
  // Farthest first, so that nearer particles blend over those behind them.
  std::ranges::sort(seen, std::greater(), &Seen::Depth);

  const std::pair facingCamera(camera.Rotation * glm::vec3(1, 0, 0), camera.Rotation * glm::vec3(0, 1, 0));
  const std::pair lyingFlat(glm::vec3(1, 0, 0), glm::vec3(0, 0, 1));
  for (const auto& [depth, particle, batch] : seen) {
    // Rings lie in the world's horizontal XZ plane; all other shapes turn with the camera.
    const auto& [right, up] = batch->Shape == ParticleShape::Ring ? lyingFlat : facingCamera;
    // Half the size is folded into the sine and cosine, so a corner at 1 lands half a size from
    // the origin.
    float cosine = std::cos(particle->Rotation) * particle->Size / 2, sine = std::sin(particle->Rotation) * particle->Size / 2;
    glm::vec4 colour = Premultiplied(particle->Colour, batch->Additive);
    const glm::vec3 origin = MoveTowards(camera.Position, particle->Position, particle->Size * GetLift(batch->Shape));
    bool isFlame = batch->Shape == ParticleShape::Flame;
    auto corner = [&](float x, float y) {
      // Only the height is stretched, not the texture point. For a flame y runs from (-1 + .75) *
      // 1.35 = -.34 to (1 + .75) * 1.35 = 2.36, and y = -.75 falls exactly on the particle's
      // position.
      float height = isFlame ? (y + FlameFoot) * FlameStretch : y;
      glm::vec3 offset = right * (x * cosine - height * sine) + up * (x * sine + height * cosine);
      return Vertex{origin + offset, colour, ParticleAtlas::Locate(batch->Shape, {x, y}, particle->Phase)};
    };
    AddSquare({corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)});
  }
}

// The corners must follow the outline, since both triangles share the diagonal from 0 to 2. With 8
// vertices waiting, the indices are 8, 9, 10 and 8, 10, 11.
void EffectPainter::AddSquare(const Vertex (&corners)[4]) {
  uint32_t first = vertices.size();
  vertices.insert(vertices.end(), std::begin(corners), std::end(corners));
  for (uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
}

void EffectPainter::Flush(Material& material, const Projection& projection) {
  if (indices.empty()) return;
  geometry.SetVertices(std::span<const Vertex>(vertices));
  geometry.SetIndices(indices);
  // The matrix depends on the current render target, so a target must be set before drawing, and
  // the value is renewed for each batch.
  material.Set("viewProjection", device.ForTarget(projection.Matrix()));
  device.Draw(geometry, material);
  // Clearing keeps the vectors' memory for the next batch.
  vertices.clear();
  indices.clear();
}

}  // namespace vantor::engine
