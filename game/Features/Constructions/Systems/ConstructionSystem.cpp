#include "game/Features/Constructions/Systems/ConstructionSystem.h"

#include "game/Backend/ConstructionAreas/IBackendConstructionAreas.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Systems/ConstructionBlueprints.h"
#include "game/Features/Constructions/Systems/DepotCredits.h"
#include "game/Features/Constructions/Systems/DepotVehicles.h"
#include "game/Features/Constructions/Systems/StatueUpgrades.h"
#include "game/Features/Constructions/Systems/StreetConnections.h"
#include "game/Features/Constructions/Systems/UpgradedIcons.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/DecoBoost/Systems/DecoBoostEffects.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitStages.h"
#include "game/Shell/SceneManager.h"

namespace vantor::constructions {

using building::BuildEvent;
using decoboost::DecoBoostEvent;
using upgrading::ConstructionCreditComponent;
using upgrading::ConstructionLevelComponent;
using visiting::LeftPlayerEvent;
using visiting::VisitedPlayerEvent;
using visiting::VisitPlayerEvent;

ConstructionSystem::ConstructionSystem() = default;
ConstructionSystem::~ConstructionSystem() = default;

void ConstructionSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  blueprints = New<ConstructionBlueprints>(this);
  Streets = New<StreetConnections>(this);
  parts = {blueprints,
           Streets,
           New<decoboost::DecoBoostEffects>(this),
           New<DepotCredits>(this),
           New<StatueUpgrades>(this),
           New<UpgradedIcons>(this),
           New<DepotVehicles>(this)};
  for (const auto& part : parts) part->Init();

  Listen(ConstructionAction::InitConstructions, &ConstructionSystem::OnInitConstructions);
  Listen(ConstructionAction::AddConstruction, &ConstructionSystem::OnAddConstruction);
  Listen(ConstructionAction::StoreConstruction, &ConstructionSystem::OnStoreConstruction);
  Listen(demolishing::DemolishEvent::Demolished, &ConstructionSystem::OnDemolished);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &ConstructionSystem::OnConstructionUpgraded);
  Listen(supplycrate::SupplyCrateEvent::FindFreeSpawnPosition, &ConstructionSystem::OnFindFreeSpawnPosition);
  Listen(VisitPlayerEvent::VisitingPlayer, &ConstructionSystem::OnVisitingPlayer);
  Listen(VisitedPlayerEvent::ConstructionSystem, &ConstructionSystem::OnPlayerVisited);
  Listen(LeftPlayerEvent::ConstructionSystem, &ConstructionSystem::OnPlayerLeft);
}

void ConstructionSystem::DeInit() {
  if (rebuilding) rebuilding->Stop();
  for (const auto& part : parts) part->DeInit();
  ConstructionsInitialized = false;
  GameSystemSingleton::DeInit();
}

// --- Questions

static const Construction* Find(const std::vector<Construction>& list, int entityId) {
  const auto found = std::ranges::find(list, entityId, &Construction::EntityId);
  return found == list.end() ? nullptr : &*found;
}

const Construction* ConstructionSystem::GetConstruction(int entityId) const { return Find(constructions, entityId); }

const Construction* ConstructionSystem::GetConstruction(const std::string& typeId) const {
  const auto found = std::ranges::find(constructions, typeId, &Construction::TypeId);
  return found == constructions.end() ? nullptr : &*found;
}

const Construction* ConstructionSystem::GetStreetConstruction(int entityId) const { return Find(streets, entityId); }

bool ConstructionSystem::HasAntennaOrStatue() const {
  return std::ranges::any_of(constructions, [](const Construction& construction) {
    return TypeIdComparator::IsAntennaOrStatue(construction.TypeId) && !TypeIdComparator::IsEventTent(construction.TypeId);
  });
}

// --- Loading the player's HQ

void ConstructionSystem::OnInitConstructions() {
  try {
    blueprints->CreateUpgradeEntities();
  } catch (const Error& error) {
    Logger(this).LogError("Error creating construction upgrade entities: {0}", error.what());
  }
  const auto& known = Backend->ConstructionAreas->GetInitialServerConstructions();
  if (known.empty()) {
    const auto onFound = [this](const Ptr<backend::constructions::FindAllResponseData>& data) { CreateAll(data->Constructions); };
    Backend->Constructions->FindAll(Then(onFound), Backend->DefaultError(backend::MessageErrorCodes::BACKEND_HQ_GET), false);
  } else {
    CreateAll(known);
  }
}

void ConstructionSystem::CreateAll(const std::map<int, Ptr<ServerConstruction>>& found) {
  for (const auto& [serverId, construction] : found) {
    if (construction) Create(construction->TypeId, Configure(serverId, *construction));
  }
  ConstructionsInitialized = true;
  Streets->CheckStreets();
  EventManager->QueueEvent(ConstructionEvent::ConstructionsInitialized);
  EventManager->QueueEvent(BuildEvent::StreetConnectedToBuilding);
  EventManager->QueueEvent(ConstructionAction::GetUpgradeIconState);
  EventManager->QueueEvent(DecoBoostEvent::RecalculateAllDecoBoostEffects);
  EventManager->QueueEvent(DecoBoostEvent::RequestDepotCredits, New<core::EntityIdData>());
}

Ptr<core::IAttributeTable> ConstructionSystem::Configure(int serverId, const ServerConstruction& construction) const {
  auto table = New<core::AttributeTable>();
  table->SetValue(AttributeKey<&PositionComponent::Position>(), construction.Position);
  table->SetValue(AttributeKey<&RotationComponent::Rotation>(), construction.Rotation);
  table->SetValue(AttributeKey<&ConstructionComponent::ConstructionId>(), serverId);
  table->SetValue(AttributeKey<&ConstructionLevelComponent::Level>(), construction.Level);
  table->SetValue(AttributeKey<&units::UnitProviderComponent::IsActive>(), construction.Level > 0);

  if (const auto type = Backend->ConstructionTypes->GetConstructionType(construction.TypeId)) {
    table->SetValue(AttributeKey<&ConstructionCreditComponent::CreditsBuffer>(), type->GetCreditsBuffer(construction.Level - 1));
    table->SetValue(AttributeKey<&ConstructionCreditComponent::CreditsPerHour>(), type->GetCreditsPerHour(construction.Level - 1));
  }
  table->SetValue(AttributeKey<&ConstructionCreditComponent::CreditsBufferFactor>(), construction.CreditsCapacityFactor);
  table->SetValue(AttributeKey<&ConstructionCreditComponent::CreditsPerHourFactor>(), construction.CreditsGainFactor);

  if (construction.Demolishing) {
    table->SetValue(AttributeKey<&demolishing::DemolitionComponent::RemainingDemolitionTime>(), construction.BuildTime);
    return table;
  }
  const auto duration = static_cast<int64_t>(construction.BuildTime * 1000);
  const int64_t finished = duration > 0 ? ServerTime::UnixMilliTimestamp() + duration : 0;
  table->SetValue(construction.Level < 1 ? AttributeKey<&building::BuildComponent::FinishedTimestamp>()
                                         : AttributeKey<&ConstructionLevelComponent::FinishedTimestamp>(),
                  Value(finished));
  return table;
}

// --- Adding and removing

int ConstructionSystem::Create(const std::string& typeId, const Ptr<core::IAttributeTable>& configuration) {
  if (!EntityManager->BlueprintManager->ContainsBlueprint(typeId) && !blueprints->AddUnlisted(typeId)) {
    Logger(this).LogError("There is no construction type {0}, it is left out.", typeId);
    return 0;
  }
  const auto& levels = blueprints->GetLevels(typeId);
  configuration->SetValue(AttributeKey<&ConstructionLevelComponent::Levels>(), New<List<int>>(levels.begin(), levels.end()));
  const int entityId = EntityManager->CreateEntity(typeId, configuration);
  if (!visiting::Visit::IsOn) KeepResearch(entityId);

  auto data = New<ConstructionAddedData>();
  data->EntityId = entityId;
  EventManager->QueueEvent(ConstructionEvent::ConstructionAdded, data);
  auto& list = TypeIdComparator::IsStreet(typeId) ? streets : constructions;
  list.push_back({entityId, typeId, EntityManager->GetComponent<ConstructionComponent>(entityId)});

  if (TypeIdComparator::IsDepot(typeId) && EntityManager->GetComponent<ConstructionLevelComponent>(entityId)->Level > 0)
    EntityManager->AddComponent<building::AutoRewardComponent>(entityId);
  if (TypeIdComparator::IsHQ(typeId)) {
    const auto areas = EntityManager->AddComponent<UnlockedAreaComponent>(entityId);
    areas->UnlockedAreas = areas->UnlockableAreas = Backend->HqLevel->GetUnlockableMaps();
    if (!areas->UnlockableAreas.empty()) areas->UnlockableAreas.erase(areas->UnlockableAreas.begin());
  }
  if (!visiting::Visit::IsOn && typeId.starts_with("D_FLAG")) EventManager->QueueEvent(player::PlayerEvent::PlayerFlagBuild, typeId);
  return entityId;
}

void ConstructionSystem::KeepResearch(int entityId) {
  const auto own = EntityManager->GetComponent<research::ResearchComponent>(entityId);
  if (!own) return;
  if (!savedResearchComponent) {
    savedResearchComponent = own;
    return;
  }
  EntityManager->RemoveComponent<research::ResearchComponent>(entityId);
  EntityManager->AddComponent(entityId, savedResearchComponent);
}

// Late answers find the player on a visit. His own HQ is read again when he comes home.
void ConstructionSystem::OnAddConstruction(const Ptr<AddConstructionData>& data) {
  if (visiting::Visit::IsOn) return;
  const int entityId = Create(data->TypeId, data->Configuration);
  if (!entityId) return;
  if (GetConstruction(entityId)) Streets->Update();
  EventManager->QueueEvent(ConstructionEvent::UpdateGroundComplete);
  EventManager->QueueEvent(DecoBoostEvent::RecalculateAllDecoBoostEffects);
  if (!data->IsPlacedFromInventory || !TypeIdComparator::IsBuilding(data->TypeId)) return;
  EventManager->QueueEvent(BuildEvent::ConstructionFinished, entityId);
  EventManager->QueueEvent(BuildEvent::ConstructionRealyFinished, entityId);
}

void ConstructionSystem::Remove(int entityId) {
  const auto isMeant = [entityId](const Construction& construction) { return construction.EntityId == entityId; };
  const bool wasConstruction = std::erase_if(constructions, isMeant) > 0;
  if (!wasConstruction && std::erase_if(streets, isMeant) == 0) {
    return Logger(this).LogWarning("No construction found with entity id {0}", entityId);
  }
  EntityManager->RemoveEntity(entityId);
  auto data = New<ConstructionRemovedData>();
  data->EntityId = entityId;
  EventManager->QueueEvent(ConstructionEvent::ConstructionRemoved, data);
  if (wasConstruction) EventManager->QueueEvent(DecoBoostEvent::RecalculateAllDecoBoostEffects);
  EventManager->QueueEvent(ConstructionEvent::UpdateGroundComplete);
}

// --- Visiting another player's HQ, and returning

void ConstructionSystem::OnVisitingPlayer() {
  for (const auto& construction : constructions)
    levelsBeforeVisit[construction.constructionComponent->ConstructionId] = GetLevel(*EntityManager, construction.EntityId);
}

void ConstructionSystem::Clear(std::vector<Construction>& list) {
  for (const auto& construction : std::exchange(list, {})) {
    auto data = New<ConstructionRemovedData>();
    data->EntityId = construction.EntityId;
    EventManager->QueueEvent(ConstructionEvent::ConstructionRemoved, data);
    EntityManager->RemoveEntity(construction.EntityId);
  }
}

void ConstructionSystem::Rebuild(const ServerConstructions& others) {
  if (rebuilding) rebuilding->Stop();
  Clear(constructions);
  Clear(streets);
  EventManager->FireImmediately(upgrading::UpgradeAction::ClearUpgradeables);
  rebuilding = shell::SceneManager::Instance->StartRoutine(CreateStepwise(this, others));
}

// All at once would halt the loading screen; one by one would keep the owner of a large HQ waiting.
Routine ConstructionSystem::CreateStepwise(Ref<ConstructionSystem> self, ServerConstructions others) {
  constexpr size_t perFrame = 20;
  for (size_t next = 0; next < others.size();) {
    const size_t end = std::min(others.size(), next + perFrame);
    for (; next < end; ++next) self->Create(others[next]->TypeId, self->Configure(others[next]->ServerId, *others[next]));
    co_await NextFrame();
  }
  self->FinishRebuilding();
}

void ConstructionSystem::FinishRebuilding() {
  Streets->CheckDoors();
  if (!visiting::Visit::IsOn) {
    EventManager->FireImmediately(DecoBoostEvent::RequestDepotCredits, New<core::EntityIdData>());
    AnnounceWorkFinishedMeanwhile();
  }
  EventManager->FireImmediately(streetbuilder::StreetBuildingEvent::UpdateStreets);
  EventManager->QueueEvent(VisitPlayerEvent::VisitedPlayerConstructionsLoaded);
  visiting::PassOn<VisitedPlayerEvent::ConstructionSystem>(*EventManager);
}

void ConstructionSystem::AnnounceWorkFinishedMeanwhile() {
  for (const auto& construction : constructions) {
    const auto before = levelsBeforeVisit.find(construction.constructionComponent->ConstructionId);
    if (before == levelsBeforeVisit.end() || GetLevel(*EntityManager, construction.EntityId) <= before->second) continue;
    if (before->second < 1) {
      EventManager->QueueEvent(BuildEvent::ConstructionFinished, construction.EntityId);
      EventManager->QueueEvent(BuildEvent::ConstructionRealyFinished, construction.EntityId);
    } else {
      EventManager->QueueEvent(upgrading::UpgradeEvent::ConstructionUpgraded, construction.EntityId);
    }
  }
  levelsBeforeVisit.clear();
}

void ConstructionSystem::ShowLevel(int entityId, int level) {
  EntityManager->GetComponent<ConstructionLevelComponent>(entityId)->Level = level;
  auto data = New<SetLevelData>();
  data->EntityId = entityId;
  data->Level = level;
  EventManager->QueueEvent(ConstructionEvent::SetLevel, data);
}

// --- Small services

void ConstructionSystem::OnConstructionUpgraded(int entityId) {
  const auto type = EntityManager->GetComponent<TypeComponent>(entityId);
  const auto level = EntityManager->GetComponent<ConstructionLevelComponent>(entityId);
  if (type && level) {
    auto data = New<analytics::AnalyticsUpgradeData>();
    data->typeId = type->TypeId;
    data->level = level->Level;
    EventManager->QueueEvent(analytics::AnalyticsEvents::ConstructionUpgraded, data);
  }
  EventManager->FireImmediately(DecoBoostEvent::RecalculateAllDecoBoostEffects);
}

void ConstructionSystem::OnFindFreeSpawnPosition() {
  if (streets.empty()) return;
  const auto position = EntityManager->GetComponent<PositionComponent>(core::Random::Item(streets).EntityId);
  EventManager->QueueEvent(supplycrate::SupplyCrateEvent::FreeSpawnPositionFound, position->Position);
}

}  // namespace vantor::constructions
