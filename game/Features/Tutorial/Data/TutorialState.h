#pragma once
#include <string>

namespace vantor::tutorial {

// What other features ask about the tutorial. It belongs to the program rather than to one game.
struct TutorialState {
  static constexpr const char* MissionName01 = "172Tut_M01";
  static constexpr const char* MissionName02 = "173Tut_M02";
  static constexpr const char* MissionName03 = "174Tut_M03";

  static inline bool IsTutorialActive = false;
  static inline bool AllowClaim = false;
  static inline bool AllowStreetDestruction = false;
  static inline bool IsInStreetBuildTutoialStep = false;
  static inline bool ShowOperationMapBackButton = false;
  static inline bool RequiresSpecialLoadingScreen = false;  // the next loading of the HQ follows the first mission
  static inline int CurrentStep = 0;
  static inline std::string CurrentEventId;
};

}  // namespace vantor::tutorial

namespace vantor {
using tutorial::TutorialState;
}
