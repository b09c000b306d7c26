#include "game/Features/Constructions/Systems/DepotCredits.h"

#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"

namespace vantor::constructions {

using backend::constructions::DepotCreditsResponseData;
using building::AutoRewardComponent;
using decoboost::DecoBoostEvent;

void DepotCredits::Init() {
  Listen(DecoBoostEvent::RequestDepotCredits, &DepotCredits::OnRequestDepotCredits);
  Listen(building::BuildEvent::ConstructionFinished, &DepotCredits::OnConstructionFinished);
}

// A new depot earns from its first minute on.
void DepotCredits::OnConstructionFinished(int entityId) {
  const auto type = EntityManager->GetComponent<TypeComponent>(entityId);
  if (!type || type->TypeId.find("DEPOT") == std::string::npos || EntityManager->GetComponent<AutoRewardComponent>(entityId)) return;
  EntityManager->AddComponent<AutoRewardComponent>(entityId);
  EventManager->QueueEvent(ConstructionAction::GetAutoRewardComponent, entityId);
}

// With antennas or statues, the depots' bubbles may be wrong until the response arrives.
void DepotCredits::OnRequestDepotCredits(const Ptr<core::EntityIdData>& data) {
  Logger(this).LogInfo("[ConstructionSystem.OnRequestDepotCredits] EntityId: {0}", data->EntityId);
  if (AffectsCredits(data->EntityId)) EventManager->FireImmediately(DecoBoostEvent::SuppressRewardIcon);
  const auto onAnswer = Guarded(this, [this](const Ptr<DepotCreditsResponseData>& answer) { OnDepotCredits(*answer); });
  const auto ask = [=, this](const backend::OnError& onError) { BaseSystem->Backend->Constructions->DepotCredits(onAnswer, onError); };
  BaseSystem->AskUntilServed(backend::MessageErrorCodes::BACKEND_HQ_DEPOT_CREDITS, Guarded(this, ask));
}

bool DepotCredits::AffectsCredits(int entityId) const {
  const auto type = entityId > 0 && EntityManager->EntityIsAlive(entityId) ? EntityManager->GetComponent<TypeComponent>(entityId) : nullptr;
  if (type && TypeIdComparator::IsAntennaOrStatue(type->TypeId)) return true;
  return std::ranges::any_of(BaseSystem->GetConstructions(), &TypeIdComparator::IsAntennaOrStatue, &Construction::TypeId);
}

void DepotCredits::OnDepotCredits(const DepotCreditsResponseData& data) {
  for (const auto& depot : data.DepotCreditsInfo) {
    const auto& constructions = BaseSystem->GetConstructions();
    const auto getServerId = [](const Construction& construction) { return construction.constructionComponent->ConstructionId; };
    const auto found = std::ranges::find(constructions, depot.Id, getServerId);
    if (found == constructions.end()) {
      Logger(this).LogWarning("[ConstructionSystem.OnDepotCreditsSuccess] {0} has not been built yet", depot.TypeId);
      continue;
    }
    const auto level = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(found->EntityId);
    const auto reward = EntityManager->GetComponent<AutoRewardComponent>(found->EntityId);
    // The player may have collected since the server was asked.
    if (level->Level > 0 && reward) reward->LastCollectTimestamp = std::max(reward->LastCollectTimestamp, depot.CreditsLastFetched);
  }
  EventManager->FireImmediately(DecoBoostEvent::RecalculateAllDecoBoostEffects);
  EventManager->FireImmediately(DecoBoostEvent::DepotCreditsReceived);
}

}  // namespace vantor::constructions
