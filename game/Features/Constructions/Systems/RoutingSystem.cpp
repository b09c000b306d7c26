#include "game/Features/Constructions/Systems/RoutingSystem.h"

#include <unordered_map>

#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::constructions {

void RoutingSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(ConstructionEvent::ConstructionRemoved, &RoutingSystem::OnConstructionRemoved);
  Listen(ConstructionEvent::RequestAllConnectetToExit, &RoutingSystem::OnRequestAllConnectedToExit);
  Listen(RoutingEvents::StreetsUpdated, &RoutingSystem::OnStreetsUpdated);
}

void RoutingSystem::OnConstructionRemoved() { EventManager->QueueEvent(RoutingEvents::ConstructionRemoved); }

std::vector<int> RoutingSystem::GetBuildingsWithDoor() const {
  std::vector<int> buildings;
  for (const auto& construction : ConstructionSystem::Instance->GetConstructions())
    if (EntityManager->GetComponent<ExitComponent>(construction.EntityId)->HasAnExit) buildings.push_back(construction.EntityId);
  return buildings;
}

void RoutingSystem::OnStreetsUpdated() {
  streets = New<Streets>();  // lanes found before keep the list that they lead through
  for (const auto& construction : ConstructionSystem::Instance->GetStreets()) {
    auto street = New<Street>();
    street->EntityId = construction.EntityId;
    street->ListIndex = static_cast<int>(streets->size());
    street->streetComponent = EntityManager->GetComponent<StreetComponent>(construction.EntityId);
    streets->push_back(street);
  }
  hasMapExit = std::ranges::any_of(*streets, [](const auto& street) { return street->streetComponent->IsEndPoint; });
  for (const int building : GetBuildingsWithDoor()) {
    EventManager->QueueEvent(FindWay(building) ? RoutingEvents::ConstructionIsAddedToExit : RoutingEvents::ConstructionIsNotAddedToExit,
                             building);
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

}  // namespace vantor::constructions
