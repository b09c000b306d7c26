/*
 * Brings a squad vehicle onto its road, water or air network, chooses where it parks, and drives
 * it along paths of waypoints. Init ties the vehicle to a spline, sorts the waypoints by category
 * and picks entry and exit; a routine then claims a home and queues the drive there. Vehicles
 * share the network through Waypoint::blockedBy, which marks a place as held. DriveAlong hands a
 * path to AIControlled, RoadSense and FollowSpline, whose event at the last waypoint leads back to
 * ArrivedAtTarget and Stop. Nothing else here can be relied on until ConnectToNetwork has
 * succeeded.
 */
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

#include "engine/Navigation/NavigationObstacle.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionArrivedAtBase.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionExitCar.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/AIControlled.h"
#include "game/Features/RealTimeOperations/Paths/RoadSense.h"
#include "game/Features/RealTimeOperations/Paths/WayNode.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

// Empty when no operation is running. A target that two objectives share is listed twice, and so
// counts double in the mean below.
std::vector<Ptr<VantorBaseObject>> FindOpenTargets() {
  std::vector<Ptr<VantorBaseObject>> targets;
  if (const auto operation = GameSession::Instance().Operation)
    for (const auto& objective : operation->GetObjectives())
      for (const auto& target : objective->CurrentTargetObjects)
        if (target) targets.push_back(target);
  return targets;
}

// The mean position of the open targets; the origin without any.
glm::vec3 FindCenterOfOperation() {
  const auto targets = FindOpenTargets();
  glm::vec3 sum{0};
  for (const auto& target : targets) sum += target->GetPosition();
  // The test keeps an empty list from dividing by zero. Targets at (0, 0, 0) and (10, 0, 20) give
  // (5, 0, 10).
  return targets.empty() ? sum : sum / static_cast<float>(targets.size());
}

bool IsTankerSuggested() {
  const auto operation = GameSession::Instance().Operation;
  return operation &&
         std::ranges::any_of(operation->OperationData->RequiredUnits, [](const auto& unit) { return unit->TypeId == "F_CAR_TL"; });
}

Ptr<Command> GetRetreat() { return GameSession::Instance().GameCommandManager->GetCommandByType(CommandType::CMD_RETREAT); }

// It has nothing to do, and a home to go to.
bool CanMakeRoom(const Ptr<Car>& vehicle) {
  return vehicle && vehicle->IsSquad() && vehicle->AwaitsOrder() && GetRetreat()->CheckActive(vehicle);
}

// The places that a vehicle takes up on its way from one node to the next.
std::vector<Footprint> TraceWay(const Spline& spline, int from, int to, const Footprint& vehicle) {
  // Stations run from 0 to the last one inclusive, so a last station of 6 gives seven footprints,
  // and back() is the vehicle standing at the end node.
  const Course course(spline, {spline[from], spline[to]}, vehicle);
  std::vector<Footprint> places;
  for (int station = 0; station <= course.GetLastStation(); ++station) places.push_back(course.GetFootprint(float(station)));
  return places;
}

}  // namespace

// --- Setting up

void SquadRetractLogic::Init(const Ptr<Waypoint>& homePosition, const Ptr<Waypoint>& startPosition, const Ptr<Waypoint>& exitPosition) {
  if (!ConnectToNetwork()) return;
  CollectWaypoints(homePosition, startPosition, exitPosition);
  centerOfOperation = FindCenterOfOperation();
  // A start or exit given without the other is not taken directly. CollectWaypoints has added it
  // to its category, so it merely competes with the rest for being nearest to the targets.
  if (startPosition && exitPosition)
    SetStartAndExit(startPosition, exitPosition);
  else
    SetStartAndExit(Spline::GetNearestWaypoint(GetPositions(WayPointCategories::MAP_ENTRY), centerOfOperation),
                    Spline::GetNearestWaypoint(GetPositions(WayPointCategories::MAP_EXIT), centerOfOperation));
  if (thisCar) StartRoutine(SetUpArrival(homePosition));
}

bool SquadRetractLogic::ConnectToNetwork() {
  auto& log = Logger(this);
  thisCar = GetObject().Get<Car>();
  if (!thisCar) log.LogError("Editor | Car component not found!");
  const auto tag = thisCar ? thisCar->SplineTag : std::string(VehiclePathTag);

  const bool isTagged = !World::FindTagged(tag).empty();
  if (!isTagged) log.LogError("Editor | {0} object not found!", tag);
  // A missing tag is logged but not fatal: whichever SplineWindow the world yields serves instead.
  // If the tag exists and no window is found for it, the setup fails.
  const auto window = isTagged ? SplineWindow::FindTagged(tag) : World::Find<SplineWindow>();
  if (!window) {
    log.LogError("Editor | SplineWindow object not found!");
    return false;
  }
  astarPath = New<AstarPath>(window->GetSpline());
  if (tag != VehiclePathTag) astarPath->reverseCost = 1;  // water and air have no wrong side

  followSpline = GetObject().Get<FollowSpline>();
  if (!followSpline) {
    log.LogError("Editor | FollowSpline component in '{0}'not found!", GetName());
    return false;
  }
  followSpline->SetSpline(window);
  followSpline->InitFollowSpline();
  // One event per waypoint, indexed by waypoint id, which is how DriveAlong looks them up.
  // Assigning anew also drops handlers from an earlier Init.
  followSpline->events.assign(astarPath->actSpline->Length(), {});
  return true;
}

void SquadRetractLogic::CollectWaypoints(const Ptr<Waypoint>& home, const Ptr<Waypoint>& start, const Ptr<Waypoint>& exit) {
  positions.clear();
  // A waypoint with several categories goes into several lists. The lists hold pointers, so a
  // claim made through one is seen in all.
  for (const auto& waypoint : *astarPath->actSpline)
    for (const auto category : waypoint->categories) positions[category].push_back(waypoint);

  const auto require = [&](WayPointCategories category, const Ptr<Waypoint>& given, const std::string& name) {
    if (given) positions[category].push_back(given);
    // The lookup leaves an empty list behind and setup goes on, so later searches in this category
    // find nothing instead of failing here.
    if (positions[category].empty()) Logger(this).LogError("There are no {0} positions in the scene!", name);
  };
  require(WayPointCategories::HOME_POSITION, home, "home");
  require(WayPointCategories::MAP_ENTRY, start, "map entry");
  require(WayPointCategories::MAP_EXIT, exit, "map exit");
}

void SquadRetractLogic::SetStartAndExit(const Ptr<Waypoint>& start, const Ptr<Waypoint>& exit) {
  startPos = start;
  exitPos = exit;
  if (!start || !followSpline) return;
  followSpline->originalStartIndex = start->id;
  followSpline->SetUpStartingPoint();
}

// Takes its argument by value, because the coroutine outlives the call to Init and a reference
// could dangle after the first co_await. The home must be settled before GetEntryPath is called,
// which returns an empty path without one.
Routine SquadRetractLogic::SetUpArrival(Ptr<Waypoint> homePosition) {
  co_await NextFrame();
  SetupHomePositions(homePosition);
  co_await NextFrame();
  SetHomePosition();
  thisCar->Queue<ActionDriveTo>()->Init(GetEntryPath(), Siren::On);
  if (!thisCar->StartPersonal.empty()) thisCar->Queue<ActionExitCar>();
  PostInit();
}

// The place is claimed at once, so that a vehicle spawned in the same frame takes another.
void SquadRetractLogic::SetupHomePositions(const Ptr<Waypoint>& homePosition) {
  // A given home is used even if another vehicle holds it. Otherwise a free home is sought, and
  // failing that a node on the way to one; GetTargetPos throws if the network has no home at all.
  HomePos = homePosition ? homePosition : ChooseHomePosition();
  if (!HomePos) HomePos = GetTargetPos();
  thisCar->SetHomePosition(HomePos);
  if (HomePos) HomePos->blockedBy = &GetObject();
}

// Of a convoy, the first vehicle drives farthest, so that it is not in the way of those behind it.
Ptr<Waypoint> SquadRetractLogic::ChooseHomePosition() {
  const auto followers = static_cast<size_t>(GameSession::Instance().NumberOfOtherSpawns);
  // Unlike GetUsable, GetFree does not offer homes where an idle vehicle would first have to
  // leave.
  auto homes = GetFree(GetPositions(WayPointCategories::HOME_POSITION));
  std::ranges::stable_sort(homes, {}, [&](const Ptr<Waypoint>& home) { return glm::distance(home->position, centerOfOperation); });
  // Must follow the sort: the partition is stable, so the order by distance survives within both
  // groups. An obstructing home is then chosen only if too few others remain.
  PutObstructingHomesLast(homes);
  // With two more spawns to come, the three best homes stay in the running, and the one with the
  // longest way from the entry wins.
  homes.resize(std::min(homes.size(), followers + 1));
  if (homes.empty()) return nullptr;
  // A home with an empty path measures 0 and loses to any that has a way. Among equals the first
  // wins, which is the one ranked best above.
  return std::ranges::max(homes, {}, [&](const Ptr<Waypoint>& home) { return pathLength(GetPath(startPos, home)); });
}

// Where tow trucks, cranes and ladders stop for the open targets, and one place for the tanker at each fire.
WaypointList SquadRetractLogic::FindStopsForTargets() const {
  auto cannonStops = IsTankerSuggested() ? GetPositions(WayPointCategories::EXTINGUISH) : WaypointList();
  // An extinguishing place that is also a home does not count as a stop, or homes would be pushed
  // back for lying on the way to themselves.
  std::erase_if(cannonStops, [](const Ptr<Waypoint>& stop) { return stop->IsHomePosition(); });
  WaypointList stops;
  for (const auto& target : FindOpenTargets()) {
    // Nodes below the target count if they belong to this vehicle's network and have been gathered
    // into it; until then Point is null.
    for (const auto& stop : target->GetObject().GetAllBelow<WayNode>())
      if (stop->Point && stop->Path == thisCar->SplineTag) stops.push_back(stop->Point);
    if (const auto burning = As<VantorGameObject>(target); burning && burning->IsBurning() && !cannonStops.empty())
      stops.push_back(Spline::GetNearestWaypoint(cannonStops, target->GetPosition()));
  }
  return stops;
}

// A vehicle that parks across the way to a target would be driven through.
void SquadRetractLogic::PutObstructingHomesLast(WaypointList& homes) const {
  const auto& spline = *astarPath->actSpline;
  // The vehicle's own box, which must exist, stands in for whatever will drive to the stops.
  const auto vehicle = Footprint::OfBox({}, {0, 0, 1}, thisCar->Get<BoxCollider>()->Size);
  std::vector<Footprint> ways;
  for (const auto& stop : FindStopsForTargets()) {
    // Just the legs that touch a stop are traced, out of it and into it, not the whole route from
    // the entry.
    for (const int next : stop->subways) std::ranges::copy(TraceWay(spline, stop->id, next, vehicle), std::back_inserter(ways));
    for (const int before : stop->reversedWays) std::ranges::copy(TraceWay(spline, before, stop->id, vehicle), std::back_inserter(ways));
  }
  std::ranges::stable_partition(homes, [&](const Ptr<Waypoint>& home) {
    // Without a way in there is no heading to park at, so such a home counts as clear. Otherwise
    // the vehicle is taken to stand as it would after driving in from the first node before it.
    if (home->reversedWays.empty()) return true;
    const auto parked = TraceWay(spline, home->reversedWays.front(), home->id, vehicle).back();
    return std::ranges::none_of(ways, [&](const Footprint& place) { return place.GetOverlap(parked) > 0; });
  });
}

// Walks back along the ways from all homes in turn, one node per pass.
Ptr<Waypoint> SquadRetractLogic::GetTargetPos() const {
  // A copy, since the entries are moved back along the network in the loop.
  auto places = GetPositions(WayPointCategories::HOME_POSITION);
  if (places.empty()) throw ArgumentError("No home positions found.");
  const auto& spline = *astarPath->actSpline;
  // The number of passes is bounded by the number of waypoints, so a ring of blocked nodes cannot
  // keep the search going forever.
  for (int pass = 0; pass < spline.Length(); ++pass)
    for (auto& place : places) {
      // Steps back before testing: if home 7 is reached from 6 and 6 from 5, the first pass tests
      // 6 and the second 5. A place without a way in stays where it is and is tested again.
      if (!place->reversedWays.empty()) place = spline[place->reversedWays.front()];
      if (!place->isBlockedSpot()) return place;
    }
  return startPos;
}

void SquadRetractLogic::SetHomePositionManual(const Ptr<Waypoint>& home, const Ptr<Waypoint>& start, const Ptr<Waypoint>& exit) {
  // All three or none: if one is null, the present home, entry and exit are kept and just the
  // target is set again.
  if (home && start && exit) {
    HomePos = home;
    SetStartAndExit(start, exit);
  }
  SetHomePosition();
}

void SquadRetractLogic::SetHomePosition() { TargetPos = HomePos ? HomePos : GetTargetPos(); }

void SquadRetractLogic::PostInit() {
  if (startPos) GetObject().SetPosition(startPos->position);
}

// --- Places and paths

const WaypointList& SquadRetractLogic::GetPositions(WayPointCategories category) const {
  // Lets a reference be returned for a category that has no list, without inserting one into the
  // map.
  static const WaypointList none;
  const auto found = positions.find(category);
  return found == positions.end() ? none : found->second;
}

Ptr<Waypoint> SquadRetractLogic::FindFreePosition(WayPointCategories category, glm::vec3 near) const {
  return FindFreePosition(GetPositions(category), near);
}

Ptr<Waypoint> SquadRetractLogic::FindFreePosition(const WaypointList& candidates, glm::vec3 near) const {
  // The result may still be held by an idle vehicle, since GetUsable falls back to such places.
  // MakeRoomAt sends that vehicle away.
  return Spline::GetNearestWaypoint(GetUsable(candidates), near);
}

WaypointList SquadRetractLogic::GetFree(WaypointList places) const {
  std::erase_if(places, [&](const Ptr<Waypoint>& place) { return IsTaken(*place) || !HasRoomAt(*place); });
  return places;
}

WaypointList SquadRetractLogic::GetUsable(WaypointList places) const {
  if (auto free = GetFree(places); !free.empty()) return free;
  // Reached when no place is free. What remains has a holder that can be sent home and nobody
  // lying there; a place without a holder drops out, as CanMakeRoom rejects null.
  std::erase_if(places, [&](const Ptr<Waypoint>& place) {
    return !CanMakeRoom(place->blockedBy ? place->blockedBy->Get<Car>() : nullptr) || !HasRoomAt(*place);
  });
  return places;
}

Obstacle SquadRetractLogic::FindObstacleAt(const WaypointList& stops) const {
  if (!GetUsable(stops).empty()) return Obstacle::None;
  // An empty list gives NoStop, because all_of holds for no elements. One stop without room is
  // enough for InjuredAtStop.
  return std::ranges::all_of(stops, [&](const Ptr<Waypoint>& stop) { return HasRoomAt(*stop); }) ? Obstacle::NoStop
                                                                                                 : Obstacle::InjuredAtStop;
}

// A vehicle's own claim does not count against it, so it can choose the place it already holds.
bool SquadRetractLogic::IsTaken(const Waypoint& place) const { return place.isBlockedSpot() && place.blockedBy != &GetObject(); }

bool SquadRetractLogic::HasRoomAt(const Waypoint& place) const {
  const auto roadSense = GetObject().Get<RoadSense>();
  return !roadSense || roadSense->HasRoomAt(place.position);
}

void SquadRetractLogic::MakeRoomAt(const Waypoint& place) const {
  constexpr float halfWidth = 2.5f;
  // A square of 5 by 5 around the waypoint, so vehicles that hold another place but reach into
  // this one are found too.
  const Footprint room{.Centre = Footprint::OnGround(place.position), .HalfWidth = halfWidth, .HalfLength = halfWidth};
  for (const auto& vehicle : VantorEnviroment::Current().CarList) {
    // The list holds weak references; an expired one locks to null and is skipped by CanMakeRoom
    // before it is dereferenced.
    if (!CanMakeRoom(vehicle.Lock()) || vehicle->SplineTag != thisCar->SplineTag) continue;
    const auto roadSense = vehicle->Get<RoadSense>();
    if (place.blockedBy == &vehicle->GetObject() || (roadSense && roadSense->GetFootprint().GetOverlap(room) > 0))
      GetRetreat()->PushActions({nullptr, vehicle.Lock(), nullptr});
  }
}

float SquadRetractLogic::GetContactOnWayTo(const Ptr<Waypoint>& stop) {
  const auto roadSense = GetObject().Get<RoadSense>();
  // CurrentPos is null until the first Stop, which makes the path empty and the contact 0.
  const auto path = GetPath(CurrentPos, stop);
  return roadSense && !path.empty() ? roadSense->GetContactAtEnd(*astarPath->actSpline, path) : 0;
}

Ptr<Waypoint> SquadRetractLogic::GetNearestExitPoint(const Ptr<Waypoint>& from) const {
  return Spline::GetNearestWaypoint(GetPositions(WayPointCategories::MAP_EXIT), from ? from->position : GetObject().GetPosition());
}

WaypointList SquadRetractLogic::GetPath(const Ptr<Waypoint>& start, const Ptr<Waypoint>& end) {
  return start && end && astarPath ? astarPath->GetPath(*start, *end) : WaypointList();
}

WaypointList SquadRetractLogic::GetEntryPath() {
  if (!HomePos) return {};
  // The claim is lifted while the path is sought and set again afterwards, so the home belongs to
  // this vehicle even if another held it before.
  HomePos->blockedBy = nullptr;
  auto path = GetPath(startPos, HomePos);
  HomePos->blockedBy = &GetObject();
  return path;
}

// Starts at the home position, wherever the vehicle stands now.
WaypointList SquadRetractLogic::GetExitPath() { return GetPath(HomePos, exitPos); }

// Adds up the straight lines between neighbours: (0, 0, 0), (3, 0, 4), (3, 0, 10) gives 5 + 6 =
// 11. Empty paths and single waypoints give 0.
float SquadRetractLogic::pathLength(const WaypointList& path) {
  float length = 0;
  for (size_t i = 1; i < path.size(); ++i) length += glm::distance(path[i - 1]->position, path[i]->position);
  return length;
}

// --- Driving

// Another way between the same ends, if there is a clearer one.
WaypointList SquadRetractLogic::GoRoundParkedVehicles(const WaypointList& path) {
  constexpr int mostDetours = 4;
  constexpr float brush = 1;
  const auto roadSense = GetObject().Get<RoadSense>();
  if (!roadSense) return path;
  auto clearest = path, tried = path;
  auto contact = roadSense->FindContactWithParked(*astarPath->actSpline, path);
  float least = contact.Sum;
  // The two ends must stay, so a path needs a node between them that can be avoided. Contact of up
  // to 1 is accepted as it is.
  for (int detour = 0; detour < mostDetours && least > brush && tried.size() > 2; ++detour) {
    const auto distance = [&](const Ptr<Waypoint>& node) { return glm::distance(Footprint::OnGround(node->position), contact.Place); };
    // Bars the inner node nearest to the contact. Barred nodes add up over the rounds, even after
    // a detour that was rejected, so the next search has to try something else.
    astarPath->avoided.insert((*std::ranges::min_element(tried.begin() + 1, tried.end() - 1, {}, distance))->id);
    tried = GetPath(path.front(), path.back());
    contact = roadSense->FindContactWithParked(*astarPath->actSpline, tried);
    // A detour must save more than 1: with a least contact of 6, one of 5.5 is passed over and one
    // of 4 is taken.
    if (contact.Sum >= least - brush) continue;
    least = contact.Sum;
    clearest = tried;
  }
  // The set belongs to this vehicle's path finder; left filled, it would bend all later paths.
  astarPath->avoided.clear();
  return clearest;
}

void SquadRetractLogic::DriveAlong(WaypointList path) {
  // Stop sets Arrived, so an empty path ends the drive at once.
  if (path.empty()) return Stop();
  path = GoRoundParkedVehicles(path);
  TargetPos = path.back();
  Arrived = false;
  auto& arrival = followSpline->events.at(TargetPos->id);
  // Handlers stay after a drive, so this keeps a second trip to the same waypoint from adding
  // another. One left on a waypoint that is now merely passed does nothing, as ArrivedAtTarget
  // compares with the current TargetPos.
  if (arrival.Count() == 0) arrival.Add(this, &SquadRetractLogic::ArrivedAtTarget);

  SetSolid(false);
  SetCarving(false);
  const auto driver = GetObject().Get<AIControlled>();
  driver->SetPath(path);
  GetObject().SetPosition(path.front()->position);
  if (const auto roadSense = GetObject().Get<RoadSense>()) roadSense->Begin(*followSpline->GetSpline(), path, driver->speed);
  followSpline->StartMoving(path.front()->id);
  ArrivedAtTarget();  // a path of one waypoint ends where it starts
}

void SquadRetractLogic::ArrivedAtTarget() {
  if (!TargetPos || TargetPos->id != followSpline->GetCurrentPoint()) return;
  Stop();
  // Carving returns on arrival alone; a Stop from elsewhere leaves it off.
  SetCarving(true);
}

void SquadRetractLogic::Stop() {
  // ConnectToNetwork sets astarPath before followSpline, so testing the latter covers both.
  if (followSpline && astarPath->actSpline->Length() > 0) {
    CurrentPos = (*astarPath->actSpline)[followSpline->GetCurrentPoint()];
    followSpline->Pause();
  }
  if (const auto roadSense = GetObject().Get<RoadSense>()) roadSense->End();
  SetSolid(true);
  Arrived = true;
  // A vehicle on its way off the map takes no orders until it has handed over what it carries.
  if (const auto car = GetObject().Get<Car>()) car->IsSelectable = !car->HasAction<ActionArrivedAtBase>();
}

void SquadRetractLogic::SetSolid(bool isSolid) {
  if (const auto box = GetObject().Get<BoxCollider>()) box->IsTrigger = !isSolid;
}

void SquadRetractLogic::SetCarving(bool carves) {
  for (const auto& obstacle : GetObject().GetAllBelow<NavigationObstacle>()) obstacle->Carves = carves;
}

}  // namespace vantor::realtimeoperations
