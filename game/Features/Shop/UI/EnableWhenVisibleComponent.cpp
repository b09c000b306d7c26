#include "game/Features/Shop/UI/EnableWhenVisibleComponent.h"

#include "engine/Scene/SceneObject.h"
#include "engine/Widgets/Widget.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::shop {

void EnableWhenVisibleComponent::OnUpdate() {
  if (!EnabledObject) return;
  const auto widget = GetObject().Get<Widget>();
  const glm::vec2 screen = Widgets::GetScreenSize();
  const auto isOnScreen = [&](glm::vec2 corner) {
    const glm::vec2 point = widget->ToScreen(corner);
    return point.x >= 0 && point.y >= 0 && point.x < screen.x && point.y < screen.y;
  };
  const glm::vec2 low = widget->GetArea().Min, high = widget->GetArea().Max;
  EnabledObject->SetActive(isOnScreen(low) || isOnScreen(high) || isOnScreen({low.x, high.y}) || isOnScreen({high.x, low.y}));
}

}  // namespace vantor::shop
