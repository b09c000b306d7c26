#include "game/Dressing/Register.h"

#include "game/Dressing/BlinkingLights.h"
#include "game/Dressing/CloudShadow.h"
#include "game/Dressing/FreeLandDressing.h"
#include "game/Dressing/HQAmbientPersonController.h"
#include "game/Dressing/HQAmbientPersonSpawnLogic.h"
#include "game/Dressing/RandomActiveBehaviour.h"
#include "game/Dressing/RealTimeSnowActiveSetter.h"
#include "game/Dressing/Rotate.h"

namespace vantor::dressing {

void Register() {
  Types::Register<BlinkingLights, CloudShadow, FreeLandDressing, HQAmbientPersonBehaviour, HQAmbientPersonController,
                  HQAmbientPersonSpawnLogic, HQRandomAmbientPersonController, RandomActiveBehaviour, RealTimeSnowActiveSetter, Rotate>();
}

}  // namespace vantor::dressing
