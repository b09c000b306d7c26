#include "game/UI/ScreenPlan.h"

#include "engine/Graphics/Camera.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::ui {

namespace {

constexpr float edge = 16;  // what is closer to the screen's edge looks cut

std::vector<const KeepClear*>& GetShown() {
  static std::vector<const KeepClear*> shown;  // each leaves it by itself
  return shown;
}

Rect GetScreen() { return Rect{{0, 0}, Widgets::GetScreenSize()}.Grown(-edge); }

float GetOverlap(const Rect& a, const Rect& b) {
  const auto shared = a.Cut(b).Size();
  return shared.x * shared.y;
}

bool Meet(const Rect& a, const Rect& b) { return a.Min.x < b.Max.x && b.Min.x < a.Max.x && a.Min.y < b.Max.y && b.Min.y < a.Max.y; }

bool Encloses(const Rect& outer, const Rect& inner) { return outer.Cut(inner) == inner; }

Rect MoveInto(const Rect& room, const Rect& area) {
  const auto last = glm::max(room.Min, room.Max - area.Size());
  return area.Moved(glm::clamp(area.Min, room.Min, last) - area.Min);
}

}  // namespace

void KeepClear::OnEnable() { GetShown().push_back(this); }
void KeepClear::OnDisable() { std::erase(GetShown(), this); }

const ScreenPlan& ScreenPlan::Get() {
  static ScreenPlan plan;  // holds nothing of a game that has ended
  if (plan.frame != Time::FrameCount()) plan.Collect();
  return plan;
}

std::optional<Rect> ScreenPlan::Locate(glm::vec3 place) {
  constexpr glm::vec2 above(24, 54), below(24);
  const auto camera = Camera::GetMain();
  const auto point = camera ? camera->ToScreen(place) : std::nullopt;
  return point ? std::optional(Rect{glm::vec2(*point) - above, glm::vec2(*point) + below}) : std::nullopt;
}

void ScreenPlan::Collect() {
  frame = Time::FrameCount();
  taken.clear();
  for (const auto* each : GetShown()) {
    const auto widget = each->GetObject().Get<Widget>();
    const Rect area{widget->ToScreen(widget->GetArea().Min), widget->ToScreen(widget->GetArea().Max)};
    if (Meet(area, GetScreen())) taken.push_back({area, each->Rank});
  }
}

bool ScreenPlan::IsFree(const Rect& area, ScreenRank rank) const {
  return Encloses(GetScreen(), area) &&
         std::ranges::none_of(taken, [&](const Taken& each) { return each.Rank < rank && Meet(each.Area, area); });
}

Rect ScreenPlan::FindRoom(const Rect& area, ScreenRank rank, const std::vector<Rect>& others) const {
  auto obstacles = others;
  for (const auto& each : taken)
    if (each.Rank < rank) obstacles.push_back(each.Area);
  const auto screen = GetScreen();
  const auto wish = MoveInto(screen, area);
  const auto isFree = [&](const Rect& place) {
    return std::ranges::none_of(obstacles, [&](const Rect& each) { return Meet(each, place); });
  };
  if (isFree(wish)) return wish;

  const auto size = area.Size();
  const auto getDistance = [&](const Rect& place) { return glm::distance(place.Min, area.Min); };
  const auto getCovered = [&](const Rect& place) {
    float covered = 0;
    for (const auto& each : obstacles) covered += GetOverlap(each, place);
    return covered;
  };
  std::optional<Rect> free;
  std::vector places{wish};
  for (const auto& [from, to] : obstacles)  // just beside each, in the same row or column
    for (const glm::vec2 corner :
         {glm::vec2(from.x - size.x, wish.Min.y), {to.x, wish.Min.y}, {wish.Min.x, from.y - size.y}, {wish.Min.x, to.y}}) {
      const Rect place{corner, corner + size};
      if (!Encloses(screen, place) || (free && getDistance(place) >= getDistance(*free))) continue;
      if (isFree(place))
        free = place;
      else if (!free)
        places.push_back(place);
    }
  return free ? *free : std::ranges::min(places, {}, getCovered);
}

}  // namespace vantor::ui
