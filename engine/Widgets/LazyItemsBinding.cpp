/*
 * Gives objects only to the items in the visible range of a scrolled Grid. The items and objects
 * lists run in parallel, with null for an item that isn't shown. CellCount keeps the grid as high
 * as the whole list, and CellOffset moves its widgets down to the cells of the visible range,
 * which is determined anew in each late update.
 */
#include "engine/Widgets/LazyItemsBinding.h"

#include "engine/Widgets/Grid.h"
#include "engine/Widgets/ScrollView.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

void LazyItemsBinding::OnItemInserted(const Value& item, int index) {
  items.insert(items.begin() + index, item);
  objects.insert(objects.begin() + index, nullptr);
  GetObject().Get<Grid>()->CellCount = GetItemCount();
}

void LazyItemsBinding::OnItemRemoved(int index) {
  items.erase(items.begin() + index);
  ItemsBinding::OnItemRemoved(index);
  hasShrunk = true;
  const auto grid = GetObject().Get<Grid>();
  grid->CellCount = GetItemCount();
  // With one item fewer above them, the shown widgets each move up by one cell.
  if (index < grid->CellOffset) --grid->CellOffset;
}

Ptr<SceneObject> LazyItemsBinding::Reveal(int index) {
  // The first layout gives current areas to scroll by, the second places the objects that
  // scrolling has just created.
  Widgets::Layout();
  GetObject().GetInParents<ScrollView>()->Reveal(GetObject().Get<Grid>()->GetCellArea(index));
  ShowItemsInView();
  Widgets::Layout();
  return GetItemObject(index);
}

void LazyItemsBinding::OnLateUpdate() {
  const bool isNew = GetObject().Get<Grid>()->GetArea() == Rect();
  if (isNew) Widgets::Layout();
  // If the list has shrunk, springing back from far beyond its end would show nothing for a while.
  if (const auto view = GetObject().GetInParents<ScrollView>(); std::exchange(hasShrunk, false)) view->SetOffset(view->GetOffset());
  ShowItemsInView();
}

// Uses the last layout's areas with this frame's offset, so that a jump shows no gap.
std::pair<int, int> LazyItemsBinding::GetRangeInView() const {
  const auto grid = GetObject().Get<Grid>();
  const auto view = GetObject().GetInParents<ScrollView>();
  // Both areas are shifted alike by scrolling, so their difference is the room above the grid
  // whatever the offset.
  const float roomAbove = grid->GetArea().Min.y - view->GetInner().front()->GetArea().Min.y;
  const float top = view->GetOffset().y - roomAbove, lineHeight = grid->Cell.y + grid->Spacing.y;
  const auto firstOfLine = [&](float line) { return std::clamp(static_cast<int>(line) * grid->GetColumns(), 0, GetItemCount()); };
  return {firstOfLine(std::floor(top / lineHeight)), firstOfLine(std::ceil((top + view->GetArea().Size().y) / lineHeight))};
}

void LazyItemsBinding::ShowItemsInView() {
  const auto [first, end] = GetRangeInView();
  GetObject().Get<Grid>()->CellOffset = first;
  for (int index = 0; index < GetItemCount(); ++index)
    if (objects[index] && (index < first || index >= end)) DestroyObject(*objects[index]);
  for (int index = first; index < end; ++index)
    if (!objects[index]) CreateObject(items[index], index);
}

}  // namespace vantor::engine
