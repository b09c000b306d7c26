#pragma once
#include "game/Core/PerGame.h"
#include "game/Core/Vectors.h"

namespace vantor::tutorial {

// The tutorial's state, for other features to query.
struct TutorialState {
  static constexpr const char* MissionName01 = "172Tut_M01";
  static constexpr const char* MissionName02 = "173Tut_M02";
  static constexpr const char* MissionName03 = "174Tut_M03";
  static constexpr const char* MissionName04 = "038_E";  // the last two are ordinary operations
  static constexpr const char* MissionName05 = "020_E";
  static constexpr const char* MissionPrefix = "Tut_";

  static inline PerGame<bool> IsTutorialActive{false};
  static inline PerGame<bool> IsFixedRTESystemActive{false};  // the first events after the tutorial are prescribed
  static inline PerGame<bool> AllowClaim{false};
  static inline PerGame<bool> AllowStreetDestruction{false};
  static inline PerGame<bool> IsInStreetBuildTutoialStep{false};
  static inline PerGame<bool> ShowOperationMapBackButton{false};
  static inline bool RequiresSpecialLoadingScreen = false;  // survives the restart that follows the first mission
  static inline PerGame<bool> SkipTutorialForDebug{false};
  static inline PerGame<bool> SpecialRescueUnitsRecieved{false}, SpecialFireUnitsRecieved{false};  // the free helicopter calls
  static inline PerGame<int> RealTimeEventCount{0};                                                // on the operation map
  static inline PerGame<int> CurrentStep{0};
  static inline PerGame<std::string> CurrentEventId;

  static bool IsTutorialEvent(const std::string& eventId) {
    return eventId.find(MissionPrefix) != std::string::npos || eventId == MissionName04 || eventId == MissionName05;
  }
  // Where the first street may run.
  static bool IsValidStreetPosition(Vector2I tile) { return tile.X == 173 && tile.Y >= 101 && tile.Y <= 125 && tile.Y % 2 == 1; }
};

}  // namespace vantor::tutorial

namespace vantor {
using tutorial::TutorialState;
}
