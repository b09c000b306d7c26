#include "engine/Widgets/WorldWidget.h"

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

BeginGroup WorldWidget::GetGroup() const {
  return {.Opacity = Alpha, .Scale = Distance > 0 ? Distance / depth : 1, .Pivot = GetArea().Centre()};
}

}  // namespace vantor::engine
