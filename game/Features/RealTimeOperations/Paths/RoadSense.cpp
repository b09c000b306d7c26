#include "game/Features/RealTimeOperations/Paths/RoadSense.h"

#include "engine/Navigation/Navigation.h"
#include "engine/Navigation/NavigationObstacle.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float RangeOfSight = 40;
constexpr int HalfWheelbase = 2;  // metres; the vehicle points from where its course was to where it will be
constexpr glm::vec3 RoomForAPerson{.9f};
constexpr float GapInTraffic = 1.5f;
constexpr float Foresight = 1.2f, ForesightStep = .15f;  // seconds
constexpr float SecondsToBrake = .4f, SecondsToPullAway = .8f;

bool AreOncoming(const Footprint& first, const Footprint& second) { return glm::dot(first.Forward, second.Forward) < -.7f; }

}  // namespace

void RoadSense::Begin(const Spline& spline, const WaypointList& path, float fullSpeed) {
  course = Course(spline, path, GetFootprint());
  isDriving = IsEnabled();
  lastTarget = Footprint::OnGround(path.front()->position);
  travelled = timeLost = 0;
  speed = fullSpeed;
  pace = 1;
  PlanFrom(0);
}

Footprint RoadSense::GetFootprint() const {
  const auto& object = GetObject();
  return Footprint::OfBox(object.GetPosition(), object.GetForward(), object.Get<BoxCollider>()->Size);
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
}

// Of two vehicles that meet head-on, the one on the wrong side of the road makes room.
void RoadSense::PlanFrom(int first) {
  plannedFrom = first;
  const auto standing = FindStandingObstacles();
  const auto traffic = FindTraffic();
  course.Plan(first, [&](int station) {
    auto obstacles = standing;
    if (!course.IsAgainstLane(station)) return obstacles;
    for (const auto& other : traffic)
      if (const auto there = other->Predict((float(station) - travelled) / speed); AreOncoming(there, course.GetFootprint(float(station))))
        obstacles.push_back(there);
    return obstacles;
  });
}

std::vector<Footprint> RoadSense::FindStandingObstacles() const {
  const auto position = GetObject().GetPosition();
  std::vector<Footprint> found;
  const auto add = [&](const SceneObject& object, glm::vec3 centre, glm::vec3 size) {
    if (glm::distance(position, centre) < RangeOfSight) found.push_back(Footprint::OfBox(centre, object.GetForward(), size));
  };
  for (const auto& obstacle : Navigation::GetObstacles()) {
    if (const auto vehicle = obstacle->GetObject().Get<RoadSense>(); vehicle && vehicle->isDriving) continue;
    const auto box = obstacle->GetBox();
    add(obstacle->GetObject(), box.Place.Position, box.Size);
  }
  for (const auto& person : VantorEnviroment::Current().HumanList)
    if (person && person->IsActive()) add(person->GetObject(), person->GetPosition(), RoomForAPerson);
  return found;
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

// The one that has the other farther ahead gives way: the follower in a queue, the later one at a crossing. So two never both wait.
bool RoadSense::MustGiveWayTo(const RoadSense& other) const {
  const auto mine = GetFootprint(), theirs = other.GetFootprint();
  const float lead = glm::dot(theirs.Centre - mine.Centre, mine.Forward + theirs.Forward);
  if (lead == 0 ? this < &other : lead < 0) return false;

  for (float seconds = ForesightStep; seconds <= Foresight; seconds += ForesightStep) {
    auto here = course.GetFootprint(travelled + speed * seconds);
    here.HalfLength += GapInTraffic;
    if (const auto there = other.Predict(seconds); here.GetOverlap(there) > 0) return !AreOncoming(here, there);
  }
  return false;
}

void RoadSense::OnUpdate() {
  if (!isDriving) return;
  const bool givesWay = timeLost < Patience && std::ranges::any_of(FindTraffic(), [&](const auto& other) { return MustGiveWayTo(*other); });
  pace = std::clamp(pace + Time::FrameTime() / (givesWay ? -SecondsToBrake : SecondsToPullAway), 0.f, 1.f);
  timeLost += (1 - pace) * Time::FrameTime();
}

}  // namespace vantor::realtimeoperations
