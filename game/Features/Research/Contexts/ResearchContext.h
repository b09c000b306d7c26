#pragma once
#include "game/Features/Research/Contexts/ResearchUpgradeContext.h"

namespace vantor::research {

struct AnotherUpgradeRunningData;
struct UpgradeAddedData;
struct UpgradeFinishedData;

// What the research building offers: the vehicles of one department, and the next level of the selected one.
class ResearchContext : public GameContext {
 public:
  explicit ResearchContext(int entityId = 0) : EntityId(entityId) {}

  const int EntityId;  // the building's
  Property<int> ConstructionLevel;
  Property<bool> IsActive, IsResearchAvailable, WaitingForServerResponse;
  Property<int> Credits, Emeralds, TYP, REP;
  Collection<Ptr<ResearchUpgradeContext>> Upgrades, FilteredUpgrades;
  Property<Ptr<ResearchUpgradeContext>> RunningUpgrade, SelectedUpgrade;
  Property<Ptr<UnitAttributeContext>> SelectedAttribute;
  Property<bool> F_Filter, T_Filter, P_Filter, R_Filter;  // false for the department that is shown

  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager) override;
  void DeInit() override;
  void Update(float seconds) override;

  void Open();  // opens on the fire department
  void SetFilterActive(const std::string& department);
  void OnSelect(const Ptr<ResearchUpgradeContext>& upgrade);
  void OnSelectAttribute(const Ptr<UnitAttributeContext>& attribute);
  int MaxResearchConstructionLevel() const;  // the level that the highest HQ level unlocks
  FIELDS(ResearchContext, BASE(GameContext), ConstructionLevel, IsActive, IsResearchAvailable, WaitingForServerResponse, Credits, Emeralds,
         TYP, REP, Upgrades, FilteredUpgrades, RunningUpgrade, SelectedUpgrade, SelectedAttribute, F_Filter, T_Filter, P_Filter, R_Filter,
         SetFilterActive, OnSelect, OnSelectAttribute)

 protected:
  void SetEventListeners() override;

 private:
  void Rebuild();
  void ReadBuilding();
  void CheckIsResearchAvailable();
  void ListVehicles(const std::function<bool(const ResearchUpgradeContext&)>& isListed);
  Ptr<ResearchUpgradeContext> FindUpgrade(int entityId) const;

  void OnUpgradeStarted(const Ptr<UpgradeAddedData>& data);
  void OnUpgradeFinished(const Ptr<UpgradeFinishedData>& data);
  void OnAnotherUpgradeRunning(const Ptr<AnotherUpgradeRunningData>& data);
  void OnRequestSent() { WaitingForServerResponse = true; }
  void OnResponseReceived() { WaitingForServerResponse = false; }
  void OnPlayerBalanceUpdated();

  float secondsSinceCheck = 0;
};

}  // namespace vantor::research
