#pragma once
#include "game/Core/Vectors.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::test {

// Where the automatic player builds: depots on both sides of the street that the tutorial began, boats and planes on the shore.
struct TownPlan {
  static constexpr int StreetX = 173;

  struct Lot {
    Vector2I Position;
    GridRotation Rotation;
  };

  static std::optional<Lot> FindFreeLot(const std::string& typeId);  // nothing until more land is cleared
};

}  // namespace vantor::test
