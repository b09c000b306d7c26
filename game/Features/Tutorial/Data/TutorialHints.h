#pragma once
#include "game/Core/Vectors.h"

namespace vantor::tutorial {

// What the supervisor says to the player.
struct HintData {
  std::string HintText;  // a text key
  bool BigSupervisor;    // the player has to close it
};

// The tutorial's hints, by the step that gives them.
ENUM(HintId, TutorialStep01_TUT_001, TutorialStep01_TUT_001_A, TutorialStep01_TUT_002, TutorialStep01_TUT_002_A, TutorialStep01_TUT_003,
     TutorialStep01_TUT_003_A, TutorialStep01_TUT_004, TutorialStep01_TUT_005, TutorialStep01_TUT_006, TutorialStep01_TUT_006_A,
     TutorialStep01_TUT_006_B, TutorialStep01_TUT_006_C, TutorialStep01_TUT_007, TutorialStep01_TUT_007_A, TutorialStep01_TUT_008,
     TutorialStep02_TUT_STREET_001, TutorialStep02_TUT_STREET_002, TutorialStep02_TUT_STREET_003, TutorialStep02_TUT_STREET_004,
     TutorialStep02_TUT_009, TutorialStep02_TUT_009_A, TutorialStep02_TUT_010_B, TutorialStep02_TUT_010_C, TutorialStep02_TUT_010_D,
     TutorialStep02_TUT_011, TutorialStep02_TUT_011_A, TutorialStep02_TUT_012, TutorialStep02_TUT_013, TutorialStep02_TUT_013_A,
     TutorialStep02_TUT_015, TutorialStep02_TUT_015_A, TutorialStep02_TUT_016, TutorialStep03_TUT_016_A, TutorialStep03_TUT_016_B,
     TutorialStep03_TUT_016_BA, TutorialStep03_TUT_016_BAA, TutorialStep03_TUT_016_BB, TutorialStep03_TUT_016_C, TutorialStep03_TUT_016_D,
     TutorialStep03_TUT_021_A, TutorialStep03_TUT_021_B, TutorialStep03_Tut_021_C, TutorialStep03_Tut_021_D, TutorialStep04_TUT_021,
     TutorialStep04_TUT_022, TutorialStep04_TUT_023, TutorialStep04_TUT_024, TutorialStep04_TUT_024_A, TutorialStep04_TUT_025,
     TutorialStep04_TUT_026, TutorialStep04_TUT_027, TutorialStep05_TUT_028, TutorialStep05_TUT_031, TutorialStep05_TUT_031_A,
     TutorialStep05_TUT_031_E, TutorialStep05_TUT_031_F, TutorialStep05_TUT_032, TutorialStep06_TUT_033, TutorialStep06_TUT_034,
     TutorialStep06_TUT_037, Special_RescueHeli, Special_RescueHeliAction, Special_FireHeli, BuildingsNotConnected_TUT_013_A,
     TutorialStepSU_Vantor_FIREFIGHTINGHELICOPTER_TUT_02, CutWreck_TUT_01, CutWreck_TUT_02, WaitForUnits, WaitForWork, FinishTheList,
     MoveDepot, StreetTooShort)

// The hints that are given only once per player.
ENUM(OneTimeHintId, OneTimeHint_ConstructionArea, OneTimeHint_RescuePersonInWrack, OneTimeHint_FirefightingHelicopter,
     OneTimeHint_RescueHelicopter, OneTimeHint_Criminal, OneTimeHint_Gaper, OneTimeHint_CraneLift, OneTimeHint_FirstMission,
     OneTimeHint_NewMap, OneTimeHint_VisitorBase, OneTimeHint_ResearchCenter, OneTimeHint_EducationCenter, OneTimeHint_LevelUpHQ,
     OneTimeHint_FirstDefect, OneTimeHint_FirstDefuse, OneTimeHint_FirstDLUse, OneTimeHint_FirstNewEventRequest, OneTimeHint_JoinedLeague,
     OneTimeHint_NewMapArea, OneTimeHint_BuildingWaterBoats, OneTimeHint_BuildingWaterPlanes, OneTimeHint_UpgradeHQ, OneTimeHint_BuildTLF,
     OneTimeHint_BuildResearch, OneTimeHint_UpgradeUnit, OneTimeHint_UpgradeDepot, OneTimeHint_FirstSEKUse, OneTimeHint_FirstRescueDogUse,
     OneTimeHint_FastAlert, OneTimeHint_FirstEngineer)

const HintData& GetHint(HintId id);

}  // namespace vantor::tutorial
