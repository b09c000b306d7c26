#pragma once
#include "game/Features/RealTimeOperations/Missions/GameResult.h"
#include "game/Features/RealTimeOperations/Missions/MissionInfo.h"

namespace vantor::realtimeoperations {

// Scores a scripted mission: points for speed and for objectives, and the medal that they earn.
class CalculateMissionPoints {
 public:
  struct MedalPoints {
    int diamond = 0, platinum = 0, gold = 0, silver = 0, bronze = 0;
  };

  int currentPoints = 0;
  bool isSecredTargetActive = true;  // the special goal
  float timeMin = 0, timeMax = 0;    // between these times, the speed points fall from full to their minimum
  int allSurvivedBonus = 0;
  bool allSurvived = true;
  std::optional<MedalPoints> medalPoints;
  MissionInfo Best;

  void Init(bool resetAll);
  int GetPoints() const;  // the speed points
  void AddPoints(int points, int timeBonus) { currentPoints += points + timeBonus; }
  GameResult CalcGameResult(bool succeeded, const std::map<int, Ptr<Objective>>& objectives);

 private:
  static void ReportAllSurvivedBonus(const GameResult& result);
  float GetTimeTaken() const;
  MedalType GetMedal(int points) const;

  double missionStartTime = 0;
};

}  // namespace vantor::realtimeoperations
