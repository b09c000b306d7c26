#pragma once
#include "game/Features/RealTimeOperations/Game/RealTimeEvent.h"
#include "game/Features/RealTimeOperations/Missions/CalculateMissionPoints.h"
#include "game/Features/RealTimeOperations/Missions/MissionTimer.h"

namespace vantor::realtimeoperations {

// The base of scripted missions: adds points, timers and objectives of the script's own to an event.
class MissionBase : public RealTimeEvent {
 public:
  MissionBase() { calcPoints.Init(true); }
  void SetOperationData(Ptr<operations::OperationData> data) override;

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

  // Units that the script sends in, one after the other, as if the player had called them.
  void CreateFireTruckOnPath() { SendIn("F_CAR_RW"); }
  void CreateRescueVehicleOnPath() { SendIn("R_CAR_NA"); }
  void CreateRTWOnPath() { SendIn("R_CAR_RW"); }
  void CreateTurntableLadderVehicleOnPath() { SendIn("F_CAR_DL"); }
  void CreateTowCarOnPath() { SendIn("T_CAR_AW"); }
  void CreateAllVehiclesOnPath();  // the five above
  void CreateCopVehicle() { SendIn("P_CAR_SW"); }
  void CreateCommandoVehicle() { SendIn("P_CAR_SEK"); }
  void CreateCraneVehicle() { SendIn("T_CAR_KF"); }
  void CreateBoat() { SendIn("R_CAR_RB"); }
  void CreateResureHelicopter() { SendIn("T_CAR_BH"); }

  // Persons get in at once, without walking to the vehicle.
  static void LoadAllPersonsInVehicles();                                     // every crew into its own
  static void LoadInCar(const std::string& personName, VantorHumanTyp type);  // one person, hidden or not, into the nearest

  // Holds back a unit that has just arrived, and flashes it, until FindandResetCar releases the first idle vehicle that is held back. That
  // returns null if there is none.
  static void BlockAndFlashMobileAfterStart(const Ptr<VantorMobileObject>& unit);
  static Ptr<VantorMobileObject> FindandResetCar();
  static void ConnectHydrant();  // every hose that a firefighter holds, if there is a hydrant near a fire

  std::map<int, MissionTimer> TimerList;

 protected:
  void SetOperationResult(OperationResult result) override;

  CalculateMissionPoints calcPoints;

 private:
  std::string GetMedalKey() const;  // where the player's registry keeps the best medal
  void SendIn(const std::string& unitType);
  void CalcObjectiveProgress(MissionObjective& objective);

  int nextTimerID = 1, nextObjectiveID = 1;
};

}  // namespace vantor::realtimeoperations
