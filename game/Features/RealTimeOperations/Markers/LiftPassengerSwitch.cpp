/*
 * Reacts to colliders that enter the trigger, but only to the listed gondolas. The passengers of
 * such a gondola are all set to SetPassengerActive, so that flag decides whether a station shows
 * or hides them.
 */
#include "game/Features/RealTimeOperations/Markers/LiftPassengerSwitch.h"

#include "engine/Physics/Collider.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"

namespace vantor::realtimeoperations {

void LiftPassengerSwitch::OnTriggerEnter(const Ptr<Collider>& other) {
  const Ref<SceneObject> gondola = &other->GetObject();
  if (std::ranges::count(Gondolas, gondola) == 0) return;
  const auto seats = gondola->Get<LiftPassengerRef>();
  if (!seats) return Logger(this).LogWarning("Gondola needs a LiftPassengerRef Component");
  for (const auto& passenger : seats->passengers)
    if (passenger) passenger->SetActive(SetPassengerActive);
}

}  // namespace vantor::realtimeoperations
