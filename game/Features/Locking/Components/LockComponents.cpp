#include "game/Features/Locking/Components/LockComponents.h"

#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::locking {

void LockedByRescueTeamsComponent::sortRescueTeams() {
  std::ranges::stable_sort(RequiredRescueTeams, {}, [](const auto& team) { return units::VantorPrototypeSort::GetPlace(team->TypeId); });
}

}  // namespace vantor::locking
