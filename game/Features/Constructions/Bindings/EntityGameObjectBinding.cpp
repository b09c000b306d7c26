#include "game/Features/Constructions/Bindings/EntityGameObjectBinding.h"

#include "game/Shell/EntityGameObjectMap.h"

namespace vantor::constructions {

void EntityGameObjectBinding::ApplyNewValue(double entityId) {
  if (const auto map = shell::EntityGameObjectMap::Instance.Lock()) map->Set(static_cast<int>(entityId), &GetObject());
}

}  // namespace vantor::constructions
