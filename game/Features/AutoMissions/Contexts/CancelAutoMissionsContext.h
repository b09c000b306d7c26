#pragma once
#include "game/Features/AutoMissions/Contexts/AbstractAutoMissionsContext.h"
#include "game/Features/AutoMissions/Utils/RequestedUnitItemsData.h"

namespace vantor::automissions {

// Missions and loans that hold units which an operation needs.
class CancelAutoMissionsContext : public AbstractAutoMissionsContext {
 public:
  Collection<Ptr<RequiredUnitContext>> RequestedUnits;  // with the number that is still missing
  Collection<Ptr<AutoMissionContext>> FilteredMissions;
  Collection<Ptr<CancelLoansContext>> FilteredLoans;

  void SetFilter(const Ptr<RequestedUnitItemsData>& request);
  // Applies the changes since the last call. False once nothing is missing, or nothing is left that could free units.
  bool UpdateFilter();
  // Calls the waiting units in if all of them are back by now.
  void EndRequest();
  // Calls in as many of a mission's units as the operation lacks.
  void SendUnitsReleasedByMission(const AutoMissionContext& mission);
  FIELDS(CancelAutoMissionsContext, BASE(AbstractAutoMissionsContext), RequestedUnits, FilteredMissions, FilteredLoans)

 protected:
  void SetEventListeners() override;
  void OnMissionsChanged() override { isOutdated = true; }

 private:
  void OnUpdateCancelAutoMissions(const Ptr<RequestedUnitItemsData>& request);
  void UpdateRequestedUnits();
  void UpdateFilteredMissions();
  void UpdateFilteredLoans();
  bool IsMissing(const std::string& unitTypeId) const;
  void SelectFirst();

  Ptr<RequestedUnitItemsData> requestedUnitsData;  // null while no request is served
  bool isOutdated = false;
  bool hasWaitedForUnits = false;
};

}  // namespace vantor::automissions
