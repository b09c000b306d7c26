#include "engine/Widgets/Widget.h"

#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

bool Widget::Covers(glm::vec2 screenPoint) const {
  return GetArea().Contains(FromScreen(screenPoint)) && (!place.Clipper || place.Clipper->Covers(screenPoint));
}

Rect Widget::GetScreenArea() const {
  const Rect area{ToScreen(GetArea().Min), ToScreen(GetArea().Max)};
  return place.Clipper ? area.Cut(place.Clipper->GetScreenArea()) : area;
}

std::vector<Ptr<Widget>> Widget::GetInner() const {
  std::vector<Ptr<Widget>> inner;
  for (const auto& child : GetObject().GetChildren())
    if (auto widget = child->IsActive() ? child->Get<Widget>() : nullptr) inner.push_back(std::move(widget));
  return inner;
}

BeginGroup Widget::GetGroup() const {
  const auto side = GetObject().GetLocalRotation() * glm::vec3(1, 0, 0);
  return {.Clip = Clip ? GetArea() : BeginGroup::Everywhere,
          .Opacity = Alpha,
          .Scale = GetObject().GetLocalScale().x,
          .Angle = glm::degrees(std::atan2(side.y, side.x)),
          .Pivot = GetArea().Centre()};
}

void Widget::OnEnable() {
  Widgets::Show(*this);
  OnShown();
}

void Widget::OnDisable() {
  Widgets::Hide(*this);
  OnHidden();
}

}  // namespace vantor::engine
