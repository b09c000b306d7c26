#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Positioning/Data/GridTileUsage.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::positioning {

// Keeps the grid of the HQ map.
class PositioningSystem : public core::GameSystem {
 public:
  static inline Ptr<positioning::GridTileUsage> GridTileUsage;  // from MapInitialized on

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override { GridTileUsage = nullptr; }
  FIELDS(PositioningSystem, BASE(GameSystem))

 private:
  void OnMapInitialized(const Ptr<shell::MapInitializedData>& data);
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void SetTileUsage(int constructionId, int usedBy);
};

}  // namespace vantor::positioning
