#pragma once
#include "engine/Core/Object.h"

namespace vantor::core {
class EventManager;
}

namespace vantor::realtimeoperations {

// Warns the player in the hint bubble of dangers that arise during play. Closing the bubble leads the camera there.
class OperationWarnings : public Object {
 public:
  void Update(core::EventManager& events, float timeElapsed);

 private:
  std::set<std::string> present;  // the dangers at the last look, by text
  float timeSinceLook = 0;
  bool hasLooked = false;
};

}  // namespace vantor::realtimeoperations
