#pragma once
#include "game/Features/Conditions/Systems/ConditionSubSystem.h"

namespace vantor::conditions {

// "player.player_level"
class PlayerLevelConditionSubSystem : public ConditionSubSystem<PlayerLevelConditionComponent> {
 public:
  using ConditionSubSystem::ConditionSubSystem;
  void Init() override;

 protected:
  std::optional<int> GetValue(const PlayerLevelConditionComponent& component) override;

 private:
  void OnPlayerAdded() { CheckConditions(); }
  void OnLevelChanged(int entityId);
};

// "counter.cr_gained"
class CreditsConditionSubSystem : public ConditionSubSystem<GainedCreditsConditionComponent> {
 public:
  using ConditionSubSystem::ConditionSubSystem;
  void Init() override;

 protected:
  std::optional<int> GetValue(const GainedCreditsConditionComponent& component) override;

 private:
  void OnGainedCreditsChanged(int entityId);
};

}  // namespace vantor::conditions
