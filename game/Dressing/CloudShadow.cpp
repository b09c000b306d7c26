#include "game/Dressing/CloudShadow.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/Scene/Time.h"

namespace vantor::dressing {

void CloudShadow::OnWake() {
  constexpr int Corners = 32;
  constexpr std::pair<float, float> Rings[] = {{.45f, 1}, {.75f, .5f}, {1, 0}};  // the distance from the centre, and how dark it is there
  std::vector<SurfaceVertex> points{{{0, 0, 0}, {0, .05f, .2f, Darkness}}};
  std::vector<uint16_t> indices;
  for (const auto& [distance, shade] : Rings) {
    const int first = int(points.size());
    for (int i = 0; i < Corners; ++i) {
      const float angle = glm::two_pi<float>() * float(i) / Corners;
      const float radius = distance * (.5f + .09f * std::sin(3 * angle) + .05f * std::cos(5 * angle));
      points.push_back({{std::cos(angle) * radius * Size.x, 0, std::sin(angle) * radius * Size.y}, {0, .05f, .2f, Darkness * shade}});
      const int next = first + (i + 1) % Corners;
      const bool isInnermost = first == 1;
      const int inner = isInnermost ? 0 : first + i - Corners, nextInner = isInnermost ? 0 : next - Corners;
      for (const int corner : {inner, first + i, next, inner, next, nextInner}) indices.push_back(uint16_t(corner));
    }
  }
  vertices = std::make_shared<const std::vector<SurfaceVertex>>(std::move(points));
  triangles = std::make_shared<const std::vector<uint16_t>>(std::move(indices));
}

void CloudShadow::OnDraw(Frame& frame) const {
  const auto progress = float(glm::fract(Time::Now() / Seconds + Start));
  frame.Surfaces.push_back({.Vertices = vertices,
                            .Indices = triangles,
                            .Transform = glm::translate(GetObject().GetMatrix(), Way * (progress - .5f)),
                            .Opacity = std::min(1.f, 8 * std::min(progress, 1 - progress)),
                            .Order = SurfaceOrder::InFront});
}

}  // namespace vantor::dressing
