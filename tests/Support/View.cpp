#include "tests/Support/View.h"

#include "engine/Graphics/Camera.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::test {

bool View::IsFreePoint(glm::vec2 point) {
  constexpr float margin = 24;
  return Rect{glm::vec2(0), Widgets::GetScreenSize()}.Grown(-margin).Contains(point) && !Widgets::Find(point);
}

std::optional<glm::vec2> View::SearchAround(glm::vec2 centre, float step, int circles, const std::function<bool(glm::vec2)>& test) {
  constexpr int directions = 8;
  if (test(centre)) return centre;
  for (int circle = 1; circle <= circles; ++circle) {
    for (int direction = 0; direction < directions; ++direction) {
      const float angle = glm::two_pi<float>() * static_cast<float>(direction) / directions;
      const auto point = centre + step * static_cast<float>(circle) * glm::vec2(std::cos(angle), std::sin(angle));
      if (test(point)) return point;
    }
  }
  return std::nullopt;
}

static void WaitForCamera() {
  constexpr int mostFrames = 45;
  constexpr float restingStep = .05f;
  for (int frame = 0; frame < mostFrames; ++frame) {
    const auto camera = Camera::GetMain();
    if (!camera) return;  // news has opened over the HQ
    const auto before = camera->GetObject().GetPosition();
    GameDriver::Step();
    if (glm::distance(before, camera->GetObject().GetPosition()) < restingStep) return;
  }
}

void View::DragTowards(glm::vec3 place) {
  constexpr float longestStroke = 14;  // metres
  const auto camera = Camera::GetMain();
  const auto middle = Widgets::GetScreenSize() / 2.f;
  const auto ray = camera->RayThrough(middle);
  const auto seen = ray.Origin + ray.Direction * ((place.y - ray.Origin.y) / ray.Direction.y);
  const float distance = std::max(glm::distance(seen, place), longestStroke);
  Drag(middle - glm::vec2(camera->ToScreen(glm::mix(seen, place, longestStroke / distance)).value()));
}

void View::Drag(glm::vec2 stroke) {
  const auto middle = Widgets::GetScreenSize() / 2.f;
  const auto from = SearchAround(middle - stroke / 2.f, 30, 8, IsFreePoint).value_or(middle);
  Ui::Drag(from, from + stroke);
  WaitForCamera();
}

}  // namespace vantor::test
