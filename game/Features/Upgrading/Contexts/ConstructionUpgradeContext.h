/*
 * Holds what the interface shows about one upgrade, copied from entity components so that bindings
 * need not read them.
 */
#pragma once
#include "game/Features/Upgrading/Contexts/UnlockedFeatureContext.h"
#include "game/Shell/GameContext.h"

namespace vantor::upgrading {

// The next upgrade of a construction.
class ConstructionUpgradeContext : public GameContext {
 public:
  int EntityId = 0;  // the upgrade entity; set before Init

  Property<int> Cost, TYPCost, REPCost;
  Property<float> Duration;  // seconds
  // IsLocked comes from the lock itself; the other two tell which condition is still unfulfilled.
  Property<bool> IsLocked, LockedByPlayerLevel, LockedByConstructionLevel;
  Property<int> RequiredPlayerLevel, RequiredConstructionLevel;
  // Stays empty if the upgrade unlocks nothing, so check it before use.
  Property<Ptr<UnlockedFeatureContext>> UnlockedFeature;
  Collection<Ptr<UnlockedFeatureContext>> UnlockedFeatures;
  FIELDS(ConstructionUpgradeContext, BASE(GameContext), Cost, TYPCost, REPCost, Duration, IsLocked, LockedByPlayerLevel,
         LockedByConstructionLevel, RequiredPlayerLevel, RequiredConstructionLevel, UnlockedFeature, UnlockedFeatures)

 protected:
  // Reads the components of EntityId, which must therefore be set by then.
  void SetEventListeners() override;

 private:
  void OnLockChanged(int entityId);
  void ReadLocks();
};

}  // namespace vantor::upgrading
