#include "game/Features/Constructions/Systems/RoutingSystem.h"

#include <ranges>
#include <unordered_map>

#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/EntityGameObjectMap.h"

namespace vantor::constructions {

using building::BuildEvent;

void RoutingSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(ConstructionEvent::ConstructionRemoved, &RoutingSystem::OnConstructionRemoved);
  Listen(ConstructionEvent::RequestAllConnectetToExit, &RoutingSystem::OnRequestAllConnectedToExit);
  Listen(RoutingEvents::StreetsUpdated, &RoutingSystem::OnStreetsUpdated);
  Listen(automissions::AutoMissionEvent::AutoMissionStarted, &RoutingSystem::OnAutoMissionStarted);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &RoutingSystem::OnVisitingPlayer);
}

void RoutingSystem::OnConstructionRemoved() { EventManager->QueueEvent(RoutingEvents::ConstructionRemoved); }

std::vector<int> RoutingSystem::GetBuildingsWithDoor() const {
  std::vector<int> buildings;
  for (const auto& construction : ConstructionSystem::Instance->GetConstructions())
    if (EntityManager->GetComponent<ExitComponent>(construction.EntityId)->HasAnExit) buildings.push_back(construction.EntityId);
  return buildings;
}

void RoutingSystem::OnStreetsUpdated() {
  streets = New<Streets>();  // existing lanes keep the old list that they index into
  for (const auto& construction : ConstructionSystem::Instance->GetStreets()) {
    auto street = New<Street>();
    street->EntityId = construction.EntityId;
    street->ListIndex = static_cast<int>(streets->size());
    street->streetComponent = EntityManager->GetComponent<StreetComponent>(construction.EntityId);
    streets->push_back(street);
  }
  hasMapExit = std::ranges::any_of(*streets, [](const auto& street) { return street->streetComponent->IsEndPoint; });
  for (const int building : GetBuildingsWithDoor()) {
    const bool isConnected = FindWay(building);
    EntityManager->GetComponent<ExitComponent>(building)->IsConnectedToExit = isConnected;
    EventManager->QueueEvent(
        isConnected ? EventWith<int>(RoutingEvents::ConstructionIsAddedToExit) : RoutingEvents::ConstructionIsNotAddedToExit, building);
    EventManager->QueueEvent(BuildEvent::StreetConnectionChanged, building);
  }
}

void RoutingSystem::OnRequestAllConnectedToExit() {
  const auto hasWay = [this](int building) { return FindWay(building); };
  EventManager->QueueEvent(ConstructionEvent::ResponseAllConnectedToExit,
                           hasMapExit && std::ranges::all_of(GetBuildingsWithDoor(), hasWay));
}

bool RoutingSystem::FindWay(int entityId) const {
  const auto exit = EntityManager->GetComponent<ExitComponent>(entityId);
  if (!hasMapExit || !exit->IsConnectedToStreet) return false;
  auto lane = FindReversedLaneToExit(*streets, exit->StreetEntityID);
  auto routing = EntityManager->GetComponent<RoutingComponent>(entityId);
  if (lane.empty()) {
    if (routing) EntityManager->RemoveComponent<RoutingComponent>(entityId);
    return false;
  }
  if (!routing) routing = EntityManager->AddComponent<RoutingComponent>(entityId);
  routing->ReversedLaneToExit = std::move(lane);
  routing->AvailableStreetTiles = streets;
  return true;
}

std::vector<int> RoutingSystem::FindReversedLaneToExit(const Streets& streets, int firstStreetId) {
  struct Stop {
    int Street;
    int Before;  // the stop from which it was reached, -1 for the first
  };
  std::vector<Stop> stops;  // also the queue of the search
  std::unordered_map<int, int> unreached;
  for (const auto& street : streets) unreached.emplace(street->EntityId, street->ListIndex);
  const auto reach = [&](int streetId, int before) {
    if (const auto street = unreached.extract(streetId)) stops.push_back({street.mapped(), before});
  };
  reach(firstStreetId, -1);
  for (int next = 0; next < std::ssize(stops); ++next) {
    const auto& street = *streets[stops[next].Street]->streetComponent;
    if (street.IsEndPoint) {
      std::vector<int> lane;
      for (int stop = next; stop >= 0; stop = stops[stop].Before) lane.push_back(stops[stop].Street);
      return lane;
    }
    for (const int neighbour : {street.N_StreetId, street.S_StreetId, street.W_StreetId, street.O_StreetId}) reach(neighbour, next);
  }
  return {};
}

// --- Vehicles that leave for an automatic mission

void RoutingSystem::OnAutoMissionStarted(int missionEntityId) {
  const auto mission = EntityManager->GetComponent<locking::LockedByRescueTeamsComponent>(missionEntityId);
  if (!mission) return;
  auto constructions = ConstructionSystem::Instance->GetConstructions();
  std::ranges::stable_partition(constructions, [&](const Construction& construction) {
    return bool(EntityManager->GetComponent<RoutingComponent>(construction.EntityId));
  });
  for (const auto& team : mission->RequiredRescueTeams) {
    const auto depot = std::ranges::find_if(constructions, [&](const Construction& construction) {
      const auto provider = EntityManager->GetComponent<units::UnitProviderComponent>(construction.EntityId);
      return provider && provider->UnitTypeId == team->TypeId;
    });
    const auto object = depot == constructions.end() ? nullptr : shell::EntityGameObjectMap::Instance->Find(depot->EntityId);
    if (object) AutoMissionRetractLogic::Send(*object, team->TypeId, team->Count, GetPathOut(depot->EntityId, *object, team->TypeId));
  }
}

// They would drive on through the other player's HQ.
void RoutingSystem::OnVisitingPlayer() { AutoMissionRetractLogic::RemoveAll(); }

// By street, or straight away over the water or through the air.
std::vector<glm::vec3> RoutingSystem::GetPathOut(int depotEntityId, const SceneObject& depot, const std::string& unitTypeId) const {
  const auto routing = EntityManager->GetComponent<RoutingComponent>(depotEntityId);
  if (!routing) {
    const auto* vehicle = units::UnitTypes::Find(unitTypeId);
    return vehicle && vehicle->WayOut != glm::vec3() ? std::vector{depot.GetPosition() + vehicle->WayOut} : std::vector<glm::vec3>();
  }
  std::vector<glm::vec3> path;
  for (const int place : routing->ReversedLaneToExit | std::views::reverse) {
    const auto street = EntityManager->GetComponent<PositionComponent>(routing->AvailableStreetTiles->at(place)->EntityId);
    if (street) path.push_back(GridWorldConverter().ToWorldPosition(street->Position + Vector2I(1, 1)));
  }
  if (const auto end = World::Find<LastLanePart>())
    for (const auto& place : end->GetObject().GetChildren()) path.push_back(place->GetPosition());
  else
    Logger(this).LogError("The last street part is missing.");
  return path;
}

}  // namespace vantor::constructions
