#pragma once
#include "game/Core/Vectors.h"

namespace vantor::tutorial {

// The tutorial's sub-steps. Each is queued as an event when it begins. SRU and SFU teach the special rescue and fire units.
ENUM(TutorialStepEvent, TutorialStep01_01, TutorialStep01_02, TutorialStep01_03, TutorialStep01_04_A, TutorialStep01_04_B,
     TutorialStep01_05_A, TutorialStep01_05_B, TutorialStep01_05_C, TutorialStep01_05_D, TutorialStep01_06_A, TutorialStep01_06_B,
     TutorialStep01_06_C, TutorialStep01_07_A, TutorialStep01_07_B, TutorialStep01_07_C, TutorialStep01_09_A, TutorialStep01_09,
     TutorialStep01_09c, TutorialStep01_10, TutorialStep01_11, TutorialStep01_12, TutorialStep01_12_B, TutorialStep01_12_C,
     TutorialStep01_13, TutorialStep01_14, TutorialStep02_01_A, TutorialStep02_01_B, TutorialStep02_02_A, TutorialStep02_02_B,
     TutorialStep02_02_C, TutorialStep02_02_D, TutorialStep02_02_E, TutorialStep02_02_F, TutorialStep02_03_A, TutorialStep02_03_B,
     TutorialStep02_03_C, TutorialStep02_03_D, TutorialStep02_06_A, TutorialStep02_06_B, TutorialStep02_06_C, TutorialStep02_07_A,
     TutorialStep02_07_B, TutorialStep02_07_C, TutorialStep02_07_D, TutorialStep02_07_E, TutorialStep02_07_X, TutorialStep02_07_Y,
     TutorialStep02_08_A, TutorialStep02_08_B, TutorialStep02_09, TutorialStep02_10, TutorialStep03_01_A, TutorialStep03_01_B,
     TutorialStep03_01_BA, TutorialStep03_01_BAA, TutorialStep03_01_D, TutorialStep03_01_E, TutorialStep03_03, TutorialStep03_04_A,
     TutorialStep03_04_B, TutorialStep03_04_C, TutorialStep03_04_D, TutorialStep03_05_A, TutorialStep03_05_B, TutorialStep03_05_C,
     TutorialStep03_06, TutorialStep03_06_A, TutorialStep03_06_B, TutorialStep03_06_C, TutorialStep03_08_A, TutorialStep03_08_B,
     TutorialStep03_08_C, TutorialStep03_08_C_2, TutorialStep03_08_C_3, TutorialStep03_08_C_03, TutorialStep03_08_C_4, TutorialStep03_08_D,
     TutorialStep03_08_E, TutorialStep03_08_E_1, TutorialStep03_08_E_2, TutorialStep03_08_F, TutorialStep03_08_G, TutorialStep03_08_G_1,
     TutorialStep03_08_G_2, TutorialStep03_08_H, TutorialStep03_08_H_1, TutorialStep03_08_H_2, TutorialStep03_07, TutorialStep04_00,
     TutorialStep04_01, TutorialStep04_01_0, TutorialStep04_01_00, TutorialStep04_01_01, TutorialStep04_02, TutorialStep04_03_A,
     TutorialStep04_03, TutorialStep04_04, TutorialStep04_04_A, TutorialStep04_04_B, TutorialStep04_X, TutorialStep04_05, TutorialStep04_06,
     TutorialStep04_07, TutorialStep05_01, TutorialStep05_02, TutorialStep05_02_B, TutorialStep05_02_C, TutorialStep05_03,
     TutorialStep05_04, TutorialStep05_05, TutorialStep06_01, TutorialStep06_02, TutorialStep06_02_A, TutorialStep06_03, TutorialStep06_04,
     TutorialStep06_05, TutorialStep06_06, TutorialStepSRU_00_A, TutorialStepSRU_00_B, TutorialStepSRU_00_C, TutorialStepSRU_00_D,
     TutorialStepSRU_01_A, TutorialStepSRU_01_B, TutorialStepSRU_01_C, TutorialStepSRU_01, TutorialStepSRU_02, TutorialStepSRU_03,
     TutorialStepSRU_04, TutorialStepSRU_04_B, TutorialStepSRU_05, TutorialStepSFU_01_A, TutorialStepSFU_01_B, TutorialStepSFU_02,
     TutorialStepSFU_03, TutorialStepSFU_04, TutorialStepSFU_04_B, TutorialStep08_01, TutorialStep08_02, TutorialStep08_03,
     TutorialStep10_01, TutorialStep10_02, TutorialStepFinish_10)

}  // namespace vantor::tutorial
