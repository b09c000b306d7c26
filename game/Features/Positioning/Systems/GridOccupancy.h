#pragma once
#include "game/Features/Positioning/Systems/PositioningSystem.h"

namespace vantor::positioning {

// Keeps PositioningSystem::GridTileUsage: which construction stands on which tiles of the HQ map.
class GridOccupancy : public core::SubSystem<PositioningSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

  void Take(int constructionId) { SetTileUsage(constructionId, constructionId); }  // where it stands now
  void Leave(int constructionId) { SetTileUsage(constructionId, GridTileUsage::Free); }
  void ReportChange();

 private:
  void OnMapInitialized(const Ptr<shell::MapInitializedData>& data);
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnCheckFreePosition(Vector2I size);
  void SetTileUsage(int constructionId, int usedBy);
};

}  // namespace vantor::positioning
