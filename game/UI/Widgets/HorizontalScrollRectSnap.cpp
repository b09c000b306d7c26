/*
 * Keeps a list of items in step with the scroll position, which runs from 0 at the first item to 1
 * at the last. Each update finds the nearest item, lets a requested or timed target override it,
 * glides there unless the player is dragging, and marks that item as snapped. Dragging, choosing
 * an item and changing the list all restart the timer.
 */
#include "game/UI/Widgets/HorizontalScrollRectSnap.h"

#include "engine/Scene/Time.h"

namespace vantor::ui {

void SnapItemContext::OnSnapToTarget() {
  if (Carousel) Carousel->OnSnapToTarget(this);
}

void HorizontalScrollRectSnap::CreateItem(const Ptr<Context>& item) {
  timer = 0;
  items.push_back(item);
  if (const auto snapItem = As<SnapItemContext>(item)) snapItem->Carousel = this;
}

void HorizontalScrollRectSnap::RemoveItem(const Ptr<Context>& item) {
  timer = 0;
  std::erase(items, item);
  if (const auto snapItem = As<SnapItemContext>(item)) snapItem->Carousel = nullptr;
}

void HorizontalScrollRectSnap::OnWake() {
  view = GetObject().GetInParents<ScrollView>();
  view->DragBegan.Add(this, &HorizontalScrollRectSnap::OnDragBegan);
  view->DragEnded.Add(this, &HorizontalScrollRectSnap::OnDragEnded);
}

void HorizontalScrollRectSnap::SetDragged(bool isDraggedNow) {
  isDragged = isDraggedNow;
  target = -1;
  timer = 0;
}

void HorizontalScrollRectSnap::OnSnapToTarget(const Ptr<Context>& item) {
  timer = 0;
  target = static_cast<int>(std::ranges::find(items, item) - items.begin());
}

void HorizontalScrollRectSnap::OnUpdate() {
  const int count = static_cast<int>(items.size());
  auto position = view->GetNormalizedPosition();
  // With 5 items, a position of .3 gives 1.2 and so item 1. The max keeps an empty list from
  // giving a factor of -1.
  int nearest = std::lround(position.x * float(std::max(count - 1, 0)));

  const float seconds = Time::UnscaledFrameTime();
  if (AutoChangeTime > 0 && (timer += seconds) >= AutoChangeTime && count > 0) {
    timer = 0;
    // The remainder leads from the last item back to the first.
    target = (nearest + 1) % count;
  }
  // Once the target is the nearest item, ordinary snapping finishes the way.
  if (target == nearest) target = -1;
  if (target >= 0) nearest = target;
  if (!isDragged && count > 1) {
    // At speed 10, a frame of .02 seconds covers a fifth of the remaining way. The limit of 1
    // stops a long frame from overshooting.
    position.x = glm::mix(position.x, float(nearest) / float(count - 1), std::min(SnapSpeed * seconds, 1.f));
    view->SetNormalizedPosition(position);
  }
  for (int i = 0; i < count; ++i)
    if (const auto item = As<SnapItemContext>(items[i])) item->IsSnapped = i == nearest;
}

}  // namespace vantor::ui
