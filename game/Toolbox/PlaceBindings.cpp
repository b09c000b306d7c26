/*
 * Bound values place objects here: an entity's id moves an object to that entity, and a flag
 * brings a shared menu to a widget.
 */
#include "game/Toolbox/PlaceBindings.h"

#include "engine/Widgets/Widget.h"
#include "game/Shell/EntityGameObjectMap.h"

namespace vantor::toolbox {

void AnchorToEntityPositionBinding::ApplyNewValue(double entityId) {
  // Without a map or a matching entity the object stays where it is.
  const auto map = shell::EntityGameObjectMap::Instance.Lock();
  if (const auto anchor = map ? map->Find(static_cast<int>(entityId)) : nullptr) GetObject().SetPosition(anchor->GetPosition());
}

void PopupMenuParentPanel::ShowPopupMenu(const Widget& beside) {
  const auto way = beside.GetScreenCentre() - MenuContent->Get<Widget>()->GetScreenCentre();
  MenuContent->SetLocalPosition(MenuContent->GetLocalPosition() + glm::vec3(way, 0));
}

void PopupMenuPositioner::OnWake() {
  if (!ParentPanel) Console::Warn("Parent panel for popup menu not set!");
}

void PopupMenuPositioner::ApplyNewValue(bool value) {
  // The new value is stored in any case, so a false prepares the next move, while a repeated true
  // does nothing.
  if (std::exchange(visible, value) != value && value && ParentPanel) ParentPanel->ShowPopupMenu(*GetObject().Get<Widget>());
}

}  // namespace vantor::toolbox
