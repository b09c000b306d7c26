#include "game/Features/Locking/Components/LockComponents.h"

#include "game/Features/RealTimeOperations/Data/VantorPrototypeNames.h"

namespace vantor::locking {

void LockedByRescueTeamsComponent::sortRescueTeams() {
  const auto getPlace = [](const Ptr<RescueTeamRequirement>& team) {
    const auto& order = realtimeoperations::VantorPrototypeSort::entrance;
    return std::ranges::find(order, team->TypeId, [](auto name) { return ToName(name); }) - order.begin();
  };
  std::ranges::stable_sort(RequiredRescueTeams, {}, getPlace);
}

}  // namespace vantor::locking
