#pragma once
#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::constructions {

// Knows which constructions wear a star because the player has not looked at their upgrade yet, and what looking at it sets off.
class UpgradedIcons : public core::SubSystem<ConstructionSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

 private:
  void OnConstructionAdded(const Ptr<ConstructionAddedData>& data);
  void OnConstructionUpgraded(int entityId);
  void OnResearchFinished();
  void OnGetUpgradeIconState();
  void OnSeenLevels(const std::map<std::string, int>& levels);
  void OnLookedAt(int entityId);

  void AwardStar(const std::string& typeId);
  void ShowStar(const std::string& typeId) const;
  void ShowStars();
  void StoreSeenLevel(int entityId);

  std::set<std::string> starred;  // type ids
};

}  // namespace vantor::constructions
