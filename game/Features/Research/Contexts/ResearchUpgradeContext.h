#pragma once
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Contexts/ResearchUpgradeLevelContext.h"

namespace vantor::research {

class ResearchContext;

// The research of one unit type.
class ResearchUpgradeContext : public ui::GameEntityContext {
 public:
  explicit ResearchUpgradeContext(ResearchContext* building = nullptr);
  ~ResearchUpgradeContext() override;

  Property<std::string> TypeId, Name, Image;
  Property<std::string> RequiredConstructionTypeId;
  Property<int> Level, DisplayLevel;
  Property<Ptr<ResearchUpgradeLevelContext>> NextLevel;  // null at the last level
  Property<bool> AtMaxLevel;                             // also true if no research building will ever allow the next level
  Property<bool> Visible, Selected, IsRunning;
  Property<float> RemainingUpgradeDuration;  // seconds

  void Read();
  void Update(float seconds) override;
  void DeInit() override;

  bool IsVehicle() const { return TypeId.Get().find("CAR") != std::string::npos; }
  bool CanBeResearched() const { return Level > 0 && IsVehicle() && NextLevel.Get() && !NextLevel->IsLocked; }

  void OnUpgrade();
  void OnFinishUpgrade() { OnFinishUpgradeAndStartNext(nullptr); }
  void OnFinishUpgradeAndStartNext(const Ptr<GameEvent>& action);
  void OnOpenHelp();
  int GetFinishPrice() const;  // emeralds
  FIELDS(ResearchUpgradeContext, BASE(ui::GameEntityContext), TypeId, Name, Image, RequiredConstructionTypeId, Level, DisplayLevel,
         NextLevel, AtMaxLevel, Visible, Selected, IsRunning, RemainingUpgradeDuration, OnUpgrade, OnFinishUpgrade, OnOpenHelp)

 protected:
  void SetEventListeners() override;

 private:
  void ReadNextLevel();
  void ReadTimer();
  void DropNextLevel();
  Ptr<UpgradeComponent> FindCrew() const;
  void OnLevelChanged();

  Ref<ResearchContext> building;
  Ptr<UpgradeComponent> upgrade;
};

}  // namespace vantor::research
