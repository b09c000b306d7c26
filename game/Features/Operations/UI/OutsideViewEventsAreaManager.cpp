/*
 * Decides on each update whether an area of the map needs a hint. Items sign themselves in and
 * out, and the update asks the camera whether one of them is visible. If there are items and none
 * is, the icon is clamped into the view, moved past the icons of earlier siblings and its arrow
 * turned to the area.
 */
#include "game/Features/Operations/UI/OutsideViewEventsAreaManager.h"

#include "engine/Widgets/Button.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/UI/OutsideViewEventItem.h"

namespace vantor::operations {

static constexpr float hintMargin = .15f;  // of the view's width and height
static constexpr float hintSize = 16;      // on the map

void OutsideViewEventsAreaManager::Register(const Ref<OutsideViewEventItem>& item) {
  // An item is held once however often it registers, so one Unregister is enough.
  if (std::ranges::find(activeEvents, item) == activeEvents.end()) activeEvents.push_back(item);
}

void OutsideViewEventsAreaManager::Unregister(const Ref<OutsideViewEventItem>& item) { std::erase(activeEvents, item); }

void OutsideViewEventsAreaManager::OnWake() {
  if (!IsComplete()) return Logger(this).LogError("Missing references found in {0}", GetObject().Name);
  if (const auto button = hintIcon->FindBelow("Button")) button->Get<Button>()->Clicked.Add(this, &OutsideViewEventsAreaManager::ShowArea);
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
  // With a margin of .15, a view from 0 to 200 keeps the icon between 30 and 170. While the place
  // is taken, it moves by 16 at a time, up if the area lies below the view and down otherwise.
  auto place = glm::clamp(area, view.Min + view.Size() * hintMargin, view.Max - view.Size() * hintMargin);
  while (IsCovered(place)) place.y += area.y < view.Min.y ? hintSize : -hintSize;
  hintIcon->SetPosition({place, hintIcon->GetPosition().z});
  // The x difference comes first, so the angle counts from straight up: 0 for an area right above
  // the icon.
  arrow->SetLocalRotation(glm::angleAxis(std::atan2(area.x - place.x, area.y - place.y), glm::vec3(0, 0, 1)));
}

// Areas in the same direction share a corner, where the icons of earlier ones keep their places.
bool OutsideViewEventsAreaManager::IsCovered(glm::vec2 place) const {
  for (const auto& sibling : GetObject().GetParent()->GetChildren()) {
    // Siblings after this one are ignored, so two areas never make way for each other.
    if (sibling.Get() == &GetObject()) break;
    const auto other = sibling->Get<OutsideViewEventsAreaManager>();
    // Icons one step apart are 16 from each other; the limit of 15.84 keeps rounding errors from
    // calling that covered.
    if (other && other->hintIcon->IsActive() && glm::distance(glm::vec2(other->hintIcon->GetPosition()), place) < hintSize * .99f)
      return true;
  }
  return false;
}

void OutsideViewEventsAreaManager::ShowArea() {
  const auto camera = cameraPositioner->GetObject().Get<camera::EasedMovementBehaviour>();
  camera->EaseToPosition({glm::vec2(GetObject().GetPosition()), camera->GetCurrentPosition().z});
}

}  // namespace vantor::operations
