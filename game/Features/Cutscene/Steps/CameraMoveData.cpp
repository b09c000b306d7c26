#include "game/Features/Cutscene/Steps/CameraMoveData.h"

#include "engine/Scene/World.h"
#include "game/Camera/CameraMarkers.h"
#include "game/Camera/CameraUtils.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::cutscene {

static Ptr<SceneObject> FindCameraMarker(const std::string& name) {
  Ptr<SceneObject> found;
  for (const auto& marker : World::FindAll<camera::CameraStartPositionBehaviour>())
    if (marker->Name == name) found = &marker->GetObject();
  return found;
}

// Turns the direction from the origin and interpolates the distance.
static glm::vec3 InterpolateSpherically(glm::vec3 from, glm::vec3 to, float progress) {
  const float fromLength = glm::length(from), toLength = glm::length(to);
  if (fromLength == 0 || toLength == 0) return glm::mix(from, to, progress);
  const auto turn = glm::slerp(glm::quat(1, 0, 0, 0), glm::quat(from / fromLength, to / toLength), progress);
  return turn * (from / fromLength) * glm::mix(fromLength, toLength, progress);
}

void CameraMoveData::Load() {
  const auto found = World::Find<camera::EasedMovementBehaviour>();
  const auto start = FindCameraMarker(cameraStartPositionName), end = FindCameraMarker(cameraEndPositionName);
  if (!found || !start || !end) return Logger(this).LogError("Cutscene data Camera not found");
  mover = found;
  startPosition = camera::CameraUtils::GetCameraPositionByLookAtPosition(*found, start->GetPosition());
  endPosition = camera::CameraUtils::GetCameraPositionByLookAtPosition(*found, end->GetPosition());
}

void CameraMoveData::OnStepUpdate(float progress) {
  if (mover) mover->SetPosition(InterpolateSpherically(startPosition, endPosition, progress));
}

}  // namespace vantor::cutscene
