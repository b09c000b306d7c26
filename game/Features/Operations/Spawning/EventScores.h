#pragma once
#include "game/Features/Operations/Spawning/RTEData.h"
#include "game/Features/Operations/Utils/SpawnTypeText.h"

namespace vantor::operations {

// The penalties that keep the events on the map varied. Each function adds to the candidates' values.
struct EventScores {
  // Sorts the candidates by length into thirds, and holds back the thirds that have more events on the map than another.
  static void CalculateValueBonusTime(Candidates& candidates);
  static void CalculateValueOutOfSeason(Candidates& candidates, SpawnTypes season);
  static void CalculateValueUnitNumber(Candidates& candidates, int largeEventUnits, bool preferLarge);
  static void CalculateValueInLastTen(Candidates& candidates, const std::vector<std::string>& lastTen);
  static void CalculateValueMiniEvents(Candidates& candidates);
  static void CalculateValueDepotMiniEvent(Candidates& candidates);
};

}  // namespace vantor::operations
