#include "game/Features/Scalings/Systems/ScalingSystem.h"

#include "game/Backend/Scalings/IBackendScalings.h"
#include "game/Features/Scalings/Events/ScalingEvents.h"

namespace vantor::scalings {

void ScalingSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(ScalingSystemAction::Init, &ScalingSystem::OnInit);
  Listen(ScalingSystemAction::SetDifficultyLevel, &ScalingSystem::OnSetDifficultyLevel);
}

void ScalingSystem::OnInit() {
  const auto onLoaded = [this](const Ptr<ScalingFactors>& factors) {
    ScalingFactorDatas::Lists = factors;
    EventManager->QueueEvent(ScalingSystemAction::Initialized);
  };
  Backend->Scalings->Init(Then(onLoaded), Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_REGISTRY));
}

}  // namespace vantor::scalings
