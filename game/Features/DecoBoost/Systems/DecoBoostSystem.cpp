#include "game/Features/DecoBoost/Systems/DecoBoostSystem.h"

#include "game/Backend/DecoBoost/IBackendDecoBoost.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"

namespace vantor::decoboost {

void DecoBoostSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(DecoBoostEvent::Init, &DecoBoostSystem::OnInit);
}

void DecoBoostSystem::OnInit() {
  const auto onLoaded = Then([this](const auto&) { EventManager->QueueEvent(DecoBoostEvent::Initialized); });
  Backend->DecoBoost->GetDecoBoosts(onLoaded, Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_REGISTRY));
}

}  // namespace vantor::decoboost
