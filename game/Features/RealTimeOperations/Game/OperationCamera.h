#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// Sets the map's camera up for an event group: its start point, its bounds, its tap input, and the fog around what it can see.
struct OperationCamera {
  // False if the map has no camera.
  static bool Init(const SceneObject& eventGroup, const std::string& startPositionName, bool fitBorderFog);
  static void RemoveSelection();
  // Leaves the view where a finger may already aim, though a ring menu has moved it there and would give it back.
  static void Stay();
  // Stays if the player can tap one of the targets as it is. Else it glides no farther than it must to uncover one that lies under a
  // control, or to the nearest one if none is on the screen. A drag takes the camera back at once.
  static void LeadTo(const std::vector<Ref<VantorGameObject>>& targets);
  // Glides up to halfway to a unit that the player doesn't see, unless he is moving the camera. What he has to do stays in view.
  static void LeadTowards(const VantorGameObject& unit);
  static std::vector<Ptr<SceneObject>> FindSceneCameras();  // all but those of the user interface
};

}  // namespace vantor::realtimeoperations
