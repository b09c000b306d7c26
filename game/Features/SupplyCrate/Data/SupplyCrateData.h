#pragma once
#include "game/Core/Vectors.h"

namespace vantor::supplycrate {

// A crate on the HQ map: the player's own, or one at another player's.
struct SupplyCrateData : Object {
  bool OwnCrate = false;
  bool Available = false;
  std::string Type;  // of the content
  int Amount = 0;
  bool Locked = false;
  int CostEm = 0;   // emeralds that unlock it
  int Respawn = 0;  // seconds from its collection to the next look for one
};

}  // namespace vantor::supplycrate
