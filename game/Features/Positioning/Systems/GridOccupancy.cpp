#include "game/Features/Positioning/Systems/GridOccupancy.h"

#include "game/Features/Ground/Events/GroundEvents.h"

namespace vantor::positioning {

using namespace constructions;
using ground::GroundEvent;

void GridOccupancy::Init() {
  Listen(ConstructionEvent::MapInitialized, &GridOccupancy::OnMapInitialized);
  Listen(ConstructionEvent::ConstructionAdded, &GridOccupancy::OnConstructionAdded);
  Listen(ConstructionEvent::ConstructionsInitialized, &GridOccupancy::ReportChange);
  Listen(ConstructionEvent::UpdateGroundComplete, &GridOccupancy::ReportChange);
  Listen(GroundEvent::CheckFreePosition, &GridOccupancy::OnCheckFreePosition);
}

void GridOccupancy::OnMapInitialized(const Ptr<shell::MapInitializedData>& data) {
  PositioningSystem::GridTileUsage = New<GridTileUsage>(data->Dimensions);
}

void GridOccupancy::OnConstructionAdded(const Ptr<ConstructionAddedData>& data) {
  if (!data->IsTemporary) Take(data->EntityId);
}

void GridOccupancy::SetTileUsage(int constructionId, int usedBy) {
  const auto position = EntityManager->GetComponent<PositionComponent>(constructionId);
  const auto rotation = EntityManager->GetComponent<RotationComponent>(constructionId);
  const auto shape = EntityManager->GetComponent<ShapeComponent>(constructionId);
  if (const auto& grid = PositioningSystem::GridTileUsage; grid && position && rotation && shape)
    grid->SetTileUsage(position->Position, shape->Tiles, rotation->Rotation, usedBy);
}

void GridOccupancy::ReportChange() {
  EventManager->QueueEvent(GroundEvent::ClearGround);
  EventManager->QueueEvent(GroundEvent::GroundFilled);
}

// Whether an area of this size fits anywhere, in either orientation. Only positions at multiples of its size are tried.
void GridOccupancy::OnCheckFreePosition(Vector2I size) {
  GridTileUsage::Tiles area;
  for (int x = 0; x < size.X; ++x)
    for (int y = 0; y < size.Y; ++y) area.emplace_back(x, y);
  const auto& grid = *PositioningSystem::GridTileUsage;
  const auto map = grid.GetDimensions();
  const auto fits = [&](GridRotation rotation) {
    for (int x = 0; x < map.X; x += size.X)
      for (int y = 0; y < map.Y; y += size.Y)
        if (grid.IsFree({x, y}, area, rotation)) return true;
    return false;
  };
  EventManager->QueueEvent(GroundEvent::CheckFreePositionResponse, fits(GridRotation::South) || fits(GridRotation::East));
}

}  // namespace vantor::positioning
