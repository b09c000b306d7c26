#include "game/Features/AutoMissions/Contexts/AbstractAutoMissionsContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"

namespace vantor::automissions {

void AbstractAutoMissionsContext::SetEventListeners() {
  using Self = AbstractAutoMissionsContext;
  Listen(AutoMissionEvent::AutoMissionAdded, &Self::OnAutoMissionAdded);
  Listen(AutoMissionEvent::AutoMissionRemoved, &Self::RemoveMission);
  Listen(AutoMissionEvent::TutorialAutoMissionRemoved, &Self::RemoveMission);
  for (const auto event : std::initializer_list<EventWith<int>>{
           AutoMissionEvent::AutoMissionStarted, AutoMissionEvent::AutoMissionStartTime, AutoMissionEvent::AutoMissionFinished,
           AutoMissionEvent::AutoMissionCancelled, AutoMissionEvent::AutoMissionDeleted})
    Listen(event, &Self::OnAutoMissionChanged);
}

Ptr<AutoMissionContext> AbstractAutoMissionsContext::GetMission(int entityId) const {
  const auto found = std::ranges::find(Missions, entityId, [](const auto& card) { return card->EntityId; });
  if (found != Missions.end()) return *found;
  Logger(this).LogWarning("Mission with ID = [{0}] not found in list of missions", entityId);
  return nullptr;
}

void AbstractAutoMissionsContext::OnAutoMissionAdded(int entityId) {
  const auto card = AddSubContext<AutoMissionContext>(this, entityId);
  card->Init(EventManager, EntityManager);
  card->InitProperties();
  Missions.Add(card);
  OnMissionsChanged();
}

void AbstractAutoMissionsContext::OnAutoMissionChanged(int entityId) {
  for (const auto& card : Missions)
    if (card->EntityId == entityId) card->ReadState();
  OnMissionsChanged();
}

void AbstractAutoMissionsContext::RemoveMission(int entityId) {
  const auto card = GetMission(entityId);
  if (!card) return;
  Logger(this).LogInfo("<color=orange>Removing AutoMission: id = [{0}], mission = [{1}]</color>", entityId, card->TypeId.Get());
  if (card->Selected) ClearSelection();
  card->DeInit();
  std::erase(SubContexts, Ptr<GameContext>(card));
  Missions.Remove(card);
  OnMissionsChanged();
}

void AbstractAutoMissionsContext::OnSelect(const Ptr<AutoMissionContext>& mission) {
  ClearSelection();
  SelectedMission = mission;
  Selected = mission->Selected = true;
}

void AbstractAutoMissionsContext::OnSelect(const Ptr<CancelLoansContext>& loan) {
  ClearSelection();
  SelectedLoan = loan;
  Selected = loan->Selected = true;
}

void AbstractAutoMissionsContext::ClearSelection() {
  if (SelectedMission.Get()) SelectedMission->Selected = false;
  if (SelectedLoan.Get()) SelectedLoan->Selected = false;
  SelectedMission = nullptr;
  SelectedLoan = nullptr;
  Selected = false;
}

}  // namespace vantor::automissions
