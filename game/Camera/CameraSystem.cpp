#include "game/Camera/CameraSystem.h"

#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::camera {

void CameraSystem::Init() { EventManager->QueueEvent(shell::SceneEvent::GameSceneLoaded, "GameScene"); }

}  // namespace vantor::camera
