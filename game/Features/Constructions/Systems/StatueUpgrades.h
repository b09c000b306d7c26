#pragma once
#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::constructions {

// Raises the statues on the map to the level that the player has earned, one level per request.
class StatueUpgrades : public core::SubSystem<ConstructionSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

 private:
  void OnStatueUpdate(const Ptr<StatueUpdateData>& data);
  void OnStatueUpdateComplete();
  void Upgrade(int entityId);
  void OnUpgraded(int entityId, int newLevel);

  std::map<int, int> targets;  // the target level of each statue that is being upgraded
};

}  // namespace vantor::constructions
