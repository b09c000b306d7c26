/*
 * Fills the bindable data of one upgrade from the components of its upgrade entity. Price, time
 * and unlocked features are read once in SetEventListeners, while the lock state is read again at
 * each lock event for that entity.
 */
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"

#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Locking/Events/LockEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"

namespace vantor::upgrading {

using locking::LockEvent;

void ConstructionUpgradeContext::SetEventListeners() {
  Listen(LockEvent::Locked, &ConstructionUpgradeContext::OnLockChanged);
  Listen(LockEvent::Unlocked, &ConstructionUpgradeContext::OnLockChanged);
  // Events only report later changes, so the present state is read here.
  ReadLocks();
  if (const auto upgrade = EntityManager->GetComponent<ConstructionUpgradeComponent>(EntityId)) {
    Cost = upgrade->Cost;
    TYPCost = upgrade->TYPCost;
    REPCost = upgrade->REPCost;
    Duration = upgrade->Duration;
  }
  const auto unlocked = EntityManager->GetComponent<ConstructionUpgradeUnlockedFeaturesComponent>(EntityId);
  if (!unlocked || unlocked->UnlockedFeatures.empty()) return;
  // The first feature is taken whatever its level, so a depot's own gain at level 2 or above still
  // gets here, though the loop below leaves it out of the list.
  UnlockedFeature = unlocked->UnlockedFeatures.front();
  for (const auto& feature : unlocked->UnlockedFeatures)
    if (feature->FeatureLevel <= 1) UnlockedFeatures.Add(feature);
}

void ConstructionUpgradeContext::OnLockChanged(int entityId) {
  if (entityId == EntityId) ReadLocks();
}

void ConstructionUpgradeContext::ReadLocks() {
  const auto lockable = EntityManager->GetComponent<locking::LockableComponent>(EntityId);
  const auto playerLevel = EntityManager->GetComponent<locking::LockedByPlayerLevelComponent>(EntityId);
  const auto constructionLevel = EntityManager->GetComponent<locking::LockedByConstructionLevelComponent>(EntityId);
  IsLocked = lockable && lockable->IsLocked;
  // A missing condition counts as not locked, with 0 as the required level.
  LockedByPlayerLevel = playerLevel && !playerLevel->IsFulfilled;
  RequiredPlayerLevel = playerLevel ? playerLevel->RequiredLevel : 0;
  LockedByConstructionLevel = constructionLevel && !constructionLevel->IsFulfilled;
  RequiredConstructionLevel = constructionLevel ? constructionLevel->RequiredLevel : 0;
}

}  // namespace vantor::upgrading
