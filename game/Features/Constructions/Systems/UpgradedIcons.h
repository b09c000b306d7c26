#pragma once
#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::constructions {

// Remembers which upgrades the player has seen, so that the others keep their icon.
class UpgradedIcons : public core::SubSystem<ConstructionSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

 private:
  void OnSaveUpgradeIconStatus(const Ptr<UpgradeIconData>& data);
  void OnGetUpgradeIconState();
  void OnSeenLevels(const std::map<std::string, int>& levels);
};

}  // namespace vantor::constructions
