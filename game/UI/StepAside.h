#pragma once
#include "engine/Binding/Binding.h"
#include "engine/Widgets/Widget.h"
#include "game/UI/ScreenPlan.h"

namespace vantor::ui {

// Moves its widget aside while it would lie on what comes before its rank, or on what it tells of: the scene object at the path, if any.
class StepAside : public PathBinding {
 public:
  ScreenRank Rank = ScreenRank::Warning;
  bool LeavesMiddleFree = false;  // where its own row is full, it goes to the left edge instead of straight down
  float Reach = 0;                // what belongs to a place in the scene goes no further from there. 0 for any distance.

  void OnWake() override { home = GetObject().GetLocalPosition(); }
  void OnEnable() override { hasArea = false; }
  void OnUpdate() override {
    if (!std::exchange(hasArea, true)) return;
    const auto target = GetValue().AsOr(Ref<SceneObject>()).Lock();
    const auto shown = target ? ScreenPlan::Locate(target->GetPosition()) : std::nullopt;
    const auto findRoom = [&](const Rect& area) {
      return ScreenPlan::Get().FindRoom(area, Rank, shown ? std::vector{*shown} : std::vector<Rect>());
    };
    const auto place = GetObject().GetLocalPosition();
    const auto area = GetObject().Get<Widget>()->GetArea(), usual = area.Moved(home - place);
    auto room = findRoom(usual);
    if (LeavesMiddleFree && room.Min.y > usual.Min.y) room = findRoom(usual.Moved({-usual.Min.x, 0}));
    if (Reach > 0)
      room = glm::distance(room.Min, usual.Min) > Reach ? usual : room;
    else if (room != usual && findRoom(area) == area)
      room = area;  // it moves no more than it must
    GetObject().SetLocalPosition(place + glm::vec3(room.Min - area.Min, 0));
  }
  FIELDS(StepAside, BASE(PathBinding), Rank, LeavesMiddleFree, Reach)

 private:
  glm::vec3 home{0};
  bool hasArea = false;  // from the layout
};

}  // namespace vantor::ui
