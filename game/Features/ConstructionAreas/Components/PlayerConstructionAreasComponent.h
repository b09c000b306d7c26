#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::constructionareas {

// How much of the overgrown land around the HQ the player has cleared.
struct PlayerConstructionAreasComponent : EntityComponent {
  int MaxUnlockedAreas = 0;  // at the HQ's level
  int UnlockedAreasCount = 0;
  int UnlockingAreasCount = 0;  // clearings that are running
  FIELDS(PlayerConstructionAreasComponent, BASE(EntityComponent), MaxUnlockedAreas, UnlockedAreasCount, UnlockingAreasCount)
};

}  // namespace vantor::constructionareas
