#include "game/Features/Cutscene/Register.h"

#include "game/Features/Cutscene/Steps/AnimatePersonData.h"
#include "game/Features/Cutscene/Steps/CameraMoveData.h"
#include "game/Features/Cutscene/Steps/CameraZoomData.h"
#include "game/Features/Cutscene/Steps/StartFireData.h"
#include "game/Features/Cutscene/Steps/StartParticleData.h"
#include "game/Features/Cutscene/Steps/VehicleSpawnData.h"

namespace vantor::cutscene {

void Register() {
  Types::Register<AnimatePersonData, CameraMoveData, CameraZoomData, CutsceneData, StartFireData, StartParticleData, VehicleSpawnData,
                  WaitingData>();
}

}  // namespace vantor::cutscene
