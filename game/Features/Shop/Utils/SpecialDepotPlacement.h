#pragma once
#include "game/Core/EventManager.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::shop {

// Where placing a construction begins. Depots on the water have a place of their own.
struct SpecialDepotPlacement {
  // For a water depot it also asks for the hint that explains it.
  static std::pair<Vector2I, GridRotation> GetStartPositionAndRotation(core::EventManager& eventManager,
                                                                       std::optional<Vector2I> startPosition, GridRotation startRotation,
                                                                       const std::string& typeId);
};

}  // namespace vantor::shop
