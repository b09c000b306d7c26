#include "game/Features/Constructions/Utils/DescribeConstruction.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/IBackend.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"

namespace vantor::constructions {

Ptr<AddConstructionData> DescribeConstruction(const std::string& typeId, int constructionId, Vector2I position, GridRotation rotation,
                                              int level) {
  const auto type = GetBackend()->ConstructionTypes->GetConstructionType(typeId);
  const auto table = New<core::AttributeTable>();
  table->SetValue(AttributeKey<&ConstructionComponent::ConstructionId>(), constructionId);
  table->SetValue(AttributeKey<&PositionComponent::Position>(), position);
  table->SetValue(AttributeKey<&RotationComponent::Rotation>(), rotation);
  table->SetValue(AttributeKey<&upgrading::ConstructionLevelComponent::Level>(), level);
  table->SetValue(AttributeKey<&upgrading::ConstructionCreditComponent::CreditsBuffer>(), type->GetCreditsBuffer(0));
  table->SetValue(AttributeKey<&upgrading::ConstructionCreditComponent::CreditsPerHour>(), type->GetCreditsPerHour(0));
  const auto construction = New<AddConstructionData>();
  construction->TypeId = typeId;
  construction->Configuration = table;
  return construction;
}

Ptr<AddConstructionData> DescribeConstruction(const core::EntityManager& entities, int entityId) {
  return DescribeConstruction(GetTypeId(entities, entityId), GetConstructionId(entities, entityId),
                              entities.GetComponent<PositionComponent>(entityId)->Position,
                              entities.GetComponent<RotationComponent>(entityId)->Rotation, GetLevel(entities, entityId));
}

}  // namespace vantor::constructions
