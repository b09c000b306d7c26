#include "game/Shell/EntityGameObjectMap.h"

#include "game/Core/Logging/LogFactory.h"

namespace vantor::shell {

void EntityGameObjectMap::OnWake() {
  if (Instance) Logger<EntityGameObjectMap>().LogError("Multiple instances of EntityGameObjectMap detected!");
  Instance = this;
}

Ptr<SceneObject> EntityGameObjectMap::Find(int entityId) const {
  auto found = entityToGameObject.find(entityId);
  return found == entityToGameObject.end() ? nullptr : found->second.Lock();
}

}  // namespace vantor::shell
