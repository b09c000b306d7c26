/*
 * Resolves the flag's name to a member of HintArrowContext once, on waking, and from then on
 * copies that flag to the sign at each update.
 */
#include "game/Features/HintArrow/UI/FixedHintArrow.h"

#include "engine/Binding/ItemsBinding.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::hintarrow {

void FixedHintArrow::OnWake() {
  flag = TypeOf<HintArrowContext>().Find(Flag);
  // An unknown name fails at once. An empty one is allowed and leaves the sign as it is.
  if (!flag && !Flag.empty()) throw KeyNotFoundError("There is no hint arrow " + Flag + ".");
}

void FixedHintArrow::OnUpdate() {
  const auto arrows = shell::FindModel<HintArrowContext>();
  if (!flag || !arrows) return;
  // The cast is unchecked, so Flag has to name a Property<bool>.
  const bool isSet = static_cast<PropertyBase*>(flag->Locate(*arrows))->GetValue().As<bool>();
  Sign->SetActive(isSet && IsInChosenItem());
}

bool FixedHintArrow::IsInChosenItem() const {
  if (ChildIndex < 0) return true;
  const auto list = GetObject().GetInParents<ItemsBinding>();
  // The count is tested before the item is fetched: index 2 in a list of two items hides the sign.
  return list && ChildIndex < list->GetItemCount() && GetObject().IsBelow(*list->GetItemObject(ChildIndex));
}

}  // namespace vantor::hintarrow
