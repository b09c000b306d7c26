#pragma once
#include "game/Features/RealTimeOperations/Data/MedalType.h"
#include "game/Features/RealTimeOperations/Missions/MissionObjective.h"

namespace vantor::realtimeoperations {

// The score sheet of a scripted mission.
struct GameResult {
  bool succeeded = false;
  float timeTaken = 0;
  bool allSurvived = false;
  int allSurvivedPoints = 0, efficiencyPoints = 0, totalPoints = 0;
  bool achievedSpecialGoal = false;
  int neededForSilver = 0, neededForGold = 0;
  MedalType achievedMedal = MedalType::MEDAL_NONE;
  bool medalWasAchievedBefore = false;
  std::map<int, Ptr<MissionObjective>> grObjectives;  // null for the operation's own objectives
};

}  // namespace vantor::realtimeoperations
