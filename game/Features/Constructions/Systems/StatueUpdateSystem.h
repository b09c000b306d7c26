#pragma once
#include "game/Backend/ConstructionTypes/ServerConstructionType.h"
#include "game/Core/GameSystem.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"

namespace vantor::shop {
struct ItemViewComponent;
}

namespace vantor::constructions {

class ConstructionContext;

// Statues aren't upgraded for money: their level follows what the player has achieved in operations.
class StatueUpdateSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

  static std::string GetVisualization(const std::string& typeId, int level);                   // its model at a level
  static void ShowLevel(shop::ItemViewComponent& view, const std::string& typeId, int level);  // in the name and picture of its card
  FIELDS(StatueUpdateSystem, BASE(GameSystem))

 private:
  using ServerConstructionType = backend::constructiontypes::ServerConstructionType;

  void OnConstructionTypesInitialized(const Ptr<ConstructionTypesInitializedData>& data);
  void OnConstructionContextAdded(const Ptr<ConstructionContext>& construction);
  void OnInventoryItemAmountChanged(int itemEntityId);
  void OnCountersChanged(int playerEntityId);
  void FireStatueUpdateEvent(const std::string& typeId);

  std::vector<Ptr<ServerConstructionType>> upgradeableConstructions;
  std::map<std::string, int> currentStatueLevel;  // by type id
};

}  // namespace vantor::constructions
