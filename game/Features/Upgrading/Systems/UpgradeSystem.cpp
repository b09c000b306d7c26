#include "game/Features/Upgrading/Systems/UpgradeSystem.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::upgrading {

using backend::MessageErrorCodes;
using backend::constructions::FinishedAlready;

static constexpr const char* stillAtWork = "STILL_AT_WORK";

void UpgradeSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  RegularUpdateRate = .5f;
  Listen(UpgradeAction::UpgradeConstruction, &UpgradeSystem::OnUpgradeConstruction);
  Listen(UpgradeAction::FinishUpgrade, &UpgradeSystem::OnFinishUpgrade);
  Listen(UpgradeAction::ClearUpgradeables, &UpgradeSystem::OnClearUpgradeables);
  Listen(constructions::ConstructionEvent::ConstructionAdded, &UpgradeSystem::OnConstructionAdded);
  Listen(constructions::ConstructionEvent::ConstructionRemoved, &UpgradeSystem::OnConstructionRemoved);
  Listen(building::BuildEvent::ConstructionFinished, &UpgradeSystem::OnConstructionFinished);
}

// --- What can be upgraded

void UpgradeSystem::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data) {
  const auto level = EntityManager->GetComponent<ConstructionLevelComponent>(data->EntityId);
  if (!level) return;
  upgradeables.push_back({data->EntityId, EntityManager->GetComponent<constructions::ConstructionComponent>(data->EntityId), level});
}

void UpgradeSystem::OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data) {
  std::erase_if(upgradeables, [&](const Upgradeable& upgradeable) { return upgradeable.EntityId == data->EntityId; });
}

const UpgradeSystem::Upgradeable* UpgradeSystem::FindByEntity(int entityId) const {
  const auto found = std::ranges::find(upgradeables, entityId, &Upgradeable::EntityId);
  return found == upgradeables.end() ? nullptr : &*found;
}

// --- Levels

void UpgradeSystem::ReachLevel(const Upgradeable& upgradeable, int level) {
  upgradeable.ConstructionLevelComponent->FinishedTimestamp = 0;
  auto& constructions = *constructions::ConstructionSystem::Instance;
  if (visiting::Visit::IsOn) return constructions.ShowLevel(upgradeable.EntityId, level);
  upgradeable.ConstructionLevelComponent->Level = level;
  const auto credits = EntityManager->GetComponent<ConstructionCreditComponent>(upgradeable.EntityId);
  const auto type = Backend->ConstructionTypes->GetConstructionType(constructions::GetTypeId(*EntityManager, upgradeable.EntityId));
  if (credits && type) {
    credits->CreditsBuffer = type->GetCreditsBuffer(level - 1);
    credits->CreditsPerHour = type->GetCreditsPerHour(level - 1);
  }
  EventManager->QueueEvent(UpgradeEvent::ConstructionUpgraded, upgradeable.EntityId);
}

void UpgradeSystem::OnConstructionFinished(int entityId) {
  const auto* upgradeable = FindByEntity(entityId);
  if (!upgradeable) return;
  const auto typeId = constructions::GetTypeId(*EntityManager, entityId);
  Logger(this).LogInfo("<color=orange>Finished Building: {0}</color>", typeId);
  analytics::TrackFeature(*EventManager, "construction.finished", typeId);
  ReachLevel(*upgradeable, std::max(1, upgradeable->ConstructionLevelComponent->Level));  // it may come from the inventory
}

void UpgradeSystem::OnRegularSystemUpdate(float) {
  for (const auto& upgradeable : upgradeables) {
    const auto& level = *upgradeable.ConstructionLevelComponent;
    if (level.FinishedTimestamp > 0 && ServerTime::GetSecondsUntil(level.FinishedTimestamp) == 0) ReachLevel(upgradeable, level.Level + 1);
  }
}

// --- Upgrading

// Another device may have gone on to another level. What then keeps the player from beginning the upgrade that he sees, or from finishing
// it; null if nothing does.
static const char* FindObstacleToStart(int levelsAhead, bool isAtWork) {
  if (levelsAhead < 0) return isAtWork ? stillAtWork : nullptr;  // the last work ends a moment later there
  return levelsAhead > 0 || isAtWork ? backend::Deed::DoneElsewhere : nullptr;
}

static const char* FindObstacleToFinish(int levelsAhead, bool isAtWork) {
  if (levelsAhead <= 0) return nullptr;
  return isAtWork ? backend::Deed::DoneElsewhere : FinishedAlready;
}

void UpgradeSystem::OnUpgradeConstruction(const Ptr<UpgradeConstructionData>& data) {
  const auto* upgradeable = FindByEntity(data->EntityId);
  if (!upgradeable) return Logger(this).LogWarning("No upgradable construction with id {0} found.", data->EntityId);
  EventManager->QueueEvent(UpgradeEvent::StartingUpgrade, data->EntityId);
  EventManager->QueueEvent(UpgradeEvent::DepotUpgradeIsCheckingApprove, data->EntityId);

  const int constructionId = upgradeable->ConstructionComponent->ConstructionId;
  auto refusals = backend::Deed::Shortages;
  refusals[stillAtWork] = "RingMenu.Needs.Work";
  Do(
      {.Name = "upgrade construction " + std::to_string(constructionId),
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_UPGRADE,
       .Refusals = refusals,
       .Undo = Then(&UpgradeSystem::OnAnswered, data->EntityId),
       .IsPaid = true,
       .Payment = data,
       .CheckPrice = Then(&UpgradeSystem::CheckWork, *upgradeable, &FindObstacleToStart)},
      [=, this](const auto& onDone, const auto& onError) {
        Backend->Constructions->Upgrade(constructionId, data->UseEmeralds, onDone, onError);
      },
      &UpgradeSystem::OnUpgradeAccepted, data->EntityId);
}

// When the answer comes, the player may be on a visit, and his own buildings gone from the map.
void UpgradeSystem::CheckWork(const Upgradeable& shown, FindObstacle find, const Ptr<backend::Purchase>& purchase) {
  const int known = shown.ConstructionLevelComponent->Level;
  const auto onRead = [=, this](const Ptr<backend::constructions::FindAllResponseData>& hq) {
    if (!purchase->IsWaiting()) return;
    const auto found = hq->Constructions.find(shown.ConstructionComponent->ConstructionId);
    if (found == hq->Constructions.end()) return purchase->Agree();
    const auto& current = *found->second;
    const bool isAtWork = current.BuildTime > 0;
    const auto* obstacle = find(current.Level - known, isAtWork);
    if (!obstacle) return purchase->Agree();
    if (const auto* upgradeable = FindByEntity(shown.EntityId); upgradeable && current.Level >= known) {
      if (current.Level > upgradeable->ConstructionLevelComponent->Level) ReachLevel(*upgradeable, current.Level);
      if (isAtWork && !current.Demolishing) Follow(*upgradeable, current.BuildTime);
    }
    purchase->Refuse(New<backend::ErrorResponseData>(obstacle, "It has another level by now, or is at work."));
  };
  Backend->Constructions->FindAll(Then(onRead), purchase->WhenRefused(), false);
}

void UpgradeSystem::Follow(const Upgradeable& upgradeable, float seconds) {
  upgradeable.ConstructionLevelComponent->FinishedTimestamp = ServerTime::UnixMilliTimestamp() + static_cast<int64_t>(seconds * 1000);
  EventManager->QueueEvent(UpgradeEvent::UpgradeStarted, upgradeable.EntityId);
}

void UpgradeSystem::OnUpgradeAccepted(int entityId, const Ptr<backend::constructions::UpgradeResponseData>& answer) {
  const auto* upgradeable = FindByEntity(entityId);
  if (!upgradeable) return Logger(this).LogWarning("No upgradeable found for entity {0}", entityId);
  OnAnswered(entityId);
  Follow(*upgradeable, answer->UpgradeDuration);
}

void UpgradeSystem::OnAnswered(int entityId) { EventManager->QueueEvent(UpgradeEvent::DepotUpgradeApproveResult, entityId); }

void UpgradeSystem::OnFinishUpgrade(const Ptr<FinishUpgradeData>& data) {
  const auto* upgradeable = FindByEntity(data->EntityId);
  if (!upgradeable) return Logger(this).LogWarning("No upgradeable found with id '{0}'.", data->EntityId);
  if (ServerTime::GetSecondsUntil(upgradeable->ConstructionLevelComponent->FinishedTimestamp) == 0)
    return Logger(this).LogWarning("Construction with id '{0}' is already upgraded.", data->EntityId);

  EventManager->QueueEvent(UpgradeEvent::FinishingUpgrade, data->EntityId);
  const int constructionId = upgradeable->ConstructionComponent->ConstructionId;
  Do(
      {.Name = "finish construction " + std::to_string(constructionId),
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_FINISH,
       .Refusals = {{FinishedAlready, ""}, {"3", backend::Deed::NotAffordable}},
       .Undo = Then(&UpgradeSystem::OnAnswered, data->EntityId),
       .IsPaid = true,
       .CheckPrice = Then(&UpgradeSystem::CheckWork, *upgradeable, &FindObstacleToFinish)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Constructions->FinishBuild(constructionId, onDone, onError); },
      &UpgradeSystem::OnFinishedEarly, data->EntityId);
}

// The timer may have been faster than the answer.
void UpgradeSystem::OnFinishedEarly(int entityId, const Ptr<backend::constructions::FinishBuildResponseData>& answer) {
  const auto* upgradeable = FindByEntity(entityId);
  if (upgradeable && upgradeable->ConstructionLevelComponent->FinishedTimestamp > 0) ReachLevel(*upgradeable, answer->NewLevel);
}

}  // namespace vantor::upgrading
