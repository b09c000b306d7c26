#pragma once
#include "game/Features/Operations/Contexts/RealTimeOperationContext.h"

namespace vantor::test {

// Chooses emergencies on the operation map, and has OperationPlayer play them.
struct Dispatcher {
  using Emergency = Ptr<operations::RealTimeOperationContext>;

  static Emergency FindPlayable();               // the best paid one that the player has the units and credits for, or null
  static bool Play(const Emergency& emergency);  // from the HQ and back to it; true for a victory
  static std::string Describe();                 // what is on the map
};

}  // namespace vantor::test
