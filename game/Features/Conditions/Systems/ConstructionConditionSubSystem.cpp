#include "game/Features/Conditions/Systems/ConstructionConditionSubSystem.h"

#include "game/Backend/Achievements/ConditionTypes.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::conditions {

namespace ConditionTypes = backend::achievements::ConditionTypes;
using constructions::ConstructionEvent;
using constructions::GetLevel;
using constructions::GetTypeId;
using core::TypeIdComparator;

void ConstructionConditionSubSystem::Init() {
  ConditionSubSystem::Init();
  Listen(ConstructionEvent::ConstructionAdded, &ConstructionConditionSubSystem::OnConstructionAdded);
  Listen(ConstructionEvent::ConstructionRemoved, &ConstructionConditionSubSystem::OnConstructionRemoved);
  Listen(building::BuildEvent::ConstructionRealyFinished, &ConstructionConditionSubSystem::OnFinishConstruction);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &ConstructionConditionSubSystem::OnConstructionUpgraded);
}

// What stands in a visited HQ is not the player's.
void ConstructionConditionSubSystem::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data) {
  if (data->IsTemporary || visiting::Visit::IsOn) return;
  constructions.insert(data->EntityId);
  UpdateConditions(data->EntityId);
}

void ConstructionConditionSubSystem::OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data) {
  if (constructions.erase(data->EntityId) > 0) UpdateConditions(data->EntityId);
}

void ConstructionConditionSubSystem::OnConstructionUpgraded(int entityId) {
  if (constructions.contains(entityId) && TypeIdComparator::IsHQ(GetTypeId(*EntityManager, entityId))) CheckConditions();
}

void ConstructionConditionSubSystem::OnFinishConstruction() { BaseSystem->CheckConditions(ConditionTypes::DepotsBuilt); }

void ConstructionConditionSubSystem::UpdateConditions(int entityId) {
  const auto typeId = GetTypeId(*EntityManager, entityId);
  if (TypeIdComparator::IsHQ(typeId)) CheckConditions();
  if (TypeIdComparator::IsDecoration(typeId)) BaseSystem->CheckConditions(ConditionTypes::MaxDecorationsPlaced);
  if (BaseSystem->Backend->ConstructionTypes->IsDepotType(typeId)) BaseSystem->CheckConditions(ConditionTypes::DepotsBuilt);
}

std::optional<int> ConstructionConditionSubSystem::GetValue(const ConstructionLevelConditionComponent& component) {
  int highest = -1;
  for (const int entity : constructions)
    if (GetTypeId(*EntityManager, entity) == component.TypeId) highest = std::max(highest, GetLevel(*EntityManager, entity));
  return highest;
}

int ConstructionConditionSubSystem::GetDecorationsCount() const {
  return static_cast<int>(std::ranges::count_if(
      constructions, [this](int entity) { return TypeIdComparator::IsPlainDecoration(GetTypeId(*EntityManager, entity)); }));
}

int ConstructionConditionSubSystem::GetBuiltDepotsCount() const {
  return static_cast<int>(std::ranges::count_if(constructions, [this](int entity) {
    return BaseSystem->Backend->ConstructionTypes->IsDepotType(GetTypeId(*EntityManager, entity)) && GetLevel(*EntityManager, entity) > 0;
  }));
}

}  // namespace vantor::conditions
