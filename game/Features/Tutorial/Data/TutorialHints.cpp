#include "game/Features/Tutorial/Data/TutorialHints.h"

#include <map>

namespace vantor::tutorial {

const HintData& GetHint(HintId id) {
  using enum HintId;
  static const std::map<HintId, HintData> hints{
      {TutorialStep01_TUT_001, {"TUT_001", true}},
      {TutorialStep01_TUT_001_A, {"TUT_001_A", false}},
      {TutorialStep01_TUT_002, {"TUT_002", false}},
      {TutorialStep01_TUT_002_A, {"TUT_002_A", true}},
      {TutorialStep01_TUT_003, {"TUT_003", false}},
      {TutorialStep01_TUT_003_A, {"TUT_003_A", false}},
      {TutorialStep01_TUT_004, {"TUT_004", false}},
      {TutorialStep01_TUT_005, {"TUT_005", true}},
      {TutorialStep01_TUT_006, {"TUT_006", false}},
      {TutorialStep01_TUT_006_A, {"TUT_006_A", false}},
      {TutorialStep01_TUT_006_B, {"TUT_006_B", true}},
      {TutorialStep01_TUT_006_C, {"TUT_006_C", false}},
      {TutorialStep01_TUT_007, {"TUT_007", false}},
      {TutorialStep01_TUT_007_A, {"TUT_007_A", false}},
      {TutorialStep01_TUT_008, {"TUT_008", true}},
      {TutorialStep02_TUT_STREET_001, {"TUT_STREET_001", false}},
      {TutorialStep02_TUT_STREET_002, {"TUT_STREET_002", false}},
      {TutorialStep02_TUT_STREET_003, {"TUT_STREET_003", false}},
      {TutorialStep02_TUT_STREET_004, {"TUT_STREET_004", false}},
      {TutorialStep02_TUT_009, {"TUT_009", true}},
      {TutorialStep02_TUT_009_A, {"TUT_009_A", true}},
      {TutorialStep02_TUT_010_B, {"TUT_010_B", false}},
      {TutorialStep02_TUT_010_C, {"TUT_010_C", false}},
      {TutorialStep02_TUT_010_D, {"TUT_010_D", false}},
      {TutorialStep02_TUT_011, {"TUT_011", false}},
      {TutorialStep02_TUT_011_A, {"TUT_011_A", false}},
      {TutorialStep02_TUT_012, {"TUT_012", false}},
      {TutorialStep02_TUT_013, {"TUT_013", false}},
      {TutorialStep02_TUT_013_A, {"TUT_013_A", false}},
      {TutorialStep02_TUT_015, {"TUT_015", true}},
      {TutorialStep02_TUT_015_A, {"TUT_015_A", false}},
      {TutorialStep02_TUT_016, {"TUT_016", false}},
      {TutorialStep03_TUT_016_A, {"TUT_016_A", true}},
      {TutorialStep03_TUT_016_B, {"TUT_016_B", false}},
      {TutorialStep03_TUT_016_BA, {"TUT_016_BA", false}},
      {TutorialStep03_TUT_016_BAA, {"TUT_016_BAA", false}},
      {TutorialStep03_TUT_016_BB, {"TUT_016_BB", true}},
      {TutorialStep03_TUT_016_C, {"TUT_016_C", false}},
      {TutorialStep03_TUT_016_D, {"TUT_016_D", false}},
      {TutorialStep03_TUT_021_A, {"TUT_021_A", true}},
      {TutorialStep03_TUT_021_B, {"TUT_021_B", true}},
      {TutorialStep03_Tut_021_C, {"TUT_021_C", false}},
      {TutorialStep03_Tut_021_D, {"TUT_021_D", false}},
      {TutorialStep04_TUT_021, {"TUT_021", true}},
      {TutorialStep04_TUT_022, {"TUT_022", false}},
      {TutorialStep04_TUT_023, {"TUT_023", false}},
      {TutorialStep04_TUT_024, {"TUT_024", true}},
      {TutorialStep04_TUT_024_A, {"TUT_024_A", false}},
      {TutorialStep04_TUT_025, {"TUT_025", true}},
      {TutorialStep04_TUT_026, {"TUT_026", false}},
      {TutorialStep04_TUT_027, {"TUT_027", false}},
      {TutorialStep05_TUT_028, {"TUT_028", true}},
      {TutorialStep05_TUT_031, {"TUT_031", true}},
      {TutorialStep05_TUT_031_A, {"TUT_031_A", false}},
      {TutorialStep05_TUT_031_E, {"TUT_031_E", false}},
      {TutorialStep05_TUT_031_F, {"TUT_031_F", false}},
      {TutorialStep05_TUT_032, {"TUT_032", true}},
      {TutorialStep06_TUT_033, {"TUT_033", true}},
      {TutorialStep06_TUT_034, {"TUT_034", false}},
      {TutorialStep06_TUT_037, {"TUT_037", true}},
      {Special_RescueHeli, {"Vantor_AIRAMBULANCE_TUT_01", true}},
      {Special_RescueHeliAction, {"Vantor_AIRAMBULANCE_TUT_02", false}},
      {Special_FireHeli, {"Vantor_FIREFIGHTINGHELICOPTER_TUT_01", true}},
      {BuildingsNotConnected_TUT_013_A, {"TUT_013_A", false}},
      {TutorialStepSU_Vantor_FIREFIGHTINGHELICOPTER_TUT_02, {"Vantor_FIREFIGHTINGHELICOPTER_TUT_02", false}},
      {CutWreck_TUT_01, {"Vantor_CUTWRECK_TUT_01", false}},
      {CutWreck_TUT_02, {"Vantor_CUTWRECK_TUT_02", false}},
  };
  return hints.at(id);
}

const HintData* FindHint(OneTimeHintId id) {
  using enum OneTimeHintId;
  static const std::map<OneTimeHintId, HintData> hints{
      {OneTimeHint_ConstructionArea, {"Vantor_UNLOCKCONSTRUCTIONAREA_TUT_01", true}},
      {OneTimeHint_Criminal, {"Vantor_CRIMINALTUTORIAL_01", true}},
      {OneTimeHint_Gaper, {"Vantor_GAPERTUTORIAL_01", true}},
      {OneTimeHint_CraneLift, {"Vantor_LIFTTUTORIAL_01", true}},
      {OneTimeHint_FirstMission, {"Vantor_MISSIONTUTORIAL_01", true}},
      {OneTimeHint_NewMap, {"Vantor_MAPTUTORIAL_01", true}},
      {OneTimeHint_VisitorBase, {"Vantor_VISITORBASETUTORIAL_01", true}},
      {OneTimeHint_ResearchCenter, {"Vantor_UNLOCKRESEARCHTUTORIAL_01", true}},
      {OneTimeHint_EducationCenter, {"Vantor_ACTIVATETRAININGSCENTERTUTORIAL_01", true}},
      {OneTimeHint_FirstDefect, {"Vantor_REPAIR_TUT_01", true}},
      {OneTimeHint_FirstDefuse, {"Vantor_DISARM_TUT_01", true}},
      {OneTimeHint_FirstDLUse, {"Vantor_HOUSERESCUE_TUT_01", true}},
      {OneTimeHint_FirstNewEventRequest, {"Vantor_MAPTUTORIAL_02", false}},
      {OneTimeHint_JoinedLeague, {"Vantor_LEAGUE_TUT_01", true}},
      {OneTimeHint_NewMapArea, {"Vantor_TUT_NEWMAPAREA", false}},
      {OneTimeHint_BuildingWaterBoats, {"Vantor_BUILDING_WATER_BOATS", false}},
      {OneTimeHint_BuildingWaterPlanes, {"Vantor_BUILDING_WATER_PLANES", false}},
      {OneTimeHint_UpgradeHQ, {"Vantor_HINT_UGPRADEHQ", true}},
      {OneTimeHint_BuildTLF, {"Vantor_HINT_BUILD_TLF", true}},
      {OneTimeHint_BuildResearch, {"Vantor_HINT_BUILD_RESARCH", true}},
      {OneTimeHint_UpgradeUnit, {"Vantor_HINT_UPGRADE_UNIT", true}},
      {OneTimeHint_UpgradeDepot, {"Vantor_HINT_UPGRADE_DEPOT", true}},
      {OneTimeHint_FirstSEKUse, {"Vantor_SHOOT_TUT_01", true}},
      {OneTimeHint_FirstRescueDogUse, {"Vantor_TRACK_PERSON_TUT_01", true}},
  };
  const auto found = hints.find(id);
  return found == hints.end() ? nullptr : &found->second;
}

}  // namespace vantor::tutorial
