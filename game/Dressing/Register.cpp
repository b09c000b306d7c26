#include "game/Dressing/Register.h"

#include "game/Dressing/HQAmbientPersonController.h"
#include "game/Dressing/HQAmbientPersonSpawnLogic.h"
#include "game/Dressing/RandomActiveBehaviour.h"
#include "game/Dressing/RealTimeSnowActiveSetter.h"
#include "game/Dressing/Rotate.h"
#include "game/Dressing/SwingComponent.h"
#include "game/Dressing/XmasSetters.h"

namespace vantor::dressing {

void Register() {
  Types::Register<HQAmbientPersonBehaviour>();
  Types::Register<HQAmbientPersonController>();
  Types::Register<HQAmbientPersonSpawnLogic>();
  Types::Register<HQRandomAmbientPersonController>();
  Types::Register<RandomActiveBehaviour>();
  Types::Register<RealTimeSnowActiveSetter>();
  Types::Register<Rotate>();
  Types::Register<SwingComponent>();
  Types::Register<XmasActiveSetter>();
  Types::Register<XmasAudioSetter>();
  Types::Register<XmasSceneMaterialSetter>();
}

}  // namespace vantor::dressing
