#pragma once
#include "game/Features/Conditions/Systems/ConditionSubSystem.h"

namespace vantor::research {
struct UpgradeComponent;
}

namespace vantor::conditions {

// "counter.units_upgraded": research levels beyond the units' initial ones.
class UpgradeConditionSubSystem : public ConditionSubSystem<FinishedResearchUpgradesConditionComponent> {
 public:
  using ConditionSubSystem::ConditionSubSystem;
  void Init() override;
  void DeInit() override;

  int GetFinishedUpgradeCount() const;

 protected:
  std::optional<int> GetValue(const FinishedResearchUpgradesConditionComponent&) override { return GetFinishedUpgradeCount(); }

 private:
  void OnUpgradeFinished() { CheckConditions(); }
  void OnUpgradeAdded(int entityId, const Ptr<research::UpgradeComponent>& upgrade) { CheckConditions(); }
};

}  // namespace vantor::conditions
