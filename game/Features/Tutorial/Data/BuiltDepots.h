#pragma once
#include <set>

#include "game/Core/Vectors.h"

namespace vantor::tutorial {

// What the player has built so far. The tutorial system keeps it up to date for the HQ lessons.
struct BuiltDepots : Object {
  static constexpr const char* FireRescue = "B_DEPOT_F_CAR_RW";
  static constexpr const char* Doctor = "B_DEPOT_R_CAR_NA";
  static constexpr const char* Ambulance = "B_DEPOT_R_CAR_RW";
  static constexpr const char* TowCar = "B_DEPOT_T_CAR_AW";

  std::set<std::string> TypeIds;  // of every construction that was placed, finished or not
  std::set<std::string> Finished;
};

}  // namespace vantor::tutorial
