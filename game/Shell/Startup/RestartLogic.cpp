#include "game/Shell/Startup/RestartLogic.h"

#include "engine/Scene/World.h"
#include "game/Shell/SceneManager.h"

namespace vantor::shell {

void RestartLogic::OnLevelLoaded(const std::string&) {
  for (const auto& name : ObjectNames)
    if (auto object = World::FindObject(name, true); object && object != &GetObject()) object->Destroy();
}

void RestartLogic::OnUpdate() {
  pastTime += Time::UnscaledFrameTime();
  if (pastTime > 2) World::LoadNow(SceneManager::FirstScene, LoadMode::Single);
}

}  // namespace vantor::shell
