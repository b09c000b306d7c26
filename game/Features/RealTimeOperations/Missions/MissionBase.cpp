#include "game/Features/RealTimeOperations/Missions/MissionBase.h"

namespace vantor::realtimeoperations {

int MissionBase::AddMissionTimer(float waitTime) {
  const int id = nextTimerID++;
  TimerList.try_emplace(id, id, waitTime, this);
  return id;
}

void MissionBase::RemoveTimer(int id) {
  if (const auto timer = TimerList.find(id); timer != TimerList.end()) timer->second.Invalidate();
}

bool MissionBase::IsTimerValid(int id) const { return TimerList.contains(id) && TimerList.at(id).IsValid(); }

int MissionBase::AddMissionObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind, std::string localizedStringKey, float bonusTime,
                                     int bonus, int timeBonus) {
  while (Objectives.contains(nextObjectiveID)) ++nextObjectiveID;  // the server's objectives share the list
  const auto objective = New<MissionObjective>(std::move(definition), kind);
  objective->ObjectiveID = nextObjectiveID++;
  objective->localizedStringKey = std::move(localizedStringKey);
  objective->BonusTime = bonusTime;
  objective->BonusPoints = bonus;
  objective->BonusTimePoints = timeBonus;
  Objectives[objective->ObjectiveID] = objective;
  return objective->ObjectiveID;
}

void MissionBase::SetObjectiveValue(int id, int value) {
  const auto objective = GetObjectiveByIndex(id);
  if (!objective) return;
  if (value >= objective->GetCurrentTarget() && OperationTime < objective->BonusTime) objective->AchievedWithTimeBonus = true;
  CalcObjectiveProgress(*objective);
}

void MissionBase::CalcObjectiveProgress(MissionObjective& objective) {
  if (objective.AchievedBonus || !objective.ObjectiveIsAchieved) return;
  objective.AchievedBonus = true;
  calcPoints.AddPoints(objective.BonusPoints, objective.AchievedWithTimeBonus ? objective.BonusTimePoints : 0);
}

}  // namespace vantor::realtimeoperations
