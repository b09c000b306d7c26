#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/ConstructionAreas/Components/PlayerConstructionAreasComponent.h"

namespace vantor::demolishing {
struct DemolishData;
struct DemolitionComponent;
}  // namespace vantor::demolishing

namespace vantor::constructionareas {

// Counts the land that the player has cleared, and knows which of the blocked areas can be next.
class ConstructionAreaSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(ConstructionAreaSystem, BASE(BackendSystem))

 private:
  using DemolitionComponent = demolishing::DemolitionComponent;

  void OnInit();
  void OnPlayerInitialized(int entityId);
  void OnHqLevelChanged(int level);
  void OnDemolished(const Ptr<demolishing::DemolishData>& data);
  void OnHqLoaded();
  void OnHqRebuilt();
  void OnDemolitionAdded(int entityId, const Ptr<DemolitionComponent>& demolition) { UpdateUnlockingCount(); }
  void OnDemolitionRemoved(int entityId, const Ptr<DemolitionComponent>& demolition);

  void UpdateCounts();
  void UpdateUnlockingCount();
  void UpdateMaximum();
  void UpdateAdjacency();
  // Stores one of the player's counts and reports a change. Returns whether it changed.
  bool SetCount(int PlayerConstructionAreasComponent::* count, int value, EventWith<int> changed);
  std::map<std::string, int> FindStandingAreas() const;  // their entities, by type

  int playerEntityId = 0;
  Ptr<PlayerConstructionAreasComponent> areas;  // null until the player is loaded
  int areaCount = 0;                            // cleared or not
};

}  // namespace vantor::constructionareas
