#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/Locking/Components/LockComponents.h"

namespace vantor::constructions {
struct ConstructionAddedData;
struct ConstructionRemovedData;
}  // namespace vantor::constructions

namespace vantor::locking {

// Keeps what is locked up to date with the player's level and counters, constructions, units and operations.
class LockSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(LockSystem, BASE(GameSystem))

 private:
  using ConstructionLevels = std::map<std::string, int>;  // by type id

  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void OnConstructionUpgraded(int entityId);
  void OnPlayerAdded(int entityId);
  void OnLevelChanged(int entityId);
  void OnAvailableUnitsChanged(int entityId);
  void OnLockableAdded(int entityId, const Ptr<LockableComponent>& lockable) { UpdateLock(entityId); }
  template <class Condition>
  void OnConditionAdded(int entityId, const Ptr<Condition>& condition) {
    Check(entityId, *condition);
  }

  template <class Condition, class... Facts>
  void CheckAll(const Facts&... facts);
  void CheckRescueTeams();
  void Check(int entityId, LockedByConstructionLevelComponent& condition);
  void Check(int entityId, LockedByPlayerLevelComponent& condition);
  void Check(int entityId, LockedByObjectiveCountComponent& condition);
  void Check(int entityId, LockedByRescueTeamsComponent& condition) { Check(entityId, condition, FindStrandedUnits()); }
  void Check(int entityId, LockedByRescueTeamsComponent& condition, const std::set<std::string>& strandedUnits);
  void Check(int entityId, LockedByOperationsComponent& condition);
  void CheckConstructionLevels(const ConstructionLevels& levels);  // the conditions on these types
  template <class Condition>
  void SetFulfilled(int entityId, Condition& condition, bool isFulfilled);
  void UpdateLock(int entityId);

  ConstructionLevels GetHighestLevels() const;
  std::set<std::string> FindStrandedUnits() const;  // the types with a depot from which no street leads to the map's exit
  bool IsWon(const std::string& operationName) const;

  std::set<int> constructions;          // the entities of the player's own, without streets
  std::set<std::string> requiredTypes;  // of the constructions whose levels open something
  int playerId = 0;                     // the player's entity; 0 until it is loaded
};

}  // namespace vantor::locking
