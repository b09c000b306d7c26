#pragma once
#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"

namespace vantor::automissions {

// Missions and loans that hold units which an operation needs.
class CancelAutoMissionsContext : public AbstractAutoMissionsContext {
 public:
  int PlayerEntityId = 0;

  Collection<Ptr<RequiredUnitContext>> RequestedUnits;
  Collection<Ptr<AutoMissionContext>> FilteredMissions;
  Collection<Ptr<CancelLoansContext>> FilteredLoans;
  FIELDS(CancelAutoMissionsContext, BASE(AbstractAutoMissionsContext), RequestedUnits, FilteredMissions, FilteredLoans)
};

}  // namespace vantor::automissions
