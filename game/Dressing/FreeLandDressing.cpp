#include "game/Dressing/FreeLandDressing.h"

#include "engine/Graphics/Model.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Ground/Events/GroundEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::dressing {

static bool IsFree(const engine::Bounds& land) {
  constexpr float tolerance = .5f;  // leaves may reach over the edge
  const constructions::GridWorldConverter converter;
  const auto first = converter.ToGridPosition({land.Min.x + tolerance, 0, land.Max.z - tolerance});
  const auto last = converter.ToGridPosition({land.Max.x - tolerance, 0, land.Min.z + tolerance});
  const auto& grid = *positioning::PositioningSystem::GridTileUsage;
  for (int x = first.X; x <= last.X; ++x)
    for (int y = first.Y; y <= last.Y; ++y)
      if (!grid.IsFree({x, y})) return false;
  return true;
}

void FreeLandDressing::Init() {
  Listen(ground::GroundEvent::GroundFilled, &FreeLandDressing::Refresh);
  Listen(positioning::PositioningEvent::PositioningEnded, &FreeLandDressing::Refresh);
  Listen(visiting::VisitPlayerEvent::VisitedPlayerConstructionsLoaded, &FreeLandDressing::Refresh);
  Refresh();
}

void FreeLandDressing::Refresh() {
  const bool hasGrid = static_cast<bool>(positioning::PositioningSystem::GridTileUsage);
  for (const auto& ground : Grounds->GetChildren()) ground->SetActive(hasGrid && IsFree(ground->Get<Model>()->GetBounds()));
}

}  // namespace vantor::dressing
