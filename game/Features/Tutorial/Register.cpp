#include "game/Features/Tutorial/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/RealTimeOperations/Systems/RunningOperationSystem.h"
#include "game/Features/Tutorial/Behaviours/RemoveFirefighterForTutorialBehaviour.h"
#include "game/Features/Tutorial/Behaviours/SendOneTimeHintOnEnable.h"
#include "game/Features/Tutorial/Behaviours/StreetBuildingArrowBehaviour.h"
#include "game/Features/Tutorial/Behaviours/StreetBuildingForTutorialComponent.h"
#include "game/Features/Tutorial/Behaviours/TutorialInfoButtonDisabler.h"
#include "game/Features/Tutorial/Behaviours/TutorialScrollHelper.h"
#include "game/Features/Tutorial/Missions/TutorialMission.h"
#include "game/Features/Tutorial/Systems/FixedRTESystem.h"
#include "game/Features/Tutorial/Systems/OneTimeHintSystem.h"
#include "game/Features/Tutorial/Systems/TutorialSystem.h"

namespace vantor::tutorial {

void Register() {
  Types::Register<StreetBuildingArrowBehaviour, StreetBuildingForTutorialComponent, TutorialInfoButtonDisabler, TutorialScrollHelper>();
  Systems::Register<TutorialSystem>();
  Systems::Register<FixedRTESystem>();
  Systems::Register<OneTimeHintSystem>();
  Types::Register<RemoveFirefighterForTutorialBehaviour, SendOneTimeHintOnEnable>();
  rto::RunningOperationSystem::CreateTutorialMission = []() -> Ptr<rto::OperationBase> { return New<TutorialMission>(); };
}

}  // namespace vantor::tutorial
