#include "game/Features/Cutscene/Steps/CameraZoomData.h"

#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::cutscene {

void CameraZoomData::Load() {
  pinch = World::Find<camera::ChangeValueOnPinch>();
  if (!pinch) Logger(this).LogError("Cutscene data Camera not found");
}

void CameraZoomData::OnStepUpdate(float progress) {
  if (pinch) pinch->CurrentValue = glm::mix(startZoomPercent, endZoomPercent, progress) / 100 * pinch->MaximumValue;
}

}  // namespace vantor::cutscene
