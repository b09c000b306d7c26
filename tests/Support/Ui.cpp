#include "tests/Support/Ui.h"

#include "engine/Input/Input.h"
#include "engine/Scene/World.h"

namespace vantor::test {

constexpr float frame = 1 / 30.f;

static bool EndsWith(std::string_view path, std::string_view name) {
  return path.ends_with(name) && (path.size() == name.size() || path[path.size() - name.size() - 1] == '/');
}

Ptr<Widget> Ui::Find(std::string_view name) {
  for (const auto& widget : World::FindAll<Widget>())
    if (EndsWith(widget->GetObject().GetPath(), name)) return widget;
  throw KeyNotFoundError("There is no widget " + std::string(name) + " on the screen.");
}

static void Touch(TouchPhase phase, glm::vec2 point) {
  Input::Feed({.Touches = {{.Phase = phase, .Position = point, .Time = Time::RealNow()}}});
  World::Step(frame);
}

void Ui::Tap(glm::vec2 point) {
  Touch(TouchPhase::Began, point);
  Touch(TouchPhase::Ended, point);
}

void Ui::Tap(std::string_view name) { Tap(Find(name)->GetScreenCentre()); }

std::string Ui::Text(std::string_view name) { return Find(name)->GetObject().GetBelow<Label>()->GetText(); }

}  // namespace vantor::test
