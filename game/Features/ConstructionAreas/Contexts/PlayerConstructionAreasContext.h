#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::constructionareas {

// How much land the player has cleared.
class PlayerConstructionAreasContext : public ui::GameEntityContext {
 public:
  Property<int> MaxUnlockedAreas, UnlockedAreasCount, UnlockingAreasCount;
  FIELDS(PlayerConstructionAreasContext, BASE(ui::GameEntityContext), MaxUnlockedAreas, UnlockedAreasCount, UnlockingAreasCount)
};

}  // namespace vantor::constructionareas
