#include "game/Features/Positioning/Systems/FirstPlace.h"

#include "engine/Physics/Physics.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Constructions/Systems/StreetConnections.h"
#include "game/Features/Positioning/Data/GridRotationUtils.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"

namespace vantor::positioning {

using constructions::ConstructionSystem;
using constructions::StreetConnections;

void FirstPlace::Choose(const PositionedObject& object) const {
  const bool needsStreet = EntityManager->GetComponent<constructions::ExitComponent>(object.EntityId)->HasAnExit &&
                           !TypeIdComparator::IsWaterDepot(object.TypeId);
  if (needsStreet && object.Request->IsAnywhere && Search(object, [&] { return StandsAtStreet(object); })) return;
  if (!Search(object, [&] { return PositioningSystem::IsPositioningPossible(object); })) {
    Logger(this).LogInfo("[PositioningSystem.FindFreeSpot] Unable to find valid position, using initial position anyway.");
    EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, std::string("HQ.PlaceObject.NoRoomLeft"));
  }
  if (needsStreet) TurnToStreet(object);
}

// Tries the spots on a square spiral around the start. One that the player can't see is the last resort.
bool FirstPlace::Search(const PositionedObject& object, const std::function<bool()>& fits) const {
  auto& position = object.PositionComponent->Position;
  auto& rotation = object.RotationComponent->Rotation;
  std::optional<std::pair<Vector2I, GridRotation>> hiddenSpot;
  const auto isGoodSpot = [&] {
    if (!fits()) return false;
    if (!IsHidden(object)) return true;
    if (!hiddenSpot) hiddenSpot = {position, rotation};
    return false;
  };
  if (isGoodSpot()) return true;
  const auto map = PositioningSystem::GridTileUsage->GetDimensions();
  for (int length = 1; length <= std::max(map.X, map.Y); ++length) {
    const int direction = length % 2 == 1 ? 1 : -1;
    for (const Vector2I step : {Vector2I(direction, 0), Vector2I(0, direction)}) {
      for (int i = 0; i < length; ++i) {
        position += step;
        if (isGoodSpot()) return true;
      }
    }
  }
  std::tie(position, rotation) = hiddenSpot.value_or(std::pair(object.StartPosition, object.StartRotation));
  return hiddenSpot.has_value();
}

// Turns it so that its vehicles get out, if it can be built here like that.
bool FirstPlace::StandsAtStreet(const PositionedObject& object) const {
  const auto& shape = *object.ShapeComponent;
  const auto& streets = *ConstructionSystem::Instance->Streets;
  for (const auto rotation : {GridRotation::South, GridRotation::East, GridRotation::West, GridRotation::North}) {
    object.RotationComponent->Rotation = rotation;
    if (PositioningSystem::IsPositioningPossible(object) &&
        streets.IsDoorConnected(1, rotation, object.PositionComponent->Position, shape.GetWidth(), shape.GetHeight()))
      return true;
  }
  return false;
}

// Whether the middle of the footprint is out of view, or a building stands before it.
bool FirstPlace::IsHidden(const PositionedObject& object) const {
  const auto camera = camera::EasedMovementBehaviour::FindMain();
  if (!camera) return false;
  const auto size =
      GridRotationUtils::RotateSize(GridRotationUtils::GetSize(object.ShapeComponent->Tiles), object.RotationComponent->Rotation);
  const auto middle =
      constructions::GridWorldConverter().ToWorldPosition(object.PositionComponent->Position + Vector2I(size.X / 2, size.Y / 2), 1);
  if (!camera->GetObject().Get<Camera>()->GetProjection().Sees(middle, 0)) return true;
  constexpr float tallestBuilding = 30;
  const auto view = camera->GetObject().GetForward();
  return Physics::CastRay({middle - view * tallestBuilding, view}, tallestBuilding, {Layers::Mask({"Selectable"})}).has_value();
}

// With its door as close to a street as it can be here.
void FirstPlace::TurnToStreet(const PositionedObject& object) const {
  const auto& grid = *PositioningSystem::GridTileUsage;
  const auto& hq = *ConstructionSystem::Instance;
  const auto isPassable = [&](Vector2I tile) { return grid.IsFree(tile) || hq.GetStreetConstruction(grid.GetTileUsage(tile)); };
  const auto place = object.PositionComponent->Position;
  const auto& shape = *object.ShapeComponent;
  int nearest = std::numeric_limits<int>::max();
  for (const auto rotation : {GridRotation::South, GridRotation::East, GridRotation::West, GridRotation::North}) {
    if (!grid.IsFree(place, shape.Tiles, rotation)) continue;
    const auto door = place + StreetConnections::CalculateDoorPosition({3, 0}, rotation, shape.GetWidth(), shape.GetHeight());
    if (!isPassable(door) || !isPassable(door + GridRotationUtils::GetDirection(rotation))) continue;
    for (const auto& street : hq.GetStreets()) {
      const auto piece = EntityManager->GetComponent<constructions::PositionComponent>(street.EntityId)->Position;
      const auto way = (piece - door) * 2 + Vector2I(1, 1);  // between their middles, in half tiles
      const int distance = way.X * way.X + way.Y * way.Y;
      if (distance >= nearest) continue;
      nearest = distance;
      object.RotationComponent->Rotation = rotation;
    }
  }
}

}  // namespace vantor::positioning
