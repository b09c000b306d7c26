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
  const auto isFree = [&](const Rect& place) {
    return std::ranges::none_of(obstacles, [&](const Rect& each) { return Meet(each, place); });
  };
  if (isFree(wish)) return wish;

  const auto getDistance = [&](const Rect& place) { return glm::distance(place.Min, area.Min); };
  std::optional<Rect> free;
  std::vector places{wish};
  for (const int axis : {0, 1}) {  // only what lies in its row or column is in the way
    std::vector<Rect> inWay;
    for (const auto& each : obstacles)
      if (each.Min[1 - axis] < wish.Max[1 - axis] && wish.Min[1 - axis] < each.Max[1 - axis]) inWay.push_back(each);
    for (const auto& each : inWay)
      for (const float shift : {each.Min[axis] - wish.Max[axis], each.Max[axis] - wish.Min[axis]}) {
        glm::vec2 movement(0);
        movement[axis] = shift;
        const auto place = wish.Moved(movement);
        if (!Encloses(screen, place) || (free && getDistance(place) >= getDistance(*free))) continue;
        if (std::ranges::none_of(inWay, [&](const Rect& other) { return Meet(other, place); }))
          free = place;
        else
          places.push_back(place);
      }
  }
  if (free) return *free;
  return std::ranges::min(places, {}, [&](const Rect& place) {
    float covered = 0;
    for (const auto& each : obstacles) covered += GetOverlap(each, place);
    return covered;
  });
}

}  // namespace vantor::ui
