#pragma once
#include "game/Features/RealTimeOperations/Commands/Obstacle.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// The special helicopters, which the player calls to a target instead of giving them orders. They are named by their unit type.
class HelicopterCall {
 public:
  // What keeps one from a target: the one rule for its button, for what lights up and can be tapped, and for what the player is told.
  static Obstacle FindObstacle(const std::string& helicopter, const Ptr<VantorGameObject>& target);
  static Obstacle FindLeastObstacle(const std::string& helicopter);  // at any target
  static std::vector<Ptr<VantorGameObject>> FindTargets(const std::string& helicopter);
  static std::string Explain(const std::string& helicopter, Obstacle obstacle);  // a text key
};

}  // namespace vantor::realtimeoperations
