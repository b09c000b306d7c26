/*
 * Shows a cable as a line scaled towards a point with an end piece at its tip.
 */
#include "game/Features/RealTimeOperations/Objects/Vehicles/Cable.h"

#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

void Cable::StretchTo(glm::vec3 point, float share) {
  if (share <= 0) return Stow();
  const glm::vec3 start = GetObject().GetPosition();
  Line->SetActive(true);
  Line->LookAt(point);
  // A point 8 metres away with a share of .25 gives a 2 metre line.
  Line->SetLocalScale({1, 1, glm::distance(start, point) * share});
  End->SetActive(true);
  End->SetPosition(glm::mix(start, point, share));
}

void Cable::Stow() {
  Line->SetActive(false);
  End->SetActive(false);
}

}  // namespace vantor::realtimeoperations
