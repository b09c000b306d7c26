#include "engine/Widgets/WidgetTouches.h"

#include "engine/Widgets/ScrollView.h"
#include "engine/Widgets/Widgets.h"
#include "engine/Widgets/WorldWidget.h"

namespace vantor::engine {

struct Grip {
  glm::vec2 Start, Last;
  Ref<Widget> Touched, Pressed, Dragged;
  bool IsOnScene = false;
};

static auto& Grips() {
  static std::map<int64_t, Grip> grips;
  return grips;
}

static TouchTarget& TargetOf(const Ref<Widget>& widget) { return dynamic_cast<TouchTarget&>(*widget); }

// The nearest matching widget, searching from the touched one through its ancestors. It may have been hidden since.
template <class Wants>
static Ptr<Widget> FindTarget(const Ref<Widget>& touched, Wants wants) {
  for (auto object = touched ? Ptr<SceneObject>(&touched->GetObject()) : nullptr; object; object = object->GetParent()) {
    auto widget = object->Get<Widget>();
    auto* target = dynamic_cast<TouchTarget*>(widget.Get());
    if (target && widget->IsActive() && widget->IsUsable() && wants(*target)) return widget;
  }
  return nullptr;
}

static void Release(Grip& grip, bool isTap) {
  if (auto pressed = std::exchange(grip.Pressed, nullptr)) TargetOf(pressed).OnRelease(isTap);
}

void WidgetTouches::Begin(int64_t finger, glm::vec2 point, const Ptr<Widget>& touched, bool isMeant) {
  auto& grip = Grips()[finger] = {point, point, touched, nullptr, nullptr, !touched};
  if (FindTarget(grip.Touched, [](auto& target) { return target.Halt(); }) || !isMeant) return;
  grip.Pressed = FindTarget(grip.Touched, [](const auto& target) { return target.CanPress(); });
  if (grip.Pressed) TargetOf(grip.Pressed).OnPress(point);
}

bool WidgetTouches::Move(int64_t finger, glm::vec2 point) {
  auto found = Grips().find(finger);
  if (found == Grips().end()) return true;
  auto& grip = found->second;
  if (!grip.Dragged && glm::distance(point, grip.Start) > Slack) {
    grip.Dragged = FindTarget(grip.Touched, [&](const auto& target) { return target.CanDrag(point - grip.Start); });
    if (grip.Dragged && grip.Dragged != grip.Pressed) Release(grip, false);
    if (grip.IsOnScene || (!grip.Dragged && FindTarget(grip.Touched, [](auto& target) { return target.LetDragThrough(); }))) {
      End(finger, point, true);
      return false;
    }
  }
  const auto movement = point - std::exchange(grip.Last, point);
  if (grip.Dragged) TargetOf(grip.Dragged).OnDrag(point, movement);
  return true;
}

void WidgetTouches::End(int64_t finger, glm::vec2 point, bool isCancelled) {
  auto found = Grips().find(finger);
  if (found == Grips().end()) return;
  auto grip = found->second;
  Grips().erase(found);
  Widgets::Layout();
  if (grip.Dragged) TargetOf(grip.Dragged).OnDragEnd();
  // A finger that rests taps what it has pressed, though it may roll off the edge, or the widget move away under it.
  const bool hasSlipped = glm::distance(point, grip.Start) > Slack;
  const auto isTapped = [&](const Ref<Widget>& widget) { return widget && widget->IsActive() && (!hasSlipped || widget->Covers(point)); };
  // The touched child may stick out of its button.
  Release(grip, !isCancelled && !grip.Dragged && (isTapped(grip.Pressed) || isTapped(grip.Touched)));
}

bool WidgetTouches::TurnWheel(glm::vec2 point, float notches) {
  const auto touched = Widgets::Find(point);
  const auto view = touched ? touched->GetObject().GetInParents<ScrollView>() : nullptr;
  if (view && !view->IsHeld) view->SetOffset(view->GetOffset() - glm::vec2(view->Horizontal, view->Vertical) * notches * 80.f);
  return touched && !touched->GetObject().GetInParents<WorldWidget>();  // markers in the scene are no obstacle to zooming it
}

}  // namespace vantor::engine
