#include "game/Features/Upgrading/Systems/UpgradeSystem.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/ServerTime.h"
#include "game/Backend/Throttling.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Utils/Tracking.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Utils/ConstructionEntity.h"

namespace vantor::upgrading {

using backend::MessageErrorCodes;
using currency::CurrencyAction;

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

const UpgradeSystem::Upgradeable* UpgradeSystem::FindByServerId(int constructionId) const {
  const auto getId = [](const Upgradeable& upgradeable) { return upgradeable.ConstructionComponent->ConstructionId; };
  const auto found = std::ranges::find(upgradeables, constructionId, getId);
  return found == upgradeables.end() ? nullptr : &*found;
}

// --- Levels

void UpgradeSystem::ReachLevel(const Upgradeable& upgradeable, int level) {
  upgradeable.ConstructionLevelComponent->Level = level;
  upgradeable.ConstructionLevelComponent->FinishedTimestamp = 0;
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
  ReachLevel(*upgradeable, 1);
}

void UpgradeSystem::OnRegularSystemUpdate(float) {
  for (const auto& upgradeable : upgradeables) {
    const auto& level = *upgradeable.ConstructionLevelComponent;
    if (level.FinishedTimestamp > 0 && ServerTime::GetSecondsUntil(level.FinishedTimestamp) == 0) ReachLevel(upgradeable, level.Level + 1);
  }
}

// --- Upgrading

void UpgradeSystem::OnUpgradeConstruction(const Ptr<UpgradeConstructionData>& data) {
  const auto* upgradeable = FindByEntity(data->EntityId);
  if (!upgradeable) return Logger(this).LogWarning("No upgradable construction with id {0} found.", data->EntityId);
  EventManager->QueueEvent(UpgradeEvent::StartingUpgrade, data->EntityId);
  EventManager->QueueEvent(UpgradeEvent::DepotUpgradeIsCheckingApprove, data->EntityId);

  const int constructionId = upgradeable->ConstructionComponent->ConstructionId;
  const auto ask = [=, this, useEmeralds = data->UseEmeralds](const backend::OnError& onError) {
    Ask(constructionId, useEmeralds, onError);
  };
  const auto onFailed = [=, this](const auto&) { AskAgain(Backend, MessageErrorCodes::BACKEND_HQ_UPGRADE, Then(ask)); };
  Ask(constructionId, data->UseEmeralds, Then(onFailed));
}

void UpgradeSystem::Ask(int constructionId, bool useEmeralds, backend::OnError onError) {
  const auto onAccepted = [=, this](const Ptr<backend::constructions::UpgradeResponseData>& answer) {
    OnUpgradeAccepted(constructionId, answer->UpgradeDuration);
  };
  Backend->Constructions->Upgrade(constructionId, useEmeralds, Then(onAccepted), std::move(onError));
}

void UpgradeSystem::OnUpgradeAccepted(int constructionId, float duration) {
  const auto* upgradeable = FindByServerId(constructionId);
  if (!upgradeable) return Logger(this).LogWarning("No upgradeable found for server construction {0}", constructionId);
  upgradeable->ConstructionLevelComponent->FinishedTimestamp = ServerTime::UnixMilliTimestamp() + static_cast<int64_t>(duration * 1000);
  EventManager->QueueEvent(UpgradeEvent::DepotUpgradeApproveResult, upgradeable->EntityId);
  EventManager->QueueEvent(CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  EventManager->QueueEvent(UpgradeEvent::UpgradeStarted, upgradeable->EntityId);
}

void UpgradeSystem::OnFinishUpgrade(const Ptr<FinishUpgradeData>& data) {
  const auto* upgradeable = FindByEntity(data->EntityId);
  if (!upgradeable) return Logger(this).LogWarning("No upgradeable found with id '{0}'.", data->EntityId);
  if (ServerTime::GetSecondsUntil(upgradeable->ConstructionLevelComponent->FinishedTimestamp) == 0)
    return Logger(this).LogWarning("Construction with id '{0}' is already upgraded.", data->EntityId);

  EventManager->QueueEvent(UpgradeEvent::FinishingUpgrade, data->EntityId);
  const auto onFinished = [this](const Ptr<backend::constructions::FinishBuildResponseData>& answer) {
    OnFinishedEarly(answer->ConstructionId, answer->NewLevel);
  };
  AskUntilServed(MessageErrorCodes::BACKEND_HQ_FINISH, [=, this, constructionId = upgradeable->ConstructionComponent->ConstructionId,
                                                        level = upgradeable->ConstructionLevelComponent](const backend::OnError& onError) {
    // While the server was busy, the upgrade may have ended by itself.
    if (level->FinishedTimestamp > 0) Backend->Constructions->FinishBuild(constructionId, Then(onFinished), onError);
  });
}

void UpgradeSystem::OnFinishedEarly(int constructionId, int newLevel) {
  const auto* upgradeable = FindByServerId(constructionId);
  if (!upgradeable) {
    return Logger(this).LogWarning("Construction with server id '{0}' not found on client.", constructionId);
  }
  ReachLevel(*upgradeable, newLevel);
  EventManager->QueueEvent(CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
}

}  // namespace vantor::upgrading
