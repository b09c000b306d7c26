#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"

namespace vantor::backend::constructions {
struct FinishBuildResponseData;
struct UpgradeResponseData;
}  // namespace vantor::backend::constructions

namespace vantor::upgrading {

// Raises constructions level by level: after the first build, when an upgrade's time has come, or when emeralds end it.
class UpgradeSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void OnRegularSystemUpdate(float seconds) override;
  FIELDS(UpgradeSystem, BASE(BackendSystem))

 private:
  struct Upgradeable {
    int EntityId;
    Ptr<constructions::ConstructionComponent> ConstructionComponent;
    Ptr<upgrading::ConstructionLevelComponent> ConstructionLevelComponent;
  };

  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void OnClearUpgradeables() { upgradeables.clear(); }
  void OnConstructionFinished(int entityId);

  void OnUpgradeConstruction(const Ptr<UpgradeConstructionData>& data);
  using FindObstacle = const char* (*)(int levelsAhead, bool isAtWork);  // on the server
  void CheckWork(const Upgradeable& shown, FindObstacle find, const Ptr<backend::Purchase>& purchase);
  void Follow(const Upgradeable& upgradeable, float seconds);
  void OnUpgradeAccepted(int entityId, const Ptr<backend::constructions::UpgradeResponseData>& answer);
  void OnAnswered(int entityId);
  void OnFinishUpgrade(const Ptr<FinishUpgradeData>& data);
  void OnFinishedEarly(int entityId, const Ptr<backend::constructions::FinishBuildResponseData>& answer);
  void ReachLevel(const Upgradeable& upgradeable, int level);

  const Upgradeable* FindByEntity(int entityId) const;

  std::vector<Upgradeable> upgradeables;
};

}  // namespace vantor::upgrading
