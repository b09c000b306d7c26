#pragma once
#include "game/Features/Research/Contexts/UnitSettingsContext.h"
#include "game/UI/GameEntityContext.h"

namespace vantor::research {

struct UpgradeComponent;

// A level of a unit type: what its research takes and gives.
class ResearchUpgradeLevelContext : public ui::GameEntityContext {
 public:
  int SortIndex = 0;
  Property<int> DisplayLevel;
  Property<int> Cost, TYPCost, REPCost;
  Property<float> Duration;  // seconds
  Property<bool> IsLocked;
  Property<int> LockData;  // the level of the research building that it needs; 0 for none
  Property<int> VisibleAtResearchLevel;
  Property<Ptr<UnitSettingsContext>> UnitSettings;

  // A level (from 1) of a vehicle, with the attributes of its crew and the gains over the level reached.
  void Read(const UpgradeComponent& upgrade, const Ptr<UpgradeComponent>& crew, int level);
  FIELDS(ResearchUpgradeLevelContext, BASE(ui::GameEntityContext), DisplayLevel, Cost, TYPCost, REPCost, Duration, IsLocked, LockData,
         VisibleAtResearchLevel, UnitSettings)

 protected:
  void SetEventListeners() override;

 private:
  void ReadLock();
};

}  // namespace vantor::research
