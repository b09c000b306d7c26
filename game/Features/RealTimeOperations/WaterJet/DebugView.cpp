#include "game/Features/RealTimeOperations/WaterJet/DebugView.h"

namespace vantor::realtimeoperations {

namespace {

void DrawSpline(Frame& frame, std::span<const glm::vec3> points, const glm::mat4& place, bool closed) {
  for (size_t i = closed ? 0 : 1; i < points.size(); ++i) {
    const glm::vec3 previous = points[(i + points.size() - 1) % points.size()];
    frame.Lines.push_back({place * glm::vec4(previous, 1), place * glm::vec4(points[i], 1), 0.03f, {1, 0, 0, 1}});
  }
}

}  // namespace

void DebugView::OnDraw(Frame& frame) const {
  const auto vertices = geometryProvider->GetGeometry();
  const size_t ringSize = geometryProvider->GetCircleResolution();
  for (size_t first = 0; first + ringSize <= vertices.size(); first += ringSize)
    DrawSpline(frame, vertices.subspan(first, ringSize), GetObject().GetMatrix(), true);
  DrawSpline(frame, geometryProvider->GetSpline(), glm::mat4(1), false);
}

}  // namespace vantor::realtimeoperations
