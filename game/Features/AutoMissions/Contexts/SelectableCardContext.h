#pragma once
#include "game/Features/AutoMissions/Contexts/RequiredUnitContext.h"

namespace vantor::automissions {

class AbstractAutoMissionsContext;

// What the cards of missions and of loans share: both hold units for a while, and can be selected in a list.
class SelectableCardContext : public GameContext {
 public:
  Collection<Ptr<RequiredUnitContext>> RequiredUnits;
  Property<bool> Running, Selected, IsButtonEnabled{true};

  Ptr<RequiredUnitContext> FindUnit(const std::string& unitTypeId) const {
    const auto found = std::ranges::find(RequiredUnits, unitTypeId, [](const auto& unit) { return unit->TypeId.Get(); });
    return found == RequiredUnits.end() ? nullptr : *found;
  }
  bool Holds(const std::string& unitTypeId) const { return bool(FindUnit(unitTypeId)); }

  FIELDS(SelectableCardContext, BASE(GameContext), RequiredUnits, Running, Selected, IsButtonEnabled)

 protected:
  static float GetShareDone(float remaining, float total) { return total > 0 ? std::clamp(1 - remaining / total, 0.f, 1.f) : 1; }
};

}  // namespace vantor::automissions
