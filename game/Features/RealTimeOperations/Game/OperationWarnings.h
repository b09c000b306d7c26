#pragma once
#include "engine/Core/Object.h"

namespace vantor::core {
class EventManager;
}

namespace vantor::realtimeoperations {

class VantorGameObject;

// Warns the player in the hint bubble of dangers that arise during play. Closing the bubble leads the camera there.
class OperationWarnings : public Object {
 public:
  // The limits are the event's fail conditions.
  void Update(core::EventManager& events, const std::map<std::string, int>& limits, float timeElapsed);

 private:
  std::map<std::string, std::vector<Ref<VantorGameObject>>> endangered;  // at the last look, by the warning's text
  float timeSinceLook = 0;
  bool hasLooked = false;
};

}  // namespace vantor::realtimeoperations
