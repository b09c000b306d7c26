#include "game/Features/Constructions/Systems/StreetConnections.h"

#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Systems/RoutingSystem.h"
#include "game/Features/Constructions/Utils/ExitTilesInformation.h"
#include "game/Features/Positioning/Data/GridRotationUtils.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"

namespace vantor::constructions {

using building::BuildEvent;

void StreetConnections::Init() {
  Listen(streetbuilder::StreetBuildingEvent::UpdateStreets, &StreetConnections::Update);
  Listen(RoutingEvents::ConstructionRemoved, &StreetConnections::Update);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &StreetConnections::Update);  // its door may be wider now
}

void StreetConnections::Update() {
  CheckStreets();
  EventManager->QueueEvent(BuildEvent::StreetConnectedToBuilding);
}

Vector2I StreetConnections::GetPosition(const Construction& construction) const {
  return EntityManager->GetComponent<PositionComponent>(construction.EntityId)->Position;
}

// --- Streets among each other

void StreetConnections::CheckStreets() {
  std::unordered_map<Vector2I, int> pieces;
  for (const auto& street : BaseSystem->GetStreets()) pieces.emplace(GetPosition(street), street.EntityId);
  if (const auto information = mapExit ? nullptr : ExitTilesInformation::Get()) mapExit = information->HQExitTile;
  for (const auto& street : BaseSystem->GetStreets()) {
    const auto position = GetPosition(street);
    MeetNeighbours(*EntityManager->GetComponent<StreetComponent>(street.EntityId), position, pieces, mapExit == position);
    EventManager->QueueEvent(BuildEvent::StreetNeighborCalculated, street.EntityId);
  }
  CheckDoors();
}

void StreetConnections::MeetNeighbours(StreetComponent& street, Vector2I position, const std::unordered_map<Vector2I, int>& pieces,
                                       bool isAtMapExit) {
  static constexpr int StreetComponent::* neighbours[]{&StreetComponent::N_StreetId, &StreetComponent::S_StreetId,
                                                       &StreetComponent::W_StreetId, &StreetComponent::O_StreetId};
  static const Vector2I offsets[]{{0, -2}, {0, 2}, {-2, 0}, {2, 0}};
  street = StreetComponent();
  for (size_t way = 0; way < std::size(offsets); ++way) {
    const auto found = pieces.find(position + offsets[way]);
    if (found == pieces.end()) continue;
    street.OpenWays[way] = true;
    street.*neighbours[way] = found->second;
  }
  if (isAtMapExit && !street.OpenWays[3]) street.OpenWays[3] = street.IsEndPoint = true;
}

// --- Doors

void StreetConnections::CheckDoors() {
  for (const auto& construction : BaseSystem->GetConstructions()) {
    const auto exit = EntityManager->GetComponent<ExitComponent>(construction.EntityId);
    exit->IsConnectedToStreet = exit->IsConnectedToExit = false;
    if (!exit->HasAnExit) continue;
    const auto shape = EntityManager->GetComponent<ShapeComponent>(construction.EntityId);
    const auto street = FindStreetAtDoor(EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(construction.EntityId)->Level,
                                         EntityManager->GetComponent<RotationComponent>(construction.EntityId)->Rotation,
                                         GetPosition(construction), shape->GetWidth(), shape->GetHeight());
    if (!street) continue;
    exit->StreetEntityID = *street;
    exit->IsConnectedToStreet = true;
  }
  EventManager->QueueEvent(RoutingEvents::StreetsUpdated);
}

Vector2I StreetConnections::CalculateDoorPosition(Vector2I door, GridRotation rotation, int width, int height) {
  switch (rotation) {
    case GridRotation::North:
      return {door.X, -1};
    case GridRotation::East:
      return {height + 1, door.X};
    case GridRotation::South:
      return {width - door.X, door.Y + height + 1};
    default:
      return {-1, width - door.X};
  }
}

// Streets lie on every second tile only. In front of some buildings they therefore end one tile before the door, or cover half of it.
std::optional<int> StreetConnections::FindStreetAtDoor(int level, GridRotation rotation, Vector2I position, int width, int height) const {
  static constexpr int tiles[]{3, 4, 1, 2};
  const auto onward = positioning::GridRotationUtils::GetDirection(rotation);
  for (const int tile : std::span(tiles).first(level < 2 ? 2 : 4))
    if (const auto street = FindStreetAt(position + CalculateDoorPosition({tile, 0}, rotation, width, height) + onward)) return street;
  return std::nullopt;
}

bool StreetConnections::IsDoorConnected(int level, GridRotation rotation, Vector2I position, int width, int height) const {
  const auto street = FindStreetAtDoor(level, rotation, position, width, height);
  return street && RoutingSystem::Instance->LeadsToExit(*street);
}

std::optional<int> StreetConnections::FindStreetAt(Vector2I tile) const {
  for (const auto& street : BaseSystem->GetStreets()) {
    const auto offset = tile - GetPosition(street);
    if (offset.X >= 0 && offset.X <= 1 && offset.Y >= 0 && offset.Y <= 1) return street.EntityId;
  }
  return std::nullopt;
}

}  // namespace vantor::constructions
