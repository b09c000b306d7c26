#include "game/UI/FreeView.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"
#include "engine/Widgets/WorldWidget.h"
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

bool IsFreeView(glm::vec2 point) {
  constexpr float edge = 40;
  if (!Rect{{}, Widgets::GetScreenSize()}.Grown(-edge).Contains(point) || GetAdviceArea().Contains(point)) return false;
  const auto menu = RingMenuContext::RingMenu ? RingMenuContext::RingMenu->Root.Lock() : nullptr;  // about to close
  const auto control = Widgets::Find(point, menu ? &menu->GetObject() : nullptr);
  return !control || control->GetObject().GetInParents<WorldWidget>();
}

}  // namespace vantor::ui
