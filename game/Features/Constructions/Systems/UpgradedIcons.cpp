#include "game/Features/Constructions/Systems/UpgradedIcons.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::constructions {

static const std::string registryKey = "upgradeIcon";  // by type id: the level that the player has seen

void UpgradedIcons::Init() {
  Listen(ConstructionEvent::ConstructionAdded, &UpgradedIcons::OnConstructionAdded);
  Listen(upgrading::UpgradeEvent::UpgradeStarted, &UpgradedIcons::StoreSeenLevel);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &UpgradedIcons::OnConstructionUpgraded);
  Listen(research::ResearchEvent::UpgradeFinished, &UpgradedIcons::OnResearchFinished);
  Listen(ConstructionAction::GetUpgradeIconState, &UpgradedIcons::OnGetUpgradeIconState);
  Listen(ConstructionAction::PlayUpgradeEffect, &UpgradedIcons::OnLookedAt);
  Listen(visiting::VisitPlayerEvent::VisitedPlayerConstructionsLoaded, &UpgradedIcons::ShowStars);
}

// --- Stars

void UpgradedIcons::AwardStar(const std::string& typeId) {
  starred.insert(typeId);
  ShowStar(typeId);
}

// During a visit it waits for the player's return.
void UpgradedIcons::ShowStar(const std::string& typeId) const {
  const auto* construction = visiting::Visit::IsOn ? nullptr : BaseSystem->GetConstruction(typeId);
  if (construction) EventManager->QueueEvent(ConstructionAction::ShowUpgradedIcon, construction->EntityId);
}

void UpgradedIcons::ShowStars() {
  for (const auto& typeId : starred) ShowStar(typeId);
}

void UpgradedIcons::OnConstructionUpgraded(int entityId) { AwardStar(GetTypeId(*EntityManager, entityId)); }

void UpgradedIcons::OnResearchFinished() { AwardStar(BaseSystem->Backend->ConstructionTypes->GetResearchTypeId()); }

void UpgradedIcons::OnLookedAt(int entityId) {
  const auto typeId = GetTypeId(*EntityManager, entityId);
  starred.erase(typeId);
  StoreSeenLevel(entityId);
  const auto depot = EntityManager->GetComponent<units::UnitProviderComponent>(entityId);
  if (TypeIdComparator::IsHQ(typeId))
    EventManager->QueueEvent(hqlevel::HqLevelEvent::HqUpgraded);
  else if (depot && !depot->UnitTypeId.empty() && GetLevel(*EntityManager, entityId) == 1)
    EventManager->QueueEvent(operations::RealTimeOperationEvent::RequestDepotEvent, depot->UnitTypeId);
}

// --- What the player has seen, also of work that ends while the game is closed

void UpgradedIcons::OnConstructionAdded(const Ptr<ConstructionAddedData>& data) {
  const auto build = EntityManager->GetComponent<building::BuildComponent>(data->EntityId);
  if (build && build->FinishedTimestamp > 0 && !data->IsTemporary && !visiting::Visit::IsOn) StoreSeenLevel(data->EntityId);
}

void UpgradedIcons::StoreSeenLevel(int entityId) {
  BaseSystem->Backend->UserRegistry->Put(registryKey + "." + GetTypeId(*EntityManager, entityId), GetLevel(*EntityManager, entityId));
}

void UpgradedIcons::OnGetUpgradeIconState() {
  const auto& backend = BaseSystem->Backend;
  backend->UserRegistry->GetOrDefault<std::map<std::string, int>>(
      registryKey, Guarded(this, [this](const std::map<std::string, int>& levels) { OnSeenLevels(levels); }),
      backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_INDEX));
}

void UpgradedIcons::OnSeenLevels(const std::map<std::string, int>& levels) {
  for (const auto& [typeId, seenLevel] : levels) {
    const auto* construction = BaseSystem->GetConstruction(typeId);
    if (construction && seenLevel < GetLevel(*EntityManager, construction->EntityId)) starred.insert(typeId);
  }
  ShowStars();
}

}  // namespace vantor::constructions
