#include "game/UI/FreeView.h"

#include <algorithm>

#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"
#include "engine/Widgets/WorldWidget.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::ui {

Rect GetAdviceArea() {
  const auto supervisor = World::FindObject("HUD_Supervisor");
  const auto advice = supervisor ? supervisor->FindBelow("Small") : nullptr;
  if (!advice || !advice->IsActive()) return {};
  const auto place = advice->GetParent()->Get<Widget>()->GetArea().Min;  // it may still be sliding in
  const auto area = advice->Get<Widget>()->GetArea();
  return {place, glm::max(area.Max, place + area.Size())};
}

Rect GetWarningArea() {
  const auto bubble = World::FindObject("HintBubble"), warning = bubble ? bubble : World::FindObject("KnownHint");
  return warning ? warning->Get<Widget>()->GetArea() : Rect();
}

Ptr<Widget> FindHudControl(glm::vec2 point) {
  const auto menu = shell::WindowManager::Instance->GetWindow(RingMenuContext::WindowId);
  const auto control = Widgets::Find(point, menu && menu->Root ? &menu->Root->GetObject() : nullptr);
  return control && control->GetObject().GetInParents<WorldWidget>() ? nullptr : control;
}

bool IsFreeView(glm::vec2 point) {
  constexpr float edge = 40, gap = 24;  // what is closer to the screen's edge or to a control would be half hidden
  constexpr glm::vec2 surroundings[] = {{0, 0}, {-gap, 0}, {gap, 0}, {0, -gap}, {0, gap}};
  return Rect{{}, Widgets::GetScreenSize()}.Grown(-edge).Contains(point) && !GetAdviceArea().Grown(edge).Contains(point) &&
         std::ranges::none_of(surroundings, [&](glm::vec2 side) { return bool(FindHudControl(point + side)); });
}

}  // namespace vantor::ui
