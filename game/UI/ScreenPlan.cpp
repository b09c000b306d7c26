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

bool Meet(const Rect& a, const Rect& b) {
  constexpr float slack = .5f;  // those that were put side by side don't
  return a.Min.x + slack < b.Max.x && b.Min.x + slack < a.Max.x && a.Min.y + slack < b.Max.y && b.Min.y + slack < a.Max.y;
}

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
    const auto area = each->GetObject().Get<Widget>()->GetScreenArea();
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
  struct Merit {
    float Covered, Distance;
    auto operator<=>(const Merit&) const = default;
  };
  const auto getMerit = [&](const Rect& place) {
    Merit merit{0, glm::distance(place.Min, area.Min)};
    for (const auto& each : obstacles)
      if (Meet(each, place)) merit.Covered += GetOverlap(each, place);
    return merit;
  };
  auto best = wish;
  auto merit = getMerit(wish);
  if (merit.Covered == 0) return wish;

  // On each axis, the nearest free place has not moved, or touches an obstacle.
  std::vector<float> starts[]{{wish.Min.x}, {wish.Min.y}};
  for (const auto& each : obstacles)
    for (const int axis : {0, 1})
      for (const float start : {each.Min[axis] - wish.Size()[axis], each.Max[axis]}) starts[axis].push_back(start);
  for (const float x : starts[0])
    for (const float y : starts[1]) {
      const auto place = wish.Moved(glm::vec2(x, y) - wish.Min);
      if (!Encloses(screen, place) || (merit.Covered == 0 && glm::distance(place.Min, area.Min) >= merit.Distance)) continue;
      const auto other = getMerit(place);
      if (other < merit) std::tie(merit, best) = std::pair(other, place);
    }
  return best;
}

}  // namespace vantor::ui
