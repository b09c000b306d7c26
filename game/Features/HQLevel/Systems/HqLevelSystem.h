#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::constructions {
struct ConstructionAddedData;
struct ConstructionRemovedData;
}  // namespace vantor::constructions

namespace vantor::hqlevel {

// Finds the player's HQ among the constructions and reports what its level provides.
class HqLevelSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(HqLevelSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void OnConstructionUpgraded(int entityId);
  void OnPlayUpgradeEffect(int entityId);

  void UpdateLevel();

  int headquarter = 0;  // its entity; 0 while it is not on the map
};

}  // namespace vantor::hqlevel
