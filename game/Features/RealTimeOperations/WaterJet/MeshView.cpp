#include "game/Features/RealTimeOperations/WaterJet/MeshView.h"

#include "engine/Scene/Time.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float StreaksAlong = 5, StreaksAround = 2;
constexpr float StreaksPerSecond = 7;
constexpr float ThinningAtTheEnd = 0.55f;  // of the water's opacity, as it turns into spray
}  // namespace

void MeshView::UpdateElement(float seconds) {
  if (geometryProvider->GetGeometryChanged() && (geometryProvider->GetActive() || geometryProvider->start))
    RebuildMesh(geometryProvider->GetGeometry());
  Fade(seconds);
}

void MeshView::RebuildMesh(std::span<const glm::vec3> rings) {
  if (rings.empty()) return;
  positions.assign(rings.begin(), rings.end());
  uvs = GetUVs();
  triangles = std::make_shared<std::vector<uint16_t>>(GetTriangles());
}

std::vector<uint16_t> MeshView::GetTriangles() const {
  const int ringSize = geometryProvider->GetCircleResolution();
  std::vector<uint16_t> indices;
  for (int i = 0; i < int(positions.size()) - ringSize; ++i) {
    const int next = (i + 1) % ringSize == 0 ? i + 1 - ringSize : i + 1;
    for (int corner : {i, next, next + ringSize, i, next + ringSize, i + ringSize}) indices.push_back(uint16_t(corner));
  }
  return indices;
}

std::vector<glm::vec2> MeshView::GetUVs() const {
  const int ringSize = geometryProvider->GetCircleResolution();
  std::vector<glm::vec2> coordinates;
  for (int i = 0; i < int(positions.size()); ++i) {
    const int ring = i / ringSize;
    const float along = ring < geometryProvider->segments ? float(ring) / float(geometryProvider->segments) : 0.99f;
    coordinates.emplace_back(along, float(i % ringSize) / float(ringSize));
  }
  return coordinates;
}

void MeshView::Fade(float seconds) {
  totalTime = geometryProvider->stop ? totalTime + seconds : 0;
  if (totalTime <= geometryProvider->buildUpTime) globalAlpha = 1 - totalTime / geometryProvider->buildUpTime;
}

glm::vec4 MeshView::GetColour(glm::vec2 uv) const {
  const double phase = uv.x * StreaksAlong + uv.y * StreaksAround - Time::Now() * StreaksPerSecond;
  glm::vec4 colour = glm::mix(WaterColour, FoamColour, 0.5f + 0.5f * float(std::sin(phase * glm::two_pi<double>())));
  colour.a *= 1 - ThinningAtTheEnd * uv.x * uv.x;
  return colour;
}

void MeshView::OnDraw(Frame& frame) const {
  if (!geometryProvider->GetActive() || !triangles) return;
  auto vertices = std::make_shared<std::vector<SurfaceVertex>>();
  vertices->reserve(positions.size());
  for (size_t i = 0; i < positions.size(); ++i) vertices->push_back({positions[i], GetColour(uvs[i])});
  frame.Surfaces.push_back({.Vertices = vertices, .Indices = triangles, .Transform = GetObject().GetMatrix(), .Opacity = globalAlpha});
}

}  // namespace vantor::realtimeoperations
