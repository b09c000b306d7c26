#pragma once
#include "game/Features/RealTimeOperations/Data/MedalType.h"

namespace vantor::realtimeoperations {

// The best result of a scripted mission so far.
struct MissionInfo {
  int index = 0;
  MedalType medal = MedalType::MEDAL_NONE;
};

}  // namespace vantor::realtimeoperations
