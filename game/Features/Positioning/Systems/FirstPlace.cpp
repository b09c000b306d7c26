#include "game/Features/Positioning/Systems/FirstPlace.h"

#include <ranges>

#include "engine/Physics/Physics.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Constructions/Systems/RoutingSystem.h"
#include "game/Features/Constructions/Systems/StreetConnections.h"
#include "game/Features/Positioning/Data/GridRotationUtils.h"
#include "game/Features/Positioning/Data/HqMap.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::positioning {

using constructions::ConstructionSystem;
using constructions::StreetConnections;

static constexpr std::array facings{GridRotation::South, GridRotation::East, GridRotation::West, GridRotation::North};

void FirstPlace::Choose(const PositionedObject& object) const {
  // A row goes on where it leads. If there is no room, its next piece waits there: taps in haste must not buy one that stands elsewhere.
  if (!object.Request->IsAnywhere && TypeIdComparator::IsConsecutiveDecoration(object.TypeId)) return;
  const bool isOnWater = TypeIdComparator::IsWaterDepot(object.TypeId);  // which has a place of its own
  const bool needsStreet = EntityManager->GetComponent<constructions::ExitComponent>(object.EntityId)->HasAnExit && !isOnWater;
  const bool isAnywhere = object.Request->IsAnywhere && !isOnWater;
  const auto wanted = isAnywhere ? FindPlaceInView(object) : object.StartPosition;
  if (isAnywhere && needsStreet && TakeNearest(object, wanted, FindPlacesAtStreets(*object.ShapeComponent))) return;
  const bool staysThere = !isAnywhere && PositioningSystem::IsPositioningPossible(object);
  if (!staysThere && !TakeNearest(object, wanted, FindPlacesAnywhere(object.StartRotation))) {
    Logger(this).LogInfo("[PositioningSystem.FindFreeSpot] Unable to find valid position, using initial position anyway.");
    const std::string advice = FitsOnClearedLand(object) ? "HQ.PlaceObject.ClearLand" : "HQ.PlaceObject.NoRoomLeft";
    EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, advice);
  }
  if (needsStreet) TurnToStreet(object);
}

// Where the player looks. The tutorial's lessons count on their places.
Vector2I FirstPlace::FindPlaceInView(const PositionedObject& object) {
  const auto middle = constructions::GridWorldConverter().GetScreenCenterPosition();
  if (!middle || TutorialState::IsTutorialActive) return object.StartPosition;
  return *middle - GridRotationUtils::GetSize(object.ShapeComponent->Tiles) / 2;
}

FirstPlace::Places FirstPlace::FindPlacesAnywhere(GridRotation rotation) {
  Places places;
  for (int x = 0; x < HqMap::BuildableSize.X; ++x)
    for (int y = 0; y < HqMap::BuildableSize.Y; ++y) places.emplace_back(HqMap::BuildableStart + Vector2I(x, y), rotation);
  return places;
}

// Those from which its vehicles get out.
FirstPlace::Places FirstPlace::FindPlacesAtStreets(const constructions::ShapeComponent& shape) const {
  std::vector<Vector2I> tiles;
  for (const auto& street : ConstructionSystem::Instance->GetStreets()) {
    if (!constructions::RoutingSystem::Instance->LeadsToExit(street.EntityId)) continue;
    const auto piece = EntityManager->GetComponent<constructions::PositionComponent>(street.EntityId)->Position;
    for (const Vector2I tile : {Vector2I(0, 0), Vector2I(1, 0), Vector2I(0, 1), Vector2I(1, 1)}) tiles.push_back(piece + tile);
  }
  Places places;
  for (const auto rotation : facings) {
    const auto door = StreetConnections::CalculateDoorPosition({3, 0}, rotation, shape.GetWidth(), shape.GetHeight());
    for (const auto tile : tiles) places.emplace_back(tile - door - GridRotationUtils::GetDirection(rotation), rotation);
  }
  return places;
}

// One that the player can't see is the last resort.
bool FirstPlace::TakeNearest(const PositionedObject& object, Vector2I wanted, Places places) const {
  std::ranges::stable_sort(places, {}, [&](const auto& place) {
    const auto way = place.first - wanted;
    return way.X * way.X + way.Y * way.Y;
  });
  auto lastResort = std::pair(object.StartPosition, object.StartRotation);
  bool isFound = false;
  for (const auto& place : places) {
    std::tie(object.PositionComponent->Position, object.RotationComponent->Rotation) = place;
    if (!PositioningSystem::IsPositioningPossible(object)) continue;
    if (!IsHidden(object)) return true;
    if (!std::exchange(isFound, true)) lastResort = place;
  }
  std::tie(object.PositionComponent->Position, object.RotationComponent->Rotation) = lastResort;
  return isFound;
}

// Whether the player could make room for it by clearing what is overgrown.
bool FirstPlace::FitsOnClearedLand(const PositionedObject& object) const {
  auto land = *PositioningSystem::GridTileUsage;
  const auto places = FindPlacesAnywhere(object.StartRotation);
  for (const auto& tile : places | std::views::keys) {
    const int user = land.GetTileUsage(tile);
    if (user > 0 && TypeIdComparator::IsConstructionArea(constructions::GetTypeId(*EntityManager, user)))
      land.SetTileUsage(tile, GridTileUsage::Free);
  }
  auto& position = object.PositionComponent->Position;
  const auto before = position;
  const bool fits = std::ranges::any_of(places | std::views::keys, [&](Vector2I place) {
    position = place;
    return PositioningSystem::IsPositioningPossible(object, land);
  });
  position = before;
  return fits;
}

// Whether a part of its ground is out of view, or a building stands before it.
bool FirstPlace::IsHidden(const PositionedObject& object) const {
  const auto camera = camera::EasedMovementBehaviour::FindMain();
  if (!camera) return false;
  const auto view = camera->GetObject().GetForward();
  const auto isHidden = [&](Vector2I tile) {
    constexpr float tallestBuilding = 30;
    const auto place = constructions::GridWorldConverter().ToWorldPosition(tile + Vector2I(0, 1), 1, constructions::GridCellAnchor::Center);
    return !camera->GetObject().Get<Camera>()->GetProjection().Sees(place, 0) ||
           Physics::CastRay({place - view * tallestBuilding, view}, tallestBuilding, {Layers::Mask({"Selectable"})});
  };
  const auto size =
      GridRotationUtils::RotateSize(GridRotationUtils::GetSize(object.ShapeComponent->Tiles), object.RotationComponent->Rotation);
  const Vector2I first = object.PositionComponent->Position, last = first + size - Vector2I(1, 1);
  return std::ranges::any_of(std::array{first, last, Vector2I(first.X, last.Y), Vector2I(last.X, first.Y)}, isHidden);
}

// With its door as close to a street as it can be here.
void FirstPlace::TurnToStreet(const PositionedObject& object) const {
  const auto& grid = *PositioningSystem::GridTileUsage;
  const auto& hq = *ConstructionSystem::Instance;
  const auto isPassable = [&](Vector2I tile) { return grid.IsFree(tile) || hq.GetStreetConstruction(grid.GetTileUsage(tile)); };
  const auto place = object.PositionComponent->Position;
  const auto& shape = *object.ShapeComponent;
  int nearest = std::numeric_limits<int>::max();
  for (const auto rotation : facings) {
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
