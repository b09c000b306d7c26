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

bool ScreenPlan::IsSeen(glm::vec3 place, ScreenRank rank) {
  constexpr float margin = 12;
  const auto area = Locate(place);
  return area && Get().IsFree(area->Grown(-margin), rank);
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

bool ScreenPlan::IsTakenBy(ScreenRank rank, const Rect& area) const {
  return std::ranges::any_of(taken, [&](const Taken& each) { return each.Rank == rank && Meet(each.Area, area); });
}

Rect ScreenPlan::FindRoom(const Rect& area, ScreenRank rank, const std::vector<Rect>& others) const {
  auto obstacles = others;
  for (const auto& each : taken)
    if (each.Rank < rank) obstacles.push_back(each.Area);
  const auto screen = GetScreen();
  const auto wish = MoveInto(screen, area);
  // Counts no further than it matters.
  const auto getCovered = [&](const Rect& place, float limit) {
    float covered = 0;
    for (const auto& each : obstacles)
      if (covered <= limit && Meet(each, place)) covered += GetOverlap(each, place);
    return covered;
  };
  auto best = wish;
  float covered = getCovered(wish, std::numeric_limits<float>::max()), distance = 0;
  if (covered == 0) return wish;

  // On each axis, the nearest free place has not moved, or touches an obstacle.
  std::vector<float> shifts[]{{0}, {0}};
  for (const auto& each : obstacles)
    for (const int axis : {0, 1})
      for (const float shift : {each.Min[axis] - wish.Max[axis], each.Max[axis] - wish.Min[axis]}) shifts[axis].push_back(shift);
  for (auto& each : shifts) std::ranges::sort(each, {}, [](float shift) { return std::abs(shift); });
  for (const float x : shifts[0])
    for (const float y : shifts[1]) {
      const float way = glm::length(glm::vec2(x, y));
      if (covered == 0 && way >= distance) break;
      const auto place = wish.Moved({x, y});
      if (!Encloses(screen, place)) continue;
      if (const float other = getCovered(place, covered); std::pair(other, way) < std::pair(covered, distance))
        std::tie(best, covered, distance) = std::tuple(place, other, way);
    }
  return best;
}

}  // namespace vantor::ui
