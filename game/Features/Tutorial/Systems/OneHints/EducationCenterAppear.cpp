#include "game/Features/Tutorial/Systems/OneHints/EducationCenterAppear.h"

#include "engine/Scene/World.h"
#include "game/Camera/CameraUtils.h"
#include "game/Features/Selection/Input/SelectOnTap.h"

namespace vantor::tutorial {

bool EducationCenterAppear::PlayHint() {
  if (std::exchange(hasMovedCamera, true)) return DefaultOneTimeHint::PlayHint();
  const auto center = World::Find<selection::EducationCenter>();
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  if (center && mover) {
    mover->EaseToPosition(camera::CameraUtils::GetCameraPositionByLookAtPosition(*mover, center->GetObject().GetPosition()));
    center->PlayFireworksParticle();
  }
  return true;
}

}  // namespace vantor::tutorial
