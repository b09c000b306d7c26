#pragma once
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"

namespace vantor::rescueteamoverview {

// The window with all the player's unit types, by department.
class RescueTeamWindowContext : public GameWindowContext {
 public:
  RescueTeamWindowContext() { IsFullscreen = true; }

  Collection<Ptr<realtimeoperations::UnitItemContext>> UnitItemsAll;
  Collection<Ptr<realtimeoperations::UnitItemContext>> UnitItemsF, UnitItemsR, UnitItemsP, UnitItemsT;  // those that can be called
  Collection<Ptr<realtimeoperations::UnitItemContext>> DisplayUnitItemsF, DisplayUnitItemsR, DisplayUnitItemsP, DisplayUnitItemsT;

  Ptr<realtimeoperations::UnitItemContext> GetUnitItemContext(const std::string& typeId) const;
  FIELDS(RescueTeamWindowContext, BASE(GameWindowContext), UnitItemsAll, UnitItemsF, UnitItemsR, UnitItemsP, UnitItemsT, DisplayUnitItemsF,
         DisplayUnitItemsR, DisplayUnitItemsP, DisplayUnitItemsT)
};

class RescueTeamOverviewContext : public GameContext {
 public:
  static constexpr const char* WindowId = "RescueTeamOverview";

  int PlayerEntityId = -1;
  Ptr<RescueTeamWindowContext> windowContext = New<RescueTeamWindowContext>();

  int GetMaximumCountOfAvailableUnit(const std::string& typeId) const;
  int GetBorrowedCountOfAvailableUnit(const std::string& typeId) const;
  FIELDS(RescueTeamOverviewContext, BASE(GameContext), windowContext)
};

}  // namespace vantor::rescueteamoverview
