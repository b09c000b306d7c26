/*
 * Queues the event that switches the area animation off as soon as the tween on the same object
 * reports its end.
 */
#include "game/Features/Operations/UI/DisableAreaAnimation.h"

#include "engine/Scene/SceneObject.h"
#include "engine/Widgets/Tween.h"
#include "game/Features/Operations/Events/OperationEvents.h"

namespace vantor::operations {

void DisableAreaAnimation::OnWake() {
  EventManagerOperator::OnWake();
  // An object without a tween is accepted: nothing is subscribed then.
  if (const auto tween = GetObject().Get<Tween>()) tween->Finished.Add(this, &DisableAreaAnimation::SendDisableAreaAnimationEvent);
}

void DisableAreaAnimation::SendDisableAreaAnimationEvent() {
  if (EventManager) EventManager->QueueEvent(OperationAreaAnimationEvent::Disable);
}

}  // namespace vantor::operations
