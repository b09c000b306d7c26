/*
 * Puts the main camera's mover back at its own start position when the Reset event arrives. Init
 * subscribes the handler, and without an EasedMovementBehaviour the event causes only a warning.
 */
#include "game/Camera/ResetHqCameraPositionSystem.h"

#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Camera/Events/CameraEvents.h"

namespace vantor::camera {

void ResetHqCameraPositionSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(ResetHqCameraPositionEvent::Reset, &ResetHqCameraPositionSystem::OnReset);
}

void ResetHqCameraPositionSystem::OnReset() {
  const auto mover = EasedMovementBehaviour::FindMain();
  if (!mover) return Console::Warn("The main camera has no EasedMovementBehaviour.");
  mover->SetPosition(mover->GetStartPosition());
  mover->SetEnabled(true);
}

}  // namespace vantor::camera
