#pragma once
#include "game/Core/Vectors.h"

namespace vantor::player {

// The statistics counted during operations.
ENUM(Counter, Invalid = 0, RetrievedWrecks = 0, RescuedBurriedPersons = 0, ExtinguishedFires = 1, TreatedInjuries, RemovedWrecks,
     RescuedLockedPersons, ArrestedCriminals, SentAwayGapers, CraneSalvages, RescueEvacuations, RepairedDefects, BombsDefused,
     RescuedDrowningPerson, RescueHelicopter, ArrestedTerrorists, MissingFoundByDog, SuccessfulOperations, MedalsBronze, MedalsSilver,
     MedalsGold, MedalsPlatin, MedalsDiamond, MaxDecorationsPlaced, MaxLeagueOp, PreviousRank, PreviousLevel, PreviousSkipped, PreviousOp,
     LeagueLevel, PreviousOverallRank, PreviousOverallTop)

// Whether the server keeps it itself, from the results of operations.
constexpr bool IsBackendCounter(Counter counter) { return counter >= Counter::ExtinguishedFires && counter <= Counter::MissingFoundByDog; }

// Whether the statistics list it.
constexpr bool IsShowable(Counter counter) {
  return (counter >= Counter::ExtinguishedFires && counter <= Counter::MaxLeagueOp) || counter == Counter::PreviousOverallRank ||
         counter == Counter::PreviousOverallTop;
}

// The server's names of the counters.
struct CounterId {
  static std::string ToName(Counter counter);  // such as "burns"; empty if it has none
  static std::string ToKey(Counter counter);   // "counter." before it
  static Counter FromKey(std::string_view key);
};

}  // namespace vantor::player
