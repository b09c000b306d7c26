/*
 * Destroys the TweenOnBoolBinding components found below the object, then clears the animator's
 * "active" flag; without an animator only the bindings go.
 */
#include "game/Features/Operations/Results/DestroyAnimatorRelatedComponents.h"

#include "engine/Animation/Animator.h"
#include "game/UI/Bindings/PositionTweens.h"

namespace vantor::operations {

void DestroyAnimatorRelatedComponents::TriggerDestruction() {
  for (const auto& binding : GetObject().GetAllBelow<ui::TweenOnBoolBinding>(true)) binding->Destroy();
  if (const auto animator = GetObject().GetBelow<Animator>()) animator->SetBool("active", false);
}

}  // namespace vantor::operations
