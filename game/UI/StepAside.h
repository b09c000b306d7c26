#pragma once
#include "engine/Binding/Binding.h"
#include "engine/Widgets/Widget.h"
#include "game/UI/ScreenPlan.h"

namespace vantor::ui {

// Moves its widget when it would lie on a control or on what it tells of: the scene object at the path, which may be null.
class StepAside : public PathBinding {
 public:
  void OnWake() override { home = GetObject().GetLocalPosition(); }
  void OnEnable() override {
    GetObject().SetLocalPosition(home);
    hasArea = false;
  }
  void OnUpdate() override {
    if (!std::exchange(hasArea, true)) return;
    const auto target = GetValue().AsOr(Ref<SceneObject>()).Lock();
    const auto place = target ? ScreenPlan::Locate(target->GetPosition()) : std::nullopt;
    const auto area = GetObject().Get<Widget>()->GetArea();
    const auto room = ScreenPlan::Get().FindRoom(area, ScreenRank::Warning, place ? std::vector{*place} : std::vector<Rect>());
    GetObject().SetLocalPosition(GetObject().GetLocalPosition() + glm::vec3(room.Min - area.Min, 0));
  }
  FIELDS(StepAside, BASE(PathBinding))

 private:
  glm::vec3 home{0};
  bool hasArea = false;  // from the layout
};

}  // namespace vantor::ui
