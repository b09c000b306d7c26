#pragma once
#include "game/Core/PerGame.h"
#include "game/Core/Vectors.h"

namespace vantor::tutorial {

// The main steps, in playing order.
ENUM(MainStep, FirstOperation, FirstDepots, SecondOperation, TowCarDepot, ThirdOperation, ErrandReward, FirstHelicopter, BackToTheMap,
     SecondHelicopter, Farewell)

// What the tutorial keeps from a new player until its time has come. TutorialState.cpp says when that is.
enum class Gate {
  Advice,         // by others than the tutorial
  BriefingExit,   // without starting the operation
  ClaimReward,    // of an errand
  Demolition,     // of what overgrows the land
  DepotCredits,   // to collect
  Errands,        // others than the lesson's; to cancel, discard or finish one early
  FalseAlarm,     // to get rid of an event
  MapExit,        // without starting an operation
  News,           // windows and marks that nobody asked for
  Offers,         // events, errands and crates that come by themselves
  OperationExit,  // before its end
  Replay,         // of an operation
  Shop,           // for whatever the player likes
  StreetRemoval,  // anywhere
  Streets,        // outside the lesson's place
};

// The tutorial's state, for other features to query.
struct TutorialState {
  static constexpr const char* MissionName01 = "172Tut_M01";
  static constexpr const char* MissionName02 = "173Tut_M02";
  static constexpr const char* MissionName03 = "174Tut_M03";
  static constexpr const char* MissionName04 = "038_E";  // the last two are ordinary operations
  static constexpr const char* MissionName05 = "020_E";
  static constexpr const char* MissionPrefix = "Tut_";

  static inline PerGame<bool> IsTutorialActive{false};
  static inline PerGame<MainStep> CurrentStep{MainStep::FirstOperation};
  static inline PerGame<bool> IsFixedRTESystemActive{false};  // the first events after the tutorial are prescribed
  static inline bool RequiresSpecialLoadingScreen = false;    // survives the restart that follows the first mission
  static inline PerGame<bool> SkipTutorialForDebug{false};
  static inline PerGame<bool> SpecialRescueUnitsRecieved{false}, SpecialFireUnitsRecieved{false};  // the free helicopter calls
  static inline PerGame<int> RealTimeEventCount{0};                                                // on the operation map
  static inline PerGame<std::string> CurrentEventId;

  // Whether the player may do this already. Without a tutorial he may do everything.
  static bool Allows(Gate gate);

  static bool IsInFirstMission() { return IsTutorialActive && CurrentEventId == MissionName01; }
  static bool IsTutorialEvent(const std::string& eventId) {
    return eventId.find(MissionPrefix) != std::string::npos || eventId == MissionName04 || eventId == MissionName05;
  }
  // Where the first street may run.
  static bool IsValidStreetPosition(Vector2I tile) { return tile.X == 173 && tile.Y >= 101 && tile.Y <= 125 && tile.Y % 2 == 1; }
};

}  // namespace vantor::tutorial

namespace vantor {
using tutorial::Gate;
using tutorial::TutorialState;
}  // namespace vantor
