#include "game/Features/Constructions/Data/ConstructionEntity.h"

#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"

namespace vantor::constructions {

std::string GetTypeId(const core::EntityManager& entities, int entityId) {
  const auto type = entities.GetComponent<TypeComponent>(entityId);
  return type ? type->TypeId : "";
}

int GetLevel(const core::EntityManager& entities, int entityId) {
  const auto level = entities.GetComponent<upgrading::ConstructionLevelComponent>(entityId);
  return level ? level->Level : 0;
}

int GetConstructionId(const core::EntityManager& entities, int entityId) {
  const auto construction = entities.GetComponent<ConstructionComponent>(entityId);
  return construction ? construction->ConstructionId : 0;
}

}  // namespace vantor::constructions
