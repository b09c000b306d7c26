#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Conditions/Components/ConditionComponents.h"
#include "game/Features/ConstructionAreas/Components/PlayerConstructionAreasComponent.h"
#include "game/Features/Player/Components/PlayerComponents.h"

namespace vantor::backend::playerstatus {
struct CountersResponseData;
struct OperationCountersResponseData;
}  // namespace vantor::backend::playerstatus

namespace vantor::conditions {

class ConstructionConditionSubSystem;
class UpgradeConditionSubSystem;

// An entity with one of the condition components.
struct Condition {
  int EntityId = 0;
  Ptr<conditions::ConditionComponent> ConditionComponent;
};

// The player's components that conditions read.
struct Player : Object {
  int EntityId = 0;
  Ptr<player::CountersComponent> Counters;
  Ptr<player::ExperienceComponent> Experience;
  Ptr<player::OperationPointsComponent> OperationPoints;
  Ptr<constructionareas::PlayerConstructionAreasComponent> ConstructionAreas;
};

// Tracks the player's progress on each condition, and reports when one is fulfilled or lost again. It evaluates plain counters itself;
// subsystems handle the rest.
class ConditionSystem : public BackendSystemSingleton<ConditionSystem> {
 public:
  ConditionSystem();
  ~ConditionSystem() override;

  static constexpr int ValueOfSubSystem = -1;

  Ptr<conditions::Player> Player;  // null until the player is loaded

  // The player's current value for this condition type, or ValueOfSubSystem; nullopt if the type is unknown or not yet counted.
  std::optional<int> CheckCondition(const std::string& conditionType);

  bool IsPlayer(int entityId, std::string_view caller = "") const;  // logs an error if not

  void CheckConditions(const std::string& conditionType);
  void CheckConditions();
  // Stores and reports the progress. Optionally, the server must confirm before a condition is fulfilled.
  void UpdateConditionProgress(const Condition& condition, int value, bool checkWithServer = false);

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(ConditionSystem, BASE(BackendSystem))

 private:
  void OnPlayerAdded(int entityId);
  void OnOperationPointsChanged(int entityId);
  void OnCountersReceived(const Ptr<backend::playerstatus::CountersResponseData>& counters);
  void OnUnlockedAreasCountChanged();
  void OnOperationFinished();
  void OnLeavingPlayer();
  void OnConditionAdded(int entityId, const Ptr<ConditionComponent>& component);
  void OnConditionRemoved(int entityId, const Ptr<ConditionComponent>& component);

  void CheckWithServer(const Condition& condition);
  void UpdateCounters(const backend::playerstatus::OperationCountersResponseData& counters);
  void ResetConditions();
  int GetMaxDecorationCount();
  int GetMaxOperationPoints();
  void LoadMaxOperationPoints();

  std::vector<Condition> conditions;
  std::vector<Ptr<core::SubSystem<ConditionSystem>>> subSystems;
  Ptr<ConstructionConditionSubSystem> constructionSubSystem;
  Ptr<UpgradeConditionSubSystem> upgradeSubSystem;

  int maxDecorationCount = 0;
  std::optional<int> maxOpPoints;  // nullopt until the stored maximum is loaded, so that a smaller value cannot replace it
};

}  // namespace vantor::conditions
