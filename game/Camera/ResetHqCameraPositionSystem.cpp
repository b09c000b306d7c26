#include "game/Camera/ResetHqCameraPositionSystem.h"

#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Camera/Events/CameraEvents.h"

namespace vantor::camera {

static constexpr glm::vec3 overview{0, 46, 40};  // where the game begins, with the headquarters in the middle

void ResetHqCameraPositionSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(ResetHqCameraPositionEvent::Reset, &ResetHqCameraPositionSystem::OnReset);
}

void ResetHqCameraPositionSystem::OnReset() {
  const auto mover = EasedMovementBehaviour::FindMain();
  if (!mover) return Console::Warn("The main camera has no EasedMovementBehaviour.");
  mover->SetPosition(overview);
  mover->SetEnabled(true);
}

}  // namespace vantor::camera
