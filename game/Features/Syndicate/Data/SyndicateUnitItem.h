#pragma once
#include "game/Core/Vectors.h"

namespace vantor::syndicate {

// How many units of a type members can lend each other.
struct SyndicateUnitItem : Object {
  static constexpr const char* NeverRequested = "F_CAR_LF";  // planes can only be bought

  std::string Type;
  std::string Group;  // its department's prefix: "F_"
  bool IsVisibleForRequests = true;
  int AvailableCount = 0;          // how many the player can lend
  int MaxAvailableForRequest = 0;  // how many the player can request
  int MaxHqUnits = 0;              // the same, over all types

  // Returns whether anything changed.
  bool UpdateValues(int available, int maxHq, int maxForRequest) {
    const bool hasChanged = AvailableCount != available || MaxHqUnits != maxHq || MaxAvailableForRequest != maxForRequest;
    AvailableCount = available;
    MaxHqUnits = maxHq;
    MaxAvailableForRequest = maxForRequest;
    return hasChanged;
  }

  std::string ToText() const override { return Type + ": Available=" + std::to_string(AvailableCount); }
};

}  // namespace vantor::syndicate
