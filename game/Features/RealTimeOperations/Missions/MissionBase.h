#pragma once
#include "game/Features/RealTimeOperations/Game/RealTimeEvent.h"
#include "game/Features/RealTimeOperations/Missions/CalculateMissionPoints.h"
#include "game/Features/RealTimeOperations/Missions/MissionTimer.h"

namespace vantor::realtimeoperations {

// The base of scripted missions: adds points, timers and objectives of the script's own to an event.
class MissionBase : public RealTimeEvent {
 public:
  MissionBase() { calcPoints.Init(true); }

  virtual int GetScore() const { return calcPoints.GetPoints(); }
  virtual bool IsSpecialGoalAchieved() const { return calcPoints.isSecredTargetActive; }
  GameResult CalcGameResult(bool succeeded) { return calcPoints.CalcGameResult(succeeded, Objectives); }
  void AddPointsNoMessages(int points) { calcPoints.AddPoints(points, 0); }

  // The script updates the timers that it adds.
  int AddMissionTimer(float waitTime);
  void RemoveTimer(int id);
  bool IsTimerValid(int id) const;

  int AddMissionObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind, std::string localizedStringKey, float bonusTime, int bonus,
                          int timeBonus);
  Ptr<MissionObjective> GetObjectiveByIndex(int id) const { return As<MissionObjective>(GetObjective(id)); }
  void SetObjectiveValue(int id, int value) override;

  std::map<int, MissionTimer> TimerList;

 protected:
  CalculateMissionPoints calcPoints;

 private:
  void CalcObjectiveProgress(MissionObjective& objective);

  int nextTimerID = 1, nextObjectiveID = 1;
};

}  // namespace vantor::realtimeoperations
