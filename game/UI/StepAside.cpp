/*
 * Each update compares the widget's present area with the one it would have at home, lets
 * ChooseRoom pick a place, and moves the widget by the difference. As the search starts from home
 * every time, the widget returns once its usual place is free.
 */
#include "game/UI/StepAside.h"

#include "engine/Widgets/Widget.h"

namespace vantor::ui {

void StepAside::OnUpdate() {
  // The first update after each enabling only sets the flag, since the layout has yet to give the
  // widget its area.
  if (!std::exchange(hasArea, true)) return;
  const auto place = GetObject().GetLocalPosition();
  const auto area = GetObject().Get<Widget>()->GetArea();
  const auto room = ChooseRoom(area, area.Moved(home - place));
  GetObject().SetLocalPosition(place + glm::vec3(room.Min - area.Min, 0));
}

Rect StepAside::ChooseRoom(const Rect& present, const Rect& usual) const {
  const auto target = GetValue().AsOr(Ref<SceneObject>()).Lock();
  const auto shown = target ? ScreenPlan::Locate(target->GetPosition()) : std::nullopt;
  const auto findRoom = [&](const Rect& area) {
    return ScreenPlan::Get().FindRoom(area, Rank, shown ? std::vector{*shown} : std::vector<Rect>());
  };
  auto room = findRoom(usual);
  // A larger y than usual means that the search went down, so it runs again from x 0 in the same
  // row.
  if (LeavesMiddleFree && room.Min.y > usual.Min.y) room = findRoom(usual.Moved({-usual.Min.x, 0}));
  // If the free room is further than Reach, the widget keeps its usual place, even where it
  // overlaps something.
  if (Reach > 0) return glm::distance(room.Min, usual.Min) > Reach ? usual : room;
  const bool mayStay = room != usual && findRoom(present) == present;  // it moves no more than it must
  return mayStay ? present : room;
}

}  // namespace vantor::ui
