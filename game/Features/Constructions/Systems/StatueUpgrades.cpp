#include "game/Features/Constructions/Systems/StatueUpgrades.h"

#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::constructions {

using decoboost::DecoBoostEvent;
using upgrading::ConstructionLevelComponent;

void StatueUpgrades::Init() {
  Listen(ConstructionEvent::StatueUpdate, &StatueUpgrades::OnStatueUpdate);
  Listen(ConstructionEvent::StatueUpdateComplete, &StatueUpgrades::OnStatueUpdateComplete);
}

void StatueUpgrades::OnStatueUpdateComplete() {
  if (ConstructionSystem::ConstructionsInitialized) EventManager->FireImmediately(DecoBoostEvent::RecalculateAllDecoBoostEffects);
}

// A visited player's statues must not be upgraded.
void StatueUpgrades::OnStatueUpdate(const Ptr<StatueUpdateData>& data) {
  if (!ConstructionSystem::ConstructionsInitialized || visiting::Visit::IsOn) return;
  const auto* statue = BaseSystem->GetConstruction(data->TypeId);
  if (!statue || EntityManager->GetComponent<ConstructionLevelComponent>(statue->EntityId)->Level < 1) return;
  const bool isRunning = targets.contains(statue->EntityId);
  targets[statue->EntityId] = data->Level;
  if (!isRunning) Upgrade(statue->EntityId);
}

void StatueUpgrades::Upgrade(int entityId) {
  const auto* statue = BaseSystem->GetConstruction(entityId);
  const int constructionId = statue ? statue->constructionComponent->ConstructionId : 0;
  if (constructionId <= 0 || EntityManager->GetComponent<ConstructionLevelComponent>(entityId)->Level >= targets[entityId]) {
    targets.erase(entityId);
    return;
  }
  BaseSystem->Do(
      {.Name = "raise statue " + std::to_string(constructionId),
       .ErrorCode = backend::MessageErrorCodes::BACKEND_HQ_UPGRADE,
       .Explain = nullptr,
       .Undo = Guarded(this, [=, this] { targets.erase(entityId); })},
      [=, this](const auto& onDone, const auto& onError) {
        BaseSystem->Backend->Constructions->Upgrade(constructionId, false, onDone, onError);
      },
      Guarded(this, [=, this](const auto& answer) { OnUpgraded(entityId, answer->NewLevel); }));
}

// The answer may find the player on a visit, with the statue gone from the map.
void StatueUpgrades::OnUpgraded(int entityId, int newLevel) {
  const auto level = BaseSystem->GetConstruction(entityId) ? EntityManager->GetComponent<ConstructionLevelComponent>(entityId) : nullptr;
  if (!level || newLevel <= level->Level) return void(targets.erase(entityId));
  level->Level = newLevel;
  auto data = New<SetLevelData>();
  data->EntityId = entityId;
  data->Level = targets[entityId];
  EventManager->FireImmediately(ConstructionEvent::SetLevel, data);
  Upgrade(entityId);
  OnStatueUpdateComplete();
}

}  // namespace vantor::constructions
