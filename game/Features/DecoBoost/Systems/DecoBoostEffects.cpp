#include "game/Features/DecoBoost/Systems/DecoBoostEffects.h"

#include "game/Backend/DecoBoost/IBackendDecoBoost.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/DecoBoost/Components/DecoBoostComponent.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/DecoBoost/Utils/DecoBoostUtils.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"

namespace vantor::decoboost {

using constructions::Construction;
using constructions::GetTypeId;
using upgrading::ConstructionCreditComponent;

void DecoBoostEffects::Init() {
  Listen(DecoBoostEvent::RecalculateAllDecoBoostEffects, &DecoBoostEffects::OnRecalculateAllDecoBoostEffects);
}

void DecoBoostEffects::OnRecalculateAllDecoBoostEffects() {
  ClearAllDecoBoostEffects();
  for (const auto& construction : BaseSystem->GetConstructions())
    if (TypeIdComparator::IsAntenna(construction.TypeId)) ApplyAntennaEffect(construction.EntityId);
  for (const auto& construction : BaseSystem->GetConstructions())
    if (TypeIdComparator::IsStatue(construction.TypeId)) ApplyStatueEffect(construction);
}

void DecoBoostEffects::ClearAllDecoBoostEffects() {
  for (const auto& construction : BaseSystem->GetConstructions()) {
    const auto credits = EntityManager->GetComponent<ConstructionCreditComponent>(construction.EntityId);
    credits->CreditsBufferFactor = credits->CreditsPerHourFactor = credits->creditsPerHourFactorWithoutEntity = 1;
    credits->entityResponsableForCreditsPerHourFactor = 0;
  }
}

void DecoBoostEffects::ApplyAntennaEffect(int antennaId) {
  const auto boost = EntityManager->GetComponent<DecoBoostComponent>(antennaId);
  const auto& tileUsage = positioning::PositioningSystem::GridTileUsage;
  if (!boost || !tileUsage) return;
  const float factor = boost->CreditsGainFactor * DecoBoostUtils::GetDecoBoostScalingFactor(antennaId, *EntityManager);
  for (const int building : DecoBoostUtils::GetDecoBoostAffectedConstructions(antennaId, *tileUsage, *EntityManager)) {
    const auto credits = EntityManager->GetComponent<ConstructionCreditComponent>(building);
    if (!credits) continue;
    if (credits->CreditsPerHourFactor < factor) {
      credits->creditsPerHourFactorWithoutEntity = std::exchange(credits->CreditsPerHourFactor, factor);
      credits->entityResponsableForCreditsPerHourFactor = antennaId;
      Logger(this).LogInfo("[ConstructionSystem.ApplyAntennaEffects] '{0}' affects '{1}' credits per hour from {2} => {3}",
                           GetTypeId(*EntityManager, antennaId), GetTypeId(*EntityManager, building),
                           Value(credits->creditsPerHourFactorWithoutEntity), Value(factor));
    } else if (credits->CreditsPerHourFactor > factor) {
      credits->creditsPerHourFactorWithoutEntity = std::max(credits->creditsPerHourFactorWithoutEntity, factor);
    } else {
      credits->entityResponsableForCreditsPerHourFactor = 0;
    }
  }
}

void DecoBoostEffects::ApplyStatueEffect(const Construction& statue) {
  const auto response = BaseSystem->Backend->DecoBoost->GetDecoBoost(statue.TypeId);
  const auto boost = EntityManager->GetComponent<DecoBoostComponent>(statue.EntityId);
  if (!response || !boost) return;
  const float factor = boost->CreditsCapacityFactor * DecoBoostUtils::GetDecoBoostScalingFactor(statue.EntityId, *EntityManager);
  const auto raise = [&](const Construction& construction) {
    const auto credits = EntityManager->GetComponent<ConstructionCreditComponent>(construction.EntityId);
    credits->CreditsBufferFactor = std::max(credits->CreditsBufferFactor, factor);
  };
  if (response->Boosts.size() == 1 && response->Boosts[0].Identifier.empty()) {
    std::ranges::for_each(BaseSystem->GetConstructions(), raise);
  } else {
    for (const auto& target : response->Boosts)
      if (const auto* construction = BaseSystem->GetConstruction(target.Identifier)) raise(*construction);
  }
}

}  // namespace vantor::decoboost
