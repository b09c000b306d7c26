#pragma once
#include "game/Core/Vectors.h"

namespace vantor::achievements {

struct InitializedData : Object {
  std::vector<int> Achievements;  // entities
  int PlayerEntityId = 0;         // 0 while there is no player
};

// A level was reached.
struct AchievementPopUpData : Object {
  std::string TypeID;
  int TargetValue = 0;
};

}  // namespace vantor::achievements
