#pragma once
#include <unordered_map>

#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::constructions {

// Knows which street pieces meet, and which doors a street touches.
class StreetConnections : public core::SubSystem<ConstructionSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

  void Update();        // and reports what has changed
  void CheckStreets();  // also checks the doors
  void CheckDoors();
  // The street piece at a construction's door; nullopt if there is none. A level-1 door is 2 tiles wide, later ones 4.
  std::optional<int> FindStreetAtDoor(int level, GridRotation rotation, Vector2I position, int width, int height) const;
  // Whether a vehicle gets from that door to the map's exit.
  bool IsDoorConnected(int level, GridRotation rotation, Vector2I position, int width, int height) const;
  // A tile in front of a construction, after rotation. Width and height are one less than the extents.
  static Vector2I CalculateDoorPosition(Vector2I door, GridRotation rotation, int width, int height);

 private:
  static void MeetNeighbours(StreetComponent& street, Vector2I position, const std::unordered_map<Vector2I, int>& pieces, bool isAtMapExit);
  std::optional<int> FindStreetAt(Vector2I tile) const;
  Vector2I GetPosition(const Construction& construction) const;

  std::optional<Vector2I> mapExit;  // kept, because an area may be cleared during an operation, when the HQ's scene is gone
};

}  // namespace vantor::constructions
