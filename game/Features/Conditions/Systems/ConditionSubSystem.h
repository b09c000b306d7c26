#pragma once
#include "game/Features/Conditions/Systems/ConditionSystem.h"

namespace vantor::conditions {

// Evaluates the conditions of one component class.
template <class Component>
class ConditionSubSystem : public core::SubSystem<ConditionSystem> {
 public:
  using SubSystem::SubSystem;

  void Init() override {
    EntityManager->RegisterComponentListeners<Component>(this, &ConditionSubSystem::OnConditionAdded,
                                                         &ConditionSubSystem::OnConditionRemoved);
  }
  void DeInit() override { EntityManager->RemoveComponentListeners<Component>(this); }

 protected:
  virtual std::optional<int> GetValue(const Component& component) = 0;  // nullopt until the player is loaded

  void CheckConditions(bool checkWithServer = false) {
    for (const auto& condition : std::vector(conditions)) Check(condition, checkWithServer);
  }

 private:
  void OnConditionAdded(int entityId, const Ptr<Component>& component) { Check(conditions.emplace_back(entityId, component), false); }
  void OnConditionRemoved(int entityId, const Ptr<Component>&) {
    std::erase_if(conditions, [=](const Condition& condition) { return condition.EntityId == entityId; });
  }
  void Check(const Condition& condition, bool checkWithServer) {
    const auto value = GetValue(static_cast<const Component&>(*condition.ConditionComponent));
    if (value) BaseSystem->UpdateConditionProgress(condition, *value, checkWithServer);
  }

  std::vector<Condition> conditions;
};

}  // namespace vantor::conditions
