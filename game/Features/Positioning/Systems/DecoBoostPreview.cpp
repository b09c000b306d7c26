#include "game/Features/Positioning/Systems/DecoBoostPreview.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/DecoBoost/Components/DecoBoostComponent.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/DecoBoost/Utils/DecoBoostUtils.h"

namespace vantor::positioning {

using decoboost::DecoBoostComponent;
using decoboost::DecoBoostEvent;
using decoboost::DecoBoostUtils;

void DecoBoostPreview::Show(const PositionedObject& moving) {
  if (!TypeIdComparator::IsAntenna(moving.TypeId) && !TypeIdComparator::IsDepot(moving.TypeId)) return;
  const auto& grid = *PositioningSystem::GridTileUsage;
  Announce(moving.EntityId, moving.EntityId, DecoBoostUtils::GetDecoBoostAffectedConstructions(moving.EntityId, grid, *EntityManager),
           true);

  GridTileUsage preview = grid;  // with the moved depot at its new position
  if (!EntityManager->GetComponent<DecoBoostComponent>(moving.EntityId)) {
    preview.SetTileUsage(moving.PositionComponent->Position, moving.ShapeComponent->Tiles, moving.RotationComponent->Rotation,
                         moving.EntityId);
  }
  for (const int id : EntityManager->EntitiesWithComponent<DecoBoostComponent>()) {
    if (EntityManager->EntityIsBeingRemoved(id)) continue;
    Announce(id, moving.EntityId, DecoBoostUtils::GetDecoBoostAffectedConstructions(id, preview, *EntityManager), false);
  }
  EventManager->FireImmediately(DecoBoostEvent::ClearAffectedConstruction);
}

void DecoBoostPreview::Clear(const PositionedObject& moving) {
  Announce(EntityManager->GetComponent<DecoBoostComponent>(moving.EntityId) ? moving.EntityId : 0, moving.EntityId, {}, true);
  EventManager->FireImmediately(DecoBoostEvent::ClearAffectedConstruction);
}

void DecoBoostPreview::Announce(int decoBoostEntityId, int movingEntityId, std::set<int> affected, bool replacesAll) {
  auto data = New<decoboost::AffectedConstructionsChangedData>();
  data->DecoBoostEntityId = decoBoostEntityId;
  data->MovingEntityId = movingEntityId;
  data->AffectedConstructionEntityIds = std::move(affected);
  data->MarkClearAllHighlights = replacesAll;
  EventManager->FireImmediately(DecoBoostEvent::AffectedConstructionsChanged, data);
}

}  // namespace vantor::positioning
