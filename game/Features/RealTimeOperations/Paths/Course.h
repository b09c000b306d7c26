#pragma once
#include <functional>
#include <vector>

#include "game/Features/RealTimeOperations/Data/Waypoint.h"
#include "game/Features/RealTimeOperations/Paths/Footprint.h"

namespace vantor::realtimeoperations {

class Spline;

// The line that a vehicle takes along a path. It has a station every metre, at which it may run some steps to the side of the path.
// It begins and ends on the path, and moves by at most one step from station to station.
class Course {
 public:
  static constexpr int LookAhead = 22;  // stations that a plan covers
  static constexpr float StepWidth = .45f;
  static constexpr int WidestSwerve = 10;  // steps

  using ObstaclesAt = std::function<std::vector<Footprint>(int station)>;

  Course() = default;
  Course(const Spline& spline, const WaypointList& path, const Footprint& vehicle);

  // Chooses the line after the station that touches the obstacles least. With no way round, it goes through them.
  void Plan(int from, const ObstaclesAt& getObstacles);

  int GetLastStation() const { return static_cast<int>(stations.size()) - 1; }
  bool IsAgainstLane(int station) const { return At(station).IsAgainstLane; }
  float GetLengthUntilItTurnsBack(float metres) const;  // or ends
  glm::vec2 GetOffset(float metres) const;              // from the path, this far along it
  Footprint GetFootprint(float metres) const;

 private:
  struct Station {
    Footprint OnPath;
    bool IsAgainstLane = false;
    int MostSteps = WidestSwerve;
    int Steps = 0;  // to the right

    Footprint MovedBy(int steps) const;
    float GetCost(int steps, const std::vector<Footprint>& obstacles) const;
  };

  const Station& At(int station) const;
  void PlaceStations(const Spline& spline, const WaypointList& path, const Footprint& vehicle);
  void LimitSwerving();

  std::vector<Station> stations;
};

}  // namespace vantor::realtimeoperations
