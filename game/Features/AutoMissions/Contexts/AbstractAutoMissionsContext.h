#pragma once
#include "game/Features/AutoMissions/Contexts/AutoMissionContext.h"
#include "game/Features/AutoMissions/Contexts/CancelLoansContext.h"

namespace vantor::automissions {

// A list with a card for each mission. At most one mission or loan is selected.
class AbstractAutoMissionsContext : public GameContext {
 public:
  Collection<Ptr<AutoMissionContext>> Missions;
  Property<Ptr<AutoMissionContext>> SelectedMission;
  Property<Ptr<CancelLoansContext>> SelectedLoan;
  Property<bool> Selected;

  Ptr<AutoMissionContext> GetMission(int entityId) const;  // warns and returns null if there is none
  virtual void OnSelect(const Ptr<AutoMissionContext>& mission);
  void OnSelect(const Ptr<CancelLoansContext>& loan);
  void ClearSelection();
  FIELDS(AbstractAutoMissionsContext, BASE(GameContext), Missions, SelectedMission, SelectedLoan, Selected)

 protected:
  void SetEventListeners() override;
  virtual void OnMissionsChanged() = 0;  // a mission was added or removed, or changed its state

 private:
  void OnAutoMissionAdded(int entityId);
  void OnAutoMissionChanged(int entityId);
  void RemoveMission(int entityId);
};

}  // namespace vantor::automissions
