#include "game/Features/Operations/UI/OutsideViewEventsAreaManager.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/UI/OutsideViewEventItem.h"

namespace vantor::operations {

static constexpr float hintMargin = .15f;  // of the view's width and height

void OutsideViewEventsAreaManager::Register(const Ref<OutsideViewEventItem>& item) {
  if (std::ranges::find(activeEvents, item) == activeEvents.end()) activeEvents.push_back(item);
}

void OutsideViewEventsAreaManager::Unregister(const Ref<OutsideViewEventItem>& item) { std::erase(activeEvents, item); }

void OutsideViewEventsAreaManager::OnWake() {
  if (!IsComplete()) Logger(this).LogError("Missing references found in {0}", GetObject().Name);
}

void OutsideViewEventsAreaManager::OnEnable() {
  if (hintIcon) hintIcon->SetActive(false);
}

void OutsideViewEventsAreaManager::OnUpdate() {
  if (!IsComplete()) return;
  const auto isInView = [this](const auto& item) { return item && cameraPositioner->IsVisible(item->GetObject().GetPosition()); };
  const bool isNeeded = !activeEvents.empty() && std::ranges::none_of(activeEvents, isInView);
  if (isNeeded) PlaceHint();
  hintIcon->SetActive(isNeeded);
}

void OutsideViewEventsAreaManager::PlaceHint() {
  const auto view = cameraPositioner->GetVisibleArea();
  const glm::vec2 area = GetObject().GetPosition();
  const auto place = glm::clamp(area, view.Min + view.Size() * hintMargin, view.Max - view.Size() * hintMargin);
  hintIcon->SetPosition({place, hintIcon->GetPosition().z});
  arrow->SetLocalRotation(glm::angleAxis(std::atan2(area.x - place.x, area.y - place.y), glm::vec3(0, 0, 1)));
}

}  // namespace vantor::operations
