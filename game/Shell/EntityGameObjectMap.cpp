#include "game/Shell/EntityGameObjectMap.h"

namespace vantor::shell {

void EntityGameObjectMap::OnWake() {
  if (Instance) Console::Error("Multiple instances of EntityGameObjectMap detected!");
  Instance = this;
}

Ptr<SceneObject> EntityGameObjectMap::Find(int entityId) const {
  auto found = entityToGameObject.find(entityId);
  return found == entityToGameObject.end() ? nullptr : found->second.Lock();
}

}  // namespace vantor::shell
