#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {

class Human;

// Who died last in an operation, and what would have saved him.
struct LastDeath {
  std::string Lesson;  // a text key with a place for the time; empty until somebody dies

  void Remember(Human& person);  // just before he dies
};

}  // namespace vantor::realtimeoperations
