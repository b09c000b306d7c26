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

// What conditions read of the player.
struct Player : Object {
  int EntityId = 0;
  Ptr<player::CountersComponent> Counters;
  Ptr<player::ExperienceComponent> Experience;
  Ptr<player::OperationPointsComponent> OperationPoints;
  Ptr<constructionareas::PlayerConstructionAreasComponent> ConstructionAreas;
};

// Follows how far the player is with each condition, and tells when one is reached or lost again. It knows what is simply counted;
// subsystems know the rest.
class ConditionSystem : public BackendSystemSingleton<ConditionSystem> {
 public:
  ConditionSystem();
  ~ConditionSystem() override;

  static constexpr int ValueOfSubSystem = -1;

  Ptr<conditions::Player> Player;  // none until the player is there

  // How far the player is with conditions of this type, or ValueOfSubSystem; none where the type is unknown or not counted yet.
  std::optional<int> CheckCondition(const std::string& conditionType);
  static player::Counter ConditionTypeToCounter(const std::string& conditionType);  // Invalid where none fits

  void CheckConditions(const std::string& conditionType);
  void CheckConditions();
  // Stores the progress and tells of it. If wanted, the server must agree before a condition is fulfilled.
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
  void OnVisitingPlayer();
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

  bool isVisiting = false;
  int maxDecorationCount = 0;
  std::optional<int> maxOpPoints;  // none until the stored maximum is known: nothing smaller may replace it
};

}  // namespace vantor::conditions
