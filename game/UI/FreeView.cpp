#include "game/UI/FreeView.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"
#include "engine/Widgets/WorldWidget.h"

namespace vantor::ui {

Rect GetAdviceArea() {
  const auto supervisor = World::FindObject("HUD_Supervisor");
  const auto advice = supervisor ? supervisor->FindBelow("Small") : nullptr;
  return advice && advice->IsActive() ? advice->Get<Widget>()->GetArea() : Rect();
}

bool IsFreeView(glm::vec2 point) {
  constexpr float edge = 40;
  if (!Rect{{}, Widgets::GetScreenSize()}.Grown(-edge).Contains(point) || GetAdviceArea().Contains(point)) return false;
  const auto control = Widgets::Find(point);
  return !control || control->GetObject().GetInParents<WorldWidget>();
}

}  // namespace vantor::ui
