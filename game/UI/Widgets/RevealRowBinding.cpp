/*
 * Handles a pending request once, in the late update, and drops it if the index is outside the
 * list.
 */
#include "game/UI/Widgets/RevealRowBinding.h"

#include "engine/Widgets/LazyItemsBinding.h"

namespace vantor::ui {

static constexpr int rowsShownBelow = 3;

void RevealRowBinding::OnLateUpdate() {
  if (!std::exchange(isDue, false)) return;
  const int index = GetValue().AsOr(-1);
  const auto list = GetObject().GetBelow<engine::LazyItemsBinding>();
  if (index < 0 || index >= list->GetItemCount()) return;
  // Revealing a row further down first leaves some rows visible below the wanted one. The wanted
  // row comes last, so it wins if both do not fit.
  list->Reveal(std::min(index + rowsShownBelow, list->GetItemCount() - 1));
  list->Reveal(index);
}

}  // namespace vantor::ui
