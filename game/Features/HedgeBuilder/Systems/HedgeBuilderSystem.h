#pragma once
#include <unordered_map>

#include "game/Core/GameSystem.h"

namespace vantor::constructions {
class ConstructionContext;
struct ConstructionRemovedData;
}  // namespace vantor::constructions
namespace vantor::positioning {
struct PositioningEndedData;
}

namespace vantor::hedgebuilder {

// Joins hedges that stand side by side: each gets the shape and the rotation that fit its neighbours.
class HedgeBuilderSystem : public core::GameSystem {
 public:
  HedgeBuilderSystem();
  ~HedgeBuilderSystem() override;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(HedgeBuilderSystem, BASE(GameSystem))

 private:
  using Hedge = Ptr<constructions::ConstructionContext>;

  void OnAddedConstruction(const Hedge& construction);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void OnPositioningEnded(const Ptr<positioning::PositioningEndedData>& data);
  void ResetHedgeSystem();

  void Replace(int entityId);  // where it stands now
  void Place(const Hedge& hedge);
  Hedge TakeAway(int entityId);  // null if not found
  void UpdateShapesAround(Vector2I position) const;
  void UpdateShape(Vector2I position) const;

  std::unordered_map<Vector2I, Hedge> hedgeByPos;
  Hedge tempHedgeConstruction;  // a new one, until it is put down
};

}  // namespace vantor::hedgebuilder
