#include "game/Features/RealTimeOperations/Paths/RoadSense.h"

#include "engine/Navigation/Navigation.h"
#include "engine/Navigation/NavigationAgent.h"
#include "engine/Navigation/NavigationObstacle.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Paths/StepAside.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float RangeOfSight = 40;
constexpr int HalfWheelbase = 2;  // metres; the vehicle points from where its course was to where it will be
constexpr float GapInTraffic = 1.5f;
constexpr float RangeOfPriority = 30, WayStep = 2;  // metres
constexpr float SlowestPace = .3f;                  // whoever is slower is passed like a parked vehicle
constexpr float RoomForAVehicle = 4.2f;             // from the middle of its stop
constexpr float FarthestInReverse = 60;             // metres
constexpr float SecondsToBrake = .4f, SecondsToPullAway = .8f;
constexpr float SecondsOfHaste = 2;         // out of patience, it goes on regardless for so long
constexpr float SecondsToStepAside = 1.5f;  // before the vehicle comes

// How far along its way the first one touches the other's.
std::optional<float> FindMeeting(const std::vector<Footprint>& way, const std::vector<Footprint>& other) {
  for (size_t i = 0; i < way.size(); ++i)
    if (Touches(other, way[i])) return float(i) * WayStep;
  return {};
}

// Lets a trial steer round the obstacles, and adds what it touches nevertheless.
void AddContact(RoadSense::Contact& contact, Course& trial, int from, const std::vector<Footprint>& obstacles) {
  trial.Plan(from, [&](int) { return obstacles; });
  for (int station = from; station <= std::min(from + Course::LookAhead, trial.GetLastStation()); ++station)
    for (const auto& obstacle : obstacles) {
      const auto place = trial.GetFootprint(float(station));
      const float overlap = place.GetOverlap(obstacle);
      contact.Sum += overlap;
      if (overlap <= contact.Deepest) continue;
      contact.Deepest = overlap;
      contact.Place = place.Centre;
    }
}

bool AreOncoming(const Footprint& first, const Footprint& second) { return glm::dot(first.Forward, second.Forward) < -.7f; }

}  // namespace

void RoadSense::Begin(const Spline& spline, const WaypointList& path, float fullSpeed) {
  course = Course(spline, path, GetFootprint());
  isDriving = IsEnabled();
  isArriving = path.front()->Is(WayPointCategories::MAP_ENTRY);
  isLeaving = path.back()->Is(WayPointCategories::MAP_EXIT);
  lastTarget = Footprint::OnGround(path.front()->position);
  travelled = timeLost = 0;
  isReversing = isStanding = false;
  speed = fullSpeed;
  PlanFrom(0);
  UpdateWayAhead();
  pace = isDriving && MustWait() ? 0 : 1;
  if (!isDriving || !isArriving) return;
  const auto ahead = wayAhead.front().Forward;  // nobody sees it turn at the edge of the map
  GetObject().LookAt(GetObject().GetPosition() + glm::vec3(ahead.x, 0, ahead.y));
}

Footprint RoadSense::GetFootprint() const {
  const auto& object = GetObject();
  return Footprint::OfBox(object.GetPosition(), object.GetForward(), object.Get<BoxCollider>()->Size);
}

bool RoadSense::HasRoomAt(glm::vec3 stop) const {
  return !IsEnabled() || !VantorEnviroment::Current().LiesSomebodyInCircle(stop, RoomForAVehicle);
}

float RoadSense::GetContactAtEnd(const Spline& spline, const WaypointList& path) const {
  Contact contact;
  if (!IsEnabled()) return contact.Sum;
  Course trial(spline, path, GetFootprint());
  AddContact(contact, trial, std::max(0, trial.GetLastStation() - Course::LookAhead), FindStandingObstacles(path.back()->position));
  return contact.Sum;
}

RoadSense::Contact RoadSense::FindContactWithParked(const Spline& spline, const WaypointList& path) const {
  Contact contact;
  if (!IsEnabled()) return contact;
  Course trial(spline, path, GetFootprint());
  const auto parked = FindParkedVehicles();
  for (int from = 0; from < trial.GetLastStation(); from += Course::LookAhead) AddContact(contact, trial, from, parked);
  return contact;
}

std::vector<Footprint> RoadSense::FindParkedVehicles() const {
  std::vector<Footprint> parked;
  for (const auto& car : VantorEnviroment::Current().CarList) {
    const auto other = car ? car->Get<RoadSense>() : nullptr;
    if (!other || other == this || !other->IsActive() || other->isLeaving) continue;
    parked.push_back(other->isDriving ? other->course.GetFootprint(float(other->course.GetLastStation())) : other->GetFootprint());
  }
  return parked;
}

// --- Steering

void RoadSense::Steer(glm::vec3& target, glm::vec3& direction) {
  if (!isDriving) return;
  const auto onPath = Footprint::OnGround(target);
  travelled += glm::distance(std::exchange(lastTarget, onPath), onPath);
  // What lies under the wheels must not change any more.
  if (const int firstFree = static_cast<int>(travelled) + HalfWheelbase + 1; firstFree > plannedFrom) PlanFrom(firstFree);

  const auto offset = course.GetOffset(travelled);
  const auto slope = (course.GetOffset(travelled + HalfWheelbase) - course.GetOffset(travelled - HalfWheelbase)) / (2.f * HalfWheelbase);
  target += glm::vec3(offset.x, 0, offset.y);
  direction += glm::vec3(slope.x, 0, slope.y) * glm::length(direction);

  // Where the path turns back on itself, the vehicle backs up instead of spinning round, unless it would have to do so for long.
  if (glm::dot(direction, GetObject().GetForward()) * (isReversing ? -1.f : 1.f) < 0)
    isReversing = !isReversing && course.GetLengthUntilItTurnsBack(travelled) < FarthestInReverse;
  if (isReversing) direction = -direction;
}

// Of two vehicles that meet head-on, the one on the wrong side of the road makes room.
void RoadSense::PlanFrom(int first) {
  plannedFrom = first;
  const auto standing = FindStandingObstacles(GetObject().GetPosition());
  const auto traffic = FindTraffic();
  course.Plan(first, [&](int station) {
    auto obstacles = standing;
    for (const auto& other : traffic) {
      const auto there = other->Predict((float(station) - travelled) / speed);
      const bool isOncoming = course.IsAgainstLane(station) && AreOncoming(there, course.GetFootprint(float(station)));
      if (isOncoming || other->pace < SlowestPace) obstacles.push_back(there);
    }
    return obstacles;
  });
}

std::vector<Footprint> RoadSense::FindStandingObstacles(glm::vec3 around) const {
  std::vector<Footprint> found;
  const auto add = [&](const Footprint& place) {
    if (glm::distance(Footprint::OnGround(around), place.Centre) < RangeOfSight) found.push_back(place);
  };
  for (const auto& thing : Navigation::FindThings(&GetObject())) add(Footprint::OfBox(thing));
  for (const auto& agent : Navigation::GetAgents()) add(GetRoomFor(agent->GetObject()));
  return found;
}

void RoadSense::ClearWay() const {
  std::vector<Footprint> places;
  for (float ahead = 1; ahead < speed * SecondsToStepAside; ++ahead) places.push_back(course.GetFootprint(travelled + ahead));
  SendIdlersAside(places, wayAhead);
}

// Nobody runs into the side of a vehicle, or into its way just before it comes.
void RoadSense::HoldWalkersBack() const {
  constexpr float secondsAhead = .4f, hold = .15f;
  std::vector<Footprint> places{GetFootprint()};
  for (float ahead = 1; ahead < speed * secondsAhead + 1; ++ahead) places.push_back(course.GetFootprint(travelled + ahead));
  for (const auto& agent : Navigation::GetAgents()) {
    if (agent->IsStopped || agent->Speed <= 0) continue;
    const auto& walker = agent->GetObject();
    auto room = GetRoomFor(walker);
    if (Touches(places, room)) continue;
    room.Centre += Footprint::OnGround(walker.GetForward()) * (agent->Speed * secondsAhead);
    if (Touches(places, room)) agent->Hold = hold;
  }
}

// --- Giving way

std::vector<Ptr<RoadSense>> RoadSense::FindTraffic() const {
  const auto position = GetObject().GetPosition();
  std::vector<Ptr<RoadSense>> found;
  for (const auto& car : VantorEnviroment::Current().CarList) {
    const auto other = car ? car->Get<RoadSense>() : nullptr;
    if (other && other != this && other->isDriving && glm::distance(position, car->GetPosition()) < RangeOfSight) found.push_back(other);
  }
  return found;
}

void RoadSense::UpdateWayAhead() {
  wayAhead.clear();
  for (float ahead = 0; ahead <= RangeOfPriority && travelled + ahead < float(course.GetLastStation() + 1); ahead += WayStep)
    wayAhead.push_back(course.GetFootprint(travelled + ahead));
}

// Where two ways meet, whoever is there first goes first, and the other stops short of that place. Whoever pulls out lets all others pass.
bool RoadSense::MustGiveWayTo(const RoadSense& other) const {
  const auto &mine = wayAhead, &theirs = other.wayAhead;
  const auto untilMeeting = FindMeeting(mine, theirs);
  if (!untilMeeting) return false;
  const float untilTheyCome = FindMeeting(theirs, mine).value_or(*untilMeeting);  // rounding may hide a mere touch
  if (IsPullingOut() != other.IsPullingOut()) return IsPullingOut();
  if (*untilMeeting == untilTheyCome) {
    // Waiting doesn't help against a vehicle that comes head-on.
    if (AreOncoming(mine.front(), theirs.front())) return false;
    const float lead = glm::dot(theirs.front().Centre - mine.front().Centre, mine.front().Forward + theirs.front().Forward);
    if (lead == 0 ? this < &other : lead < 0) return false;
  } else if (*untilMeeting < untilTheyCome) {
    return false;
  }
  return *untilMeeting <= speed * SecondsToBrake + GapInTraffic;
}

bool RoadSense::MustWait() const {
  const auto traffic = FindTraffic();
  if (std::ranges::any_of(traffic, [&](const auto& other) { return MustGiveWayTo(*other); })) return true;
  const auto here = GetFootprint();
  const float brakingDistance = speed * SecondsToBrake;
  const auto isInTheWay = [&](const Footprint& other) {
    const float reach = here.HalfLength + other.HalfLength + brakingDistance + 1;
    if (glm::distance(here.Centre, other.Centre) > reach || here.GetOverlap(other) > 0) return false;
    for (float ahead = 1; ahead < brakingDistance + 1; ++ahead)
      if (course.GetFootprint(travelled + ahead).GetOverlap(other) > 0) return true;
    return false;
  };
  if (std::ranges::any_of(traffic, [&](const auto& other) { return other->pace < SlowestPace && isInTheWay(other->GetFootprint()); }))
    return true;
  std::vector<Footprint> people;  // who are on their feet; for one who lies there, waiting is no use
  for (const auto& agent : Navigation::GetAgents()) people.push_back(GetRoomFor(agent->GetObject()));
  // A vehicle never stays where it touches somebody to wait for somebody else.
  return std::ranges::none_of(people, [&](const Footprint& person) { return here.GetOverlap(person) > 0; }) &&
         std::ranges::any_of(people, isInTheWay);
}

void RoadSense::OnUpdate() {
  if (!isDriving) return;
  UpdateWayAhead();
  ClearWay();
  if (!isStanding) HoldWalkersBack();
  const bool givesWay = timeLost < Patience && MustWait();
  pace = std::clamp(pace + Time::FrameTime() / (givesWay ? -SecondsToBrake : SecondsToPullAway), 0.f, 1.f);
  if (std::exchange(isStanding, pace == 0) != isStanding) GetObject().Get<SquadRetractLogic>()->SetCarving(isStanding);
  timeLost += (timeLost < Patience ? 1 - pace : 1) * Time::FrameTime();
  if (timeLost > Patience + SecondsOfHaste) timeLost = 0;
}

}  // namespace vantor::realtimeoperations
