#pragma once
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/GameEntityContext.h"

namespace vantor::research {

class ResearchContext;
struct AnotherUpgradeRunningData;

// An attribute of a unit.
struct KeyValueContext : Context {
  Property<std::string> Key, Name;
  Property<int> Value, MaxValue, Bonus;
  FIELDS(KeyValueContext, BASE(Context), Key, Name, Value, MaxValue, Bonus)
};

struct UnitSettingsContext : Context {
  Collection<Ptr<KeyValueContext>> Settings;
  FIELDS(UnitSettingsContext, BASE(Context), Settings)
};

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

  // The level (from 1) of a vehicle, with the attributes of its crew and the gains over the level reached.
  void Read(const UpgradeComponent& upgrade, const UpgradeComponent* crew, int level);
  void ReadLock();
  FIELDS(ResearchUpgradeLevelContext, BASE(ui::GameEntityContext), DisplayLevel, Cost, TYPCost, REPCost, Duration, IsLocked, LockData,
         VisibleAtResearchLevel, UnitSettings)
};

// The research of one unit type.
class ResearchUpgradeContext : public ui::GameEntityContext {
 public:
  Property<std::string> TypeId, Name, Image;
  Property<std::string> RequiredConstructionTypeId;
  Property<int> Level, DisplayLevel;
  Property<Ptr<ResearchUpgradeLevelContext>> NextLevel;
  Property<bool> AtMaxLevel, Visible, Selected;
  Property<float> RemainingUpgradeDuration;  // seconds

  void Read(ResearchContext* building);
  void Update(float seconds) override;
  void OnUpgrade();
  void OnFinishUpgrade() { OnFinishUpgradeAndStartNext(nullptr); }
  void OnFinishUpgradeAndStartNext(const Ptr<GameEvent>& action);
  void OnOpenHelp();
  FIELDS(ResearchUpgradeContext, BASE(ui::GameEntityContext), TypeId, Name, Image, RequiredConstructionTypeId, Level, DisplayLevel,
         NextLevel, AtMaxLevel, Visible, Selected, RemainingUpgradeDuration, OnUpgrade, OnFinishUpgrade, OnOpenHelp)

 protected:
  void SetEventListeners() override;

 private:
  void OnLevelChanged();

  Ref<ResearchContext> parent;
  Ptr<UpgradeComponent> upgrade;
  Ref<shell::Window> finishWindow;
};

// The research building.
class ResearchContext : public GameContext {
 public:
  explicit ResearchContext(int entityId = 0) : EntityId(entityId) {}

  int EntityId;

  Property<int> ConstructionLevel;
  Property<bool> IsActive, IsResearchAvailable, WaitingForServerResponse;
  Property<int> Credits, Emeralds, TYP, REP;

  Collection<Ptr<ResearchUpgradeContext>> Upgrades, FilteredUpgrades;
  Property<Ptr<ResearchUpgradeContext>> RunningUpgrade, SelectedUpgrade;
  Property<Ptr<KeyValueContext>> SelectedAttribute;
  Property<bool> F_Filter, T_Filter, P_Filter, R_Filter;  // false for the department that is shown

  void Update(float seconds) override;
  void Open();
  void SetFilterActive(const std::string& department);
  void OnSelect(const Ptr<ResearchUpgradeContext>& upgrade);
  void OnSelectAttribute(const Ptr<KeyValueContext>& attribute) { SelectedAttribute = attribute; }
  int MaxResearchConstructionLevel() const;
  FIELDS(ResearchContext, BASE(GameContext), ConstructionLevel, IsActive, IsResearchAvailable, WaitingForServerResponse, Credits, Emeralds,
         TYP, REP, Upgrades, FilteredUpgrades, RunningUpgrade, SelectedUpgrade, SelectedAttribute, F_Filter, T_Filter, P_Filter, R_Filter,
         SetFilterActive, OnSelect, OnSelectAttribute)

 protected:
  void SetEventListeners() override;

 private:
  void OnResetResearchData();
  void OnAnotherUpgradeRunning(const Ptr<AnotherUpgradeRunningData>& data);
  void OnRequestSent() { WaitingForServerResponse = true; }
  void OnResponseReceived() { WaitingForServerResponse = false; }
  void OnBalanceUpdated(int playerEntityId);
  void ReadState();
  Ptr<ResearchUpgradeContext> FindUpgrade(int entityId) const;
};

}  // namespace vantor::research
