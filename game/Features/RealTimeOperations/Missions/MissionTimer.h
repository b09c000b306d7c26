/*
 * Adds up the time that UpdateTimer is given and, once targetTime is reached, calls the mission
 * and turns invalid. It has no clock of its own.
 */
#pragma once
#include "game/Features/RealTimeOperations/Game/OperationBase.h"

namespace vantor::realtimeoperations {

// A countdown that calls its mission's OnTimer once.
class MissionTimer {
 public:
  MissionTimer(int id, float targetDuration, Ref<OperationBase> mission)
      : Id(id), targetTime(targetDuration), mission(std::move(mission)) {}

  const int Id;

  bool IsValid() const { return isValid; }
  void Invalidate() { isValid = false; }
  void UpdateTimer(float timeElapsed) {
    if (!isValid) return;
    currTime += timeElapsed;
    if (currTime < targetTime) return;
    mission->OnTimer(timeElapsed);
    // Follows the call, so the timer still counts as valid inside OnTimer.
    Invalidate();
  }

 private:
  float currTime = 0, targetTime;
  bool isValid = true;
  Ref<OperationBase> mission;
};

}  // namespace vantor::realtimeoperations
