#include "game/Features/RealTimeOperations/Paths/Course.h"

#include <algorithm>
#include <array>
#include <limits>
#include <ranges>

#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"
#include "game/Features/RealTimeOperations/Paths/Spline.h"

namespace vantor::realtimeoperations {

namespace {

constexpr int StraightStations = 3;                              // at the end, so that the vehicle parks as the path says
constexpr float ShareOfRadius = .6f;                             // the part of a bend's radius that a swerve may use
constexpr float Clearance = .3f;                                 // metres kept free on each side
constexpr float CostOfSteering = .12f;                           // for one step; a metre of overlap at one station costs 1
constexpr float CostOfRoadStep = .004f, CostOfVergeStep = .02f;  // the verge has lamps and hedges that are no known obstacles

// The cheapest line to one step of one station.
struct CheapestLine {
  float Cost = std::numeric_limits<float>::infinity();
  int StepsBefore = 0;
};

struct CheapestLines {
  CheapestLine& operator[](int steps) { return lines[steps + Course::WidestSwerve]; }
  std::array<CheapestLine, 2 * Course::WidestSwerve + 1> lines;
};

}  // namespace

Course::Course(const Spline& spline, const WaypointList& path, const Footprint& vehicle) {
  PlaceStations(spline, path, vehicle);
  LimitSwerving();
}

// Measures the path in the follower's own steps, so that both agree on how far it has come.
void Course::PlaceStations(const Spline& spline, const WaypointList& path, const Footprint& vehicle) {
  float metres = 0;
  auto onPath = vehicle;
  onPath.Centre = Footprint::OnGround(path.front()->position);
  for (size_t i = 1; i < path.size(); ++i) {
    const int from = path[i - 1]->id, to = path[i]->id;
    for (int step = 1; step <= FollowSpline::StepsPerCurve; ++step) {
      const auto point = Footprint::OnGround(spline.GetPointBetween(float(step) / FollowSpline::StepsPerCurve, from, to));
      const float length = glm::distance(onPath.Centre, point);
      if (length == 0) continue;
      onPath.Forward = (point - onPath.Centre) / length;
      for (metres += length; float(stations.size()) <= metres;) {
        onPath.Centre = point - onPath.Forward * (metres - float(stations.size()));
        stations.push_back({onPath, !spline.CheckIfConsecutive(from, to)});
      }
      onPath.Centre = point;
    }
  }
  stations.push_back({onPath});
}

// There is little room in a tight bend, and none if the path turns back on itself.
void Course::LimitSwerving() {
  for (int i = GetLastStation(); i >= 0; --i) {
    auto& station = stations[i];
    const float turn = std::acos(std::clamp(glm::dot(station.OnPath.Forward, At(i + 1).OnPath.Forward), -1.f, 1.f));
    const float room = std::min(ShareOfRadius / std::max(turn, .01f) / StepWidth, float(WidestSwerve));
    station.MostSteps = i >= GetLastStation() - StraightStations ? 0 : std::min(static_cast<int>(room), At(i + 1).MostSteps + 1);
  }
}

const Course::Station& Course::At(int station) const { return stations[std::clamp(station, 0, GetLastStation())]; }

Footprint Course::Station::MovedBy(int steps) const {
  auto moved = OnPath;
  moved.Centre += OnPath.GetRight() * (float(steps) * StepWidth);
  return moved;
}

float Course::Station::GetCost(int steps, const std::vector<Footprint>& obstacles) const {
  const bool isTowardsVerge = (steps > 0) != IsAgainstLane;
  float cost = float(std::abs(steps)) * (isTowardsVerge ? CostOfVergeStep : CostOfRoadStep);
  auto vehicle = MovedBy(steps);
  vehicle.HalfWidth += Clearance;
  for (const auto& obstacle : obstacles) cost += vehicle.GetOverlap(obstacle);
  return cost;
}

void Course::Plan(int from, const ObstaclesAt& getObstacles) {
  const int count = std::min(LookAhead, GetLastStation() - from);
  if (count <= 0) return;

  std::array<CheapestLines, LookAhead + 1> cheapest;
  cheapest[0][stations[from].Steps].Cost = 0;
  for (int i = 1; i <= count; ++i) {
    const auto& station = stations[from + i];
    auto obstacles = getObstacles(from + i);
    auto wholeWidth = station.OnPath;
    wholeWidth.HalfWidth += float(station.MostSteps) * StepWidth + Clearance;
    std::erase_if(obstacles, [&](const Footprint& obstacle) { return wholeWidth.GetOverlap(obstacle) == 0; });

    for (int steps = -station.MostSteps; steps <= station.MostSteps; ++steps) {
      auto& line = cheapest[i][steps];
      for (int before = std::max(steps - 1, -WidestSwerve); before <= std::min(steps + 1, WidestSwerve); ++before)
        if (const float cost = cheapest[i - 1][before].Cost + (before == steps ? 0 : CostOfSteering); cost < line.Cost)
          line = {cost, before};
      if (std::isfinite(line.Cost)) line.Cost += station.GetCost(steps, obstacles);
    }
  }

  // A line that ends beside the path has yet to steer back.
  const auto total = [&](int steps) { return cheapest[count][steps].Cost + float(std::abs(steps)) * CostOfSteering; };
  int steps = std::ranges::min(std::views::iota(-WidestSwerve, WidestSwerve + 1), {}, total);
  for (int i = count; i > 0; --i) {
    stations[from + i].Steps = steps;
    steps = cheapest[i][steps].StepsBefore;
  }
}

float Course::GetLengthUntilItTurnsBack(float metres) const {
  int station = static_cast<int>(std::ceil(metres)) + 1;  // beyond the place where it has just done so
  const auto goesOn = [&] { return glm::dot(At(station).OnPath.Forward, At(station + 1).OnPath.Forward) > 0; };
  while (station < GetLastStation() && goesOn()) ++station;
  return float(station) - metres;
}

glm::vec2 Course::GetOffset(float metres) const {
  const auto offsetAt = [](const Station& station) { return station.MovedBy(station.Steps).Centre - station.OnPath.Centre; };
  const int before = static_cast<int>(std::floor(metres));
  return glm::mix(offsetAt(At(before)), offsetAt(At(before + 1)), metres - float(before));
}

Footprint Course::GetFootprint(float metres) const {
  const auto& station = At(static_cast<int>(std::lround(metres)));
  return station.MovedBy(station.Steps);
}

}  // namespace vantor::realtimeoperations
