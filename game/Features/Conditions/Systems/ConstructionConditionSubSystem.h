#pragma once
#include <set>

#include "game/Features/Conditions/Systems/ConditionSubSystem.h"

namespace vantor::constructions {
struct ConstructionAddedData;
struct ConstructionRemovedData;
}  // namespace vantor::constructions

namespace vantor::conditions {

// Evaluates "player.hq_level" and the conditions that count constructions.
class ConstructionConditionSubSystem : public ConditionSubSystem<ConstructionLevelConditionComponent> {
 public:
  using ConditionSubSystem::ConditionSubSystem;
  void Init() override;

  int GetDecorationsCount() const;
  int GetBuiltDepotsCount() const;
  void ClearConstructions() { constructions.clear(); }

 protected:
  std::optional<int> GetValue(const ConstructionLevelConditionComponent& component) override;

 private:
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void OnConstructionUpgraded(int entityId);
  void OnFinishConstruction();
  void UpdateConditions(int entityId);

  std::set<int> constructions;  // their entities
};

}  // namespace vantor::conditions
