#pragma once
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"

namespace vantor::realtimeoperations {

class Action;

// Watches for work that the player leaves undone, and after a while marks the objects concerned with the unit that they need.
class OperationHints : public Object {
 public:
  enum class Task { WindowPerson, Gaper, TowCar, Debris, Defect, Bomb, Cutting, MissingPerson, Count };

  OperationHints();

  void Update(float timeElapsed);
  void OnReport(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target);

 private:
  struct Timer {
    float Delay = 0, Waited = 0;  // seconds
    bool IsShown = false;
    std::vector<Ref<Action>> Running;  // null once its unit was called away
  };

  Timer& GetTimer(Task task) { return timers[static_cast<size_t>(task)]; }

  std::array<Timer, static_cast<size_t>(Task::Count)> timers;
};

}  // namespace vantor::realtimeoperations
