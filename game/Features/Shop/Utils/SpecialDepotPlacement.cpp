#include "game/Features/Shop/Utils/SpecialDepotPlacement.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/Positioning/Data/HqMap.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::shop {

std::pair<Vector2I, GridRotation> SpecialDepotPlacement::GetStartPositionAndRotation(core::EventManager& eventManager,
                                                                                     std::optional<Vector2I> startPosition,
                                                                                     GridRotation startRotation,
                                                                                     const std::string& typeId) {
  using enum tutorial::OneTimeHintEvents;
  const Vector2I onWater{183, 101};
  if (!TypeIdComparator::IsWaterDepot(typeId)) return {startPosition.value_or(positioning::HqMap::StartPlace), startRotation};
  eventManager.QueueEvent(TypeIdComparator::IsWaterBoatDepot(typeId) ? EventWith<>(BuildingWaterBoats) : BuildingWaterPlanes);
  return {onWater, GridRotation::East};
}

}  // namespace vantor::shop
