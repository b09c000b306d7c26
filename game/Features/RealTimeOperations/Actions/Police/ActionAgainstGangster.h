#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class Human;

// The base of an officer's timed work against a gangster.
class ActionAgainstGangster : public TimedWork {
 public:
  using TimedWork::TimedWork;

 protected:
  Ptr<Human> GetOfficer() const;
  Ptr<Human> GetGangster() const;
  bool CanGoOn() const;  // true if the gangster is unharmed and not arrested, and the officer is unharmed

  void SetPoliceWork(float work, float speed);
  // An event that left a value at 0 gets a warning and the fallback.
  static float OrFallback(float value, std::string_view quotedName, float fallback = DefaultWork);

  static constexpr float DefaultWork = 100;
};

}  // namespace vantor::realtimeoperations
