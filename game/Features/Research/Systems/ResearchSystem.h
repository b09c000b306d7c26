#pragma once
#include "engine/Scene/Routine.h"
#include "game/Backend/BackendSystem.h"

namespace vantor::backend::research {
struct FindAllUpgradesData;
struct UpgradeResponseData;
}  // namespace vantor::backend::research

namespace vantor::constructions {
struct ConstructionAddedData;
}

namespace vantor::research {

class UpgradeCatalogue;
struct CheckNoUpgradeRunningData;
struct FinishUpgradeData;
struct ResearchComponent;
struct Upgrade;
struct UpgradeEventData;

// Raises the levels of unit types in the HQ's research building: one at a time, on the server's clock.
class ResearchSystem : public BackendSystemSingleton<ResearchSystem> {
 public:
  ResearchSystem();
  ~ResearchSystem() override;
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  void OnRegularSystemUpdate(float seconds) override;
  int GetCallInCost(const std::string& unitTypeId) const;  // credits; 0 if the type is unknown
  FIELDS(ResearchSystem, BASE(BackendSystem))

 private:
  using FindAllUpgradesData = backend::research::FindAllUpgradesData;
  struct Start {
    std::string TypeId;
    int Credits = 0;  // its price, unless emeralds pay what is missing
    bool UseEmeralds = false;
    backend::OnSuccess<Ptr<backend::research::UpgradeResponseData>> OnDone;
    backend::OnError OnError;
    int Repeats = 4;
  };

  void OnInit();
  void OnLoaded(const Ptr<FindAllUpgradesData>& progress);

  void OnResearchAdded(int entityId, const Ptr<ResearchComponent>& component);
  void OnResearchRemoved(int entityId, const Ptr<ResearchComponent>& component);
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionFinished(int entityId);
  void OnConstructionUpgradeStarted(int entityId);
  void OnConstructionUpgradeFinished(int entityId);
  void CheckActivity();
  void SetRunningUpgrade(int upgradeEntityId);
  void SetUpgradingDisabled(bool isDisabled);

  void OnCheckNoUpgradeRunning(const Ptr<CheckNoUpgradeRunningData>& data);
  void OnUpgrade(const Ptr<UpgradeEventData>& data);
  void AskToStart(const Start& start);
  static Routine StartLater(Ref<ResearchSystem> self, Start start);
  void OnStarted(const Upgrade& upgrade);
  void Follow(const Upgrade& upgrade, float seconds);

  void OnFinishUpgrade(const Ptr<FinishUpgradeData>& data);
  void Finish(const Upgrade& upgrade);
  void Reach(const Upgrade& upgrade, int nextLevel);

  void CheckProgress(const Upgrade& shown, const Ptr<backend::Purchase>& purchase);
  bool FollowOtherDevice(const FindAllUpgradesData& progress);

  void OnAnswered(const Ptr<backend::research::UpgradeResponseData>& payment);
  const Upgrade* FindOrLog(int entityId) const;

  void OnGetUpgradeData(const std::string& typeId);
  void OnGetAERewardScalingFactor(const std::string& typeId);
  void OnUpgradeSpawnedUnit(const core::GameEvent& event);

  struct Building {
    int EntityId = 0;
    Ptr<ResearchComponent> Research;
  };
  Building adopted;
  Building saved;  // the last one of the player's own HQ; kept during a visit
  Ptr<UpgradeCatalogue> upgrades;
};

}  // namespace vantor::research
