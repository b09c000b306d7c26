#include "game/Features/Constructions/Systems/DepotCredits.h"

#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Utils/DepotReward.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::constructions {

using backend::constructions::DepotCreditsResponseData;
using building::AutoRewardComponent;
using decoboost::DecoBoostEvent;

void DepotCredits::Init() {
  Listen(DecoBoostEvent::RequestDepotCredits, &DepotCredits::OnRequestDepotCredits);
  Listen(building::BuildEvent::ConstructionFinished, &DepotCredits::OnConstructionFinished);
  Listen(ConstructionEvent::ClaimFromDepot, &DepotCredits::OnClaim);
}

// A new depot earns from its first minute on.
void DepotCredits::OnConstructionFinished(int entityId) {
  const auto type = EntityManager->GetComponent<TypeComponent>(entityId);
  if (!type || !TypeIdComparator::IsDepot(type->TypeId) || EntityManager->GetComponent<AutoRewardComponent>(entityId)) return;
  EntityManager->AddComponent<AutoRewardComponent>(entityId);
}

// With antennas or statues, the depots' bubbles may be wrong until the response arrives.
void DepotCredits::OnRequestDepotCredits(const Ptr<core::EntityIdData>& data) {
  Logger(this).LogInfo("[ConstructionSystem.OnRequestDepotCredits] EntityId: {0}", data->EntityId);
  if (AffectsCredits(data->EntityId)) EventManager->FireImmediately(DecoBoostEvent::SuppressRewardIcon);
  const auto onAnswer = Guarded(this, [this](const Ptr<DepotCreditsResponseData>& answer) { OnDepotCredits(*answer); });
  BaseSystem->Backend->Constructions->DepotCredits(onAnswer);
}

bool DepotCredits::AffectsCredits(int entityId) const {
  const auto type = entityId > 0 && EntityManager->EntityIsAlive(entityId) ? EntityManager->GetComponent<TypeComponent>(entityId) : nullptr;
  if (type && TypeIdComparator::IsAntennaOrStatue(type->TypeId)) return true;
  return std::ranges::any_of(BaseSystem->GetConstructions(), &TypeIdComparator::IsAntennaOrStatue, &Construction::TypeId);
}

void DepotCredits::OnDepotCredits(const DepotCreditsResponseData& data) {
  if (visiting::Visit::IsOn) return;  // the way home asks again
  for (const auto& depot : data.DepotCreditsInfo) {
    const auto* found = Find(depot.Id);
    if (!found) {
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

const Construction* DepotCredits::Find(int constructionId) const {
  const auto& constructions = BaseSystem->GetConstructions();
  const auto getServerId = [](const Construction& construction) { return construction.constructionComponent->ConstructionId; };
  const auto found = std::ranges::find(constructions, constructionId, getServerId);
  return found == constructions.end() ? nullptr : &*found;
}

// --- Collecting

// The player gets the credits at once; the server's answer is checked later.
void DepotCredits::OnClaim(int constructionId) {
  const auto* depot = Find(constructionId);
  if (!depot || !TutorialState::Allows(Gate::DepotCredits) || visiting::Visit::IsOn) return;
  const auto credits = EntityManager->GetComponent<upgrading::ConstructionCreditComponent>(depot->EntityId);
  const auto reward = EntityManager->GetComponent<AutoRewardComponent>(depot->EntityId);
  if (!credits || !reward) return;

  const int64_t now = ServerTime::UnixTimestamp();
  const float earned = DepotReward::GetCredits(*credits, *reward, now);
  const auto claimed = New<DepotClaimedData>();
  claimed->EntityId = depot->EntityId;
  claimed->Credits = static_cast<int>(std::round(earned * player::GetBoosterFactor()));
  if (claimed->Credits == 0) return;  // it was tapped twice
  const int64_t lastCollected = std::exchange(reward->LastCollectTimestamp, now);

  // The server ends an upgrade up to a second earlier, and pays the new rate from then on.
  const auto level = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(depot->EntityId);
  const bool isUpgradeEnding = level && level->FinishedTimestamp != 0 && level->FinishedTimestamp / 1000 - now <= 1;
  const auto onClaimed = Guarded(this, [=, this](const Ptr<backend::automissions::MissionDepotClaimResponseData>& answer, const auto&) {
    OnClaimed(claimed->Credits, isUpgradeEnding, *answer);
  });
  BaseSystem->Do(
      {.Name = "collect from depot " + std::to_string(constructionId),
       .ErrorCode = backend::MessageErrorCodes::BACKEND_HQ_COLLECT,
       .Undo =
           [=] {
             if (reward->LastCollectTimestamp == now) reward->LastCollectTimestamp = lastCollected;  // or a later one has succeeded
           },
       .MayOverlap = true,
       .IsPaid = true},
      [=, this](const auto& onDone, const auto& onError) {
        BaseSystem->Backend->AutoMissions->ClaimFromDepot(constructionId, now, onDone, onError);
      },
      onClaimed);
  EventManager->QueueEvent(currency::CurrencyAction::AddCredits, claimed->Credits);
  analytics::TrackGameEvent(*EventManager, "currency.credits.added", {{"amount", claimed->Credits}, {"reason", "depot_reward"}});
  EventManager->FireImmediately(ConstructionEvent::DepotClaimed, claimed);
}

void DepotCredits::OnClaimed(int assumed, bool wasUpgradeEnding, const backend::automissions::MissionDepotClaimResponseData& answer) {
  const int paid = answer.RewardCredits.value_or(assumed);
  // Nothing is left to pay if an earlier answer was lost, or if another device has collected it. The balance, which is asked for, tells.
  if (paid == assumed || paid == 0) return;
  EventManager->QueueEvent(currency::CurrencyAction::AddCredits, paid - assumed);
  if (!wasUpgradeEnding) Logger(this).LogError("Server | We assumed the credit reward wrong, we assumed {0} but got {1}", assumed, paid);
}

}  // namespace vantor::constructions
