#include "engine/Widgets/WorldWidget.h"

#include "engine/Graphics/Camera.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

bool WorldWidget::BeginLayout() {
  const auto& view = Widgets::GetView();
  const auto found = view ? view->ToScreen((Target ? *Target : GetObject()).GetPosition() + Offset) : std::nullopt;
  if (!found) return false;
  point = *found;
  depth = found->z;
  const auto screen = Widgets::GetScreenSize();
  return Rect{-Size, screen + Size}.Contains(point);
}

// How much larger the main camera shows things than it would with its default field of view.
static float GetMagnification() {
  static const float defaultOpening = std::tan(glm::radians(Camera().FieldOfView) / 2);
  const auto camera = Camera::GetMain();
  return camera ? defaultOpening / std::tan(glm::radians(camera->FieldOfView) / 2) : 1;
}

float WorldWidget::GetVisibility() const {
  constexpr float fade = 24;
  if (Clearance <= 0) return 1;
  const float toEdge = std::min(point.y, Widgets::GetScreenSize().y - point.y);
  return std::clamp((toEdge - Clearance) / fade, 0.f, 1.f);
}

float WorldWidget::ScaleAt(float cameraDistance) const {
  constexpr float smallest = .7f, largest = 1.5f;  // still readable, and not in the way
  return Distance > 0 ? std::clamp(Distance / cameraDistance * GetMagnification(), smallest, largest) : 1;
}

// It grows from its foot, so that it stands on what it follows at any size.
BeginGroup WorldWidget::GetGroup() const {
  return {.Opacity = Alpha * GetVisibility(), .Scale = ScaleAt(depth), .Pivot = GetArea().Min + Pivot.value_or(Anchor) * GetArea().Size()};
}

}  // namespace vantor::engine
