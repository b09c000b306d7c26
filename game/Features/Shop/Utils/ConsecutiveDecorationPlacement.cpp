#include "game/Features/Shop/Utils/ConsecutiveDecorationPlacement.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/IBackend.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Core/VectorExtensions.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"

namespace vantor::shop {

using positioning::GridTileUsage;

void ConsecutiveDecorationPlacement::OfferNextPiece(core::EventManager& eventManager, Vector2I position, const std::string& typeId) {
  if (!TypeIdComparator::IsConsecutiveDecoration(typeId)) return;
  const int width = core::VectorExtensions::GetWidth(backend::GetBackend()->ConstructionTypes->GetConstructionType(typeId)->Tiles);
  FireNext(eventManager, position, width, typeId, *positioning::PositioningSystem::GridTileUsage);
}

void ConsecutiveDecorationPlacement::FireNext(core::EventManager& eventManager, Vector2I position, int width, const std::string& typeId,
                                              const GridTileUsage& gridTileUsage) {
  if (!TypeIdComparator::IsConsecutiveDecoration(typeId)) return;
  auto offer = New<constructions::ConsecutiveDecorationData>();
  offer->TypeId = typeId;
  offer->Position = position + GetStep(position, width, typeId, gridTileUsage);
  eventManager.QueueEvent(constructions::ConstructionEvent::ConsecutiveDecorationPlaced, offer);
}

// The row continues in its direction. After a jump it leads away from its only neighbour, or else to the east.
Vector2I ConsecutiveDecorationPlacement::GetStep(Vector2I position, int width, const std::string& typeId,
                                                 const GridTileUsage& gridTileUsage) {
  const Vector2I east(width, 0);
  const auto [last, isFirst] = lastPositions.try_emplace(typeId, position);
  const Vector2I step = isFirst ? east : Vector2I(position - std::exchange(last->second, position));
  if (step.X * step.X + step.Y * step.Y == width * width) return step;

  std::vector<Vector2I> ways;
  for (const Vector2I side : {Vector2I(1, 0), Vector2I(-1, 0), Vector2I(0, 1), Vector2I(0, -1)})
    if (!gridTileUsage.IsFree(position + side)) ways.push_back(-side);
  return ways.size() == 1 ? ways.front() : east;
}

}  // namespace vantor::shop
