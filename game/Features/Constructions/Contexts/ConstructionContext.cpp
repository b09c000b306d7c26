#include "game/Features/Constructions/Contexts/ConstructionContext.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/IBackend.h"
#include "game/Core/Localization.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/AutoMissionSignContext.h"
#include "game/Features/Constructions/Contexts/CreditsBubble.h"
#include "game/Features/Constructions/Contexts/DecoBoostContexts.h"
#include "game/Features/Constructions/Contexts/DepotUnits.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Systems/StatueUpdateSystem.h"
#include "game/Features/Constructions/Utils/StreetShape.h"
#include "game/Features/Currency/Utils/CreditLimit.h"
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Positioning/Data/GridRotationUtils.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Contexts/ResearchContext.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Upgrading/Utils/UnlockedFeatureUtils.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::constructions {

using building::BuildComponent;
using building::BuildEvent;
using streetbuilder::StreetBuildingEvent;
using upgrading::ConstructionLevelComponent;
using upgrading::UnlockedFeatureUtils;
using upgrading::UpgradeEvent;

// --- Set-up

FIELDS_OF(ConstructionContext, BASE(GameContext), EntityId, TypeId, Level, MaxLevel, Player, VisitingPlayer, Position, SizeInTiles,
          Rotation, Tiles, Height, Visualization, GridSprite, FlagTexture, SyndicateFlagId, IsSelected, IsSelectionHighlight, Positioning,
          InvalidPosition, CanBeStored, ReadyToDestroy, ShowDecoBoostEffect, DecoBoostEffectRange, BuildTime, UpgradeTime,
          BuildOrUpgradeInProgress, UpgradingDisabled, UpgradeFromServerApprove, ShowUpgradeableIcon, WasUpgraded, UpgradeIconClicked,
          Upgrade, Demolish, Research, HasReward, ShowRewards, SuppressRewardIcon, ShowOffers, CreditsReward, CreditsRewardPercent,
          IsCreditsRewardCollectable, IsCreditsRewardRed, CoinsValue, HasGate, ConnectedToStreet, NotConnectedToExit, UnitProvider,
          UnitsInDepot, MaxUnitsInDepot, SpawnUnit, LoanCount, LoanTimeRemaining, AutoMissionCount, OpenContextMenu, OnCollectRewards,
          OnUpgradeIconClicked, OnMissingStreetClicked)

ConstructionContext::ConstructionContext() = default;

ConstructionContext::~ConstructionContext() = default;

void ConstructionContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId,
                               bool isTemporaryEntity) {
  EntityId = entityId;
  isTemporary = isTemporaryEntity;
  if (const auto type = entityManager->GetComponent<TypeComponent>(entityId)) TypeId = type->TypeId;
  GameContext::Init(eventManager, entityManager);
  ReadComponents();
  AddParts();
  IsMovable = true;
}

void ConstructionContext::ReadComponents() {
  if (const auto level = GetComponent<ConstructionLevelComponent>()) {
    const auto type = GetBackend()->ConstructionTypes->GetConstructionType(TypeId);
    MaxLevel = type ? static_cast<int>(type->Levels.size()) : 0;
    UpgradingDisabled = level->UpgradingDisabled;
    UpdateLevel();
  }
  CheckTimes();

  Position = GetComponent<PositionComponent>()->Position;
  Rotation = GetComponent<RotationComponent>()->Rotation;
  const auto& tiles = GetComponent<ShapeComponent>()->Tiles;
  Tiles = New<List<Vector2I>>(tiles.begin(), tiles.end());
  SizeInTiles = positioning::GridRotationUtils::GetSize(tiles);

  if (const auto exit = GetComponent<ExitComponent>()) HasGate = exit->HasAnExit;
  if (const auto visualization = GetComponent<VisualizationComponent>()) Visualization = visualization->Visualization;
  if (const auto storable = GetComponent<inventory::StorableComponent>()) CanBeStored = storable->CanBeStored;
}

void ConstructionContext::AddParts() {
  Demolish = AddPart<demolishing::DemolitionContext>(this, EntityId, TypeId, VisitingPlayer);

  if (!isTemporary && GetComponent<research::ResearchComponent>()) Research = AddPart<research::ResearchContext>(EntityId);
  if (GetComponent<units::UnitProviderComponent>()) UnitProvider = AddPart<DepotUnits>(this);
  if (TypeIdComparator::IsBuilding(TypeId.Get())) AddPart<CreditsBubble>(this);
  if (Player.Get() && Player->HasSyndicate) SyndicateFlagId = Player->SyndicateIconId;
}

void ConstructionContext::DeInit() {
  GameContext::DeInit();
  AutoMissionCount.Clear();
  Demolish = nullptr;
  Research = nullptr;
  UnitProvider = nullptr;
  if (Upgrade.Get()) Upgrade->DeInit();
  Upgrade = nullptr;
}

int ConstructionContext::GetConstructionId() const {
  const auto construction = GetComponent<ConstructionComponent>();
  return construction ? construction->ConstructionId : 0;
}

// A newer client may have built what has no name here.
std::string ConstructionContext::GetNameKey() const {
  const std::string& type = TypeId;
  const bool isStatue = TypeIdComparator::IsStatueWithLevel(type);
  const auto key = (TypeIdComparator::IsBuilding(type) ? "Building." : "Decoration.") + (isStatue ? Visualization.Get() : type) + ".Name";
  return Localization::Exists(key) ? key : "Building.Newer.Name";
}

// --- Levels and upgrades

// A statue's name tells it.
int ConstructionContext::GetShownLevel() const {
  return MaxLevel > 1 && !TypeIdComparator::IsStatue(TypeId.Get()) ? std::max(Level.Get(), 1) : 0;
}

void ConstructionContext::UpdateLevel() {
  const auto level = GetComponent<ConstructionLevelComponent>();
  Level = level->Level;
  const int levelEntityId = level->GetLevelEntityId();
  if (!levelEntityId) return;
  if (Upgrade.Get()) Upgrade->DeInit();
  const auto upgrade = New<upgrading::ConstructionUpgradeContext>();
  upgrade->EntityId = levelEntityId;
  upgrade->Init(EventManager, EntityManager);
  if (TypeIdComparator::IsHQ(TypeId.Get()))
    UnlockedFeatureUtils::AddAll(Level, upgrade->UnlockedFeatures, GetComponent<UnlockedAreaComponent>(), *GetBackend());
  Upgrade = upgrade;
}

// Statues grow with the player's deeds instead.
bool ConstructionContext::HasFurtherLevel() const {
  if (!Upgrade.Get() || Level >= MaxLevel || TypeIdComparator::IsStatue(TypeId.Get())) return false;
  const int maxHqLevel = shell::GameBehaviour::Instance->GetMaxHQLevel();
  return TypeIdComparator::IsHQ(TypeId.Get()) ? Level < maxHqLevel : Upgrade->RequiredConstructionLevel <= maxHqLevel;
}

bool ConstructionContext::IsUpgradable() const {
  return !VisitingPlayer && !BuildOrUpgradeInProgress && !UpgradeFromServerApprove && !UpgradingDisabled && Level >= 1 &&
         HasFurtherLevel() && !Upgrade->IsLocked;
}

// --- Periodic update

void ConstructionContext::CheckTimes() {
  if (const auto build = GetComponent<BuildComponent>())
    BuildTime = static_cast<float>(ServerTime::GetSecondsUntil(build->FinishedTimestamp));
  if (const auto level = GetComponent<ConstructionLevelComponent>())
    UpgradeTime = static_cast<float>(ServerTime::GetSecondsUntil(level->FinishedTimestamp));
  BuildOrUpgradeInProgress = BuildTime > 0 || UpgradeTime > 0;
}

void ConstructionContext::Update(float seconds) {
  GameContext::Update(seconds);
  if (TypeIdComparator::IsStreet(TypeId.Get()) || !GetComponent<BuildComponent>()) return;
  ShowOffers = !streetbuilder::StreetMode::IsOn() && !positioning::Placing::IsOn();
  CheckTimes();
  if (TutorialState::IsTutorialActive && WasUpgraded) {
    constexpr float shownInTutorial = 2;
    upgradedIconSeconds += seconds;
    if (upgradedIconSeconds >= shownInTutorial) OnUpgradeIconClicked();
  }
  ShowUpgradeableIcon = IsSelectable && IsUpgradable();  // a tap on it selects the building
}

// --- Events

void ConstructionContext::SetEventListeners() {
  const std::string& type = TypeId;
  if (TypeIdComparator::IsHQ(type) && !VisitingPlayer)
    Listen(automissions::AutoMissionEvent::AutoMissionAvailableCount, &ConstructionContext::OnAddAEs);
  if (TypeIdComparator::IsStreet(type)) return ListenAsStreet();
  static constexpr const char* plainDecorations[]{"D_FLAG", "D_FLOWERS", "D_HEDGE", "D_PATH", "CA"};
  if (std::ranges::none_of(plainDecorations, [&](const char* prefix) { return type.starts_with(prefix); })) ListenAsBuilding();
}

void ConstructionContext::ListenAsStreet() {
  ListenFor(EntityId, BuildEvent::StreetNeighborCalculated, &ConstructionContext::OnChangeStreetConstruction);
  ListenFor(EntityId, StreetBuildingEvent::MarkAsReadyToDestroy, &ConstructionContext::OnMarkAsReadyToDestroy);
  ListenFor(EntityId, StreetBuildingEvent::UnmarkAsReadyToDestroy, &ConstructionContext::OnUnmarkAsReadyToDestroy);
  Listen(StreetBuildingEvent::UnmarkAllAsReadyToDestroy, &ConstructionContext::OnUnmarkAllAsReadyToDestroy);
}

void ConstructionContext::ListenAsBuilding() {
  ListenFor(EntityId, BuildEvent::FinishingBuild, &ConstructionContext::OnFinishingBuild);
  Listen(BuildEvent::StreetConnectedToBuilding, &ConstructionContext::OnUpdateStreetConnection);
  ListenFor(EntityId, UpgradeEvent::DepotUpgradeIsCheckingApprove, &ConstructionContext::IsCheckingUpgradeApprove);
  ListenFor(EntityId, UpgradeEvent::DepotUpgradeApproveResult, &ConstructionContext::OnUpgradeServerApprove);
  ListenFor(EntityId, UpgradeEvent::FinishingUpgrade, &ConstructionContext::OnFinishingUpgrade);
  ListenFor(EntityId, RoutingEvents::ConstructionIsNotAddedToExit, &ConstructionContext::OnIsNotAddedToExit);
  ListenFor(EntityId, RoutingEvents::ConstructionIsAddedToExit, &ConstructionContext::OnIsAddedToExit);
  Listen(player::PlayerEvent::PlayerFlagUpdated, &ConstructionContext::OnPlayerFlagUpdated);
  Listen(syndicate::SyndicateEvent::MySyndicateLoaded, &ConstructionContext::OnMySyndicateLoaded);
  ListenFor(EntityId, ConstructionAction::ShowUpgradedIcon, &ConstructionContext::OnShowUpgradedIcon);
  Listen(ConstructionAction::SetSelectable, &ConstructionContext::OnSetSelectable);
  Listen(ConstructionAction::SetNotSelectable, &ConstructionContext::OnSetNotSelectable);
  Listen(ConstructionAction::SetMovable, &ConstructionContext::OnSetMovable);
  Listen(ConstructionAction::SetNotMovable, &ConstructionContext::OnSetNotMovable);
  Listen(ConstructionEvent::StatueUpdate, &ConstructionContext::OnStatueUpdate);
  ListenFor(EntityId, ConstructionEvent::SetLevel, &ConstructionContext::OnSetLevel);
}

void ConstructionContext::OnAddAEs(int count) {
  AutoMissionCount.Clear();
  for (int i = 0; i < count; ++i) AutoMissionCount.Add(New<AutoMissionSignContext>());
}

// --- Streets

void ConstructionContext::OnChangeStreetConstruction() {
  Visualization = StreetShape::GetVisualization(GetComponent<StreetComponent>()->OpenWays);
}

void ConstructionContext::OnUpdateStreetConnection() {
  if (const auto exit = GetComponent<ExitComponent>()) ConnectedToStreet = exit->IsConnectedToStreet;
}

// --- Building and upgrading

void ConstructionContext::OnConstructionFinished() {
  CheckTimes();
  UpdateLevel();
}

void ConstructionContext::OnConstructionUpgraded() {
  CheckTimes();
  UpdateLevel();
  WaitingForFinishUpgradeServerResponse = false;
}

void ConstructionContext::OnFinishingBuild() {
  OnUpdateStreetConnection();
  WaitingForFinishBuildServerResponse = true;
}

// Also called when the server refuses.
void ConstructionContext::OnUpgradeServerApprove() { UpgradeFromServerApprove = WaitingForFinishUpgradeServerResponse = false; }

void ConstructionContext::OnFinishingUpgrade() {
  UpgradeIconClicked = false;
  WaitingForFinishUpgradeServerResponse = true;
}

void ConstructionContext::OnShowUpgradedIcon() {
  UpgradeIconClicked = false;
  WasUpgraded = true;
  upgradedIconSeconds = 0;
}

void ConstructionContext::OnCollectRewards() {
  const auto credits = static_cast<int>(std::round(static_cast<float>(CreditsReward) * player::GetBoosterFactor()));
  currency::CreditLimit::Collect(credits, NewEvent(ConstructionEvent::ClaimFromDepot, GetConstructionId()));
}

void ConstructionContext::OnMissingStreetClicked() {
  if (!TutorialState::Allows(Gate::Advice)) return;
  EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, std::string("LoadingScreen.Hint2"));
}

void ConstructionContext::OnUpgradeIconClicked() {
  WasUpgraded = false;
  UpgradeIconClicked = true;
  EventManager->QueueEvent(ConstructionAction::PlayUpgradeEffect, EntityId.Get());
}

void ConstructionContext::OnStatueUpdate(const Ptr<StatueUpdateData>& data) {
  if (VisitingPlayer || data->TypeId != TypeId.Get()) return;
  Visualization = StatueUpdateSystem::GetVisualization(TypeId, data->Level);
  if (!BuildOrUpgradeInProgress) Level = data->Level;
}

void ConstructionContext::OnSetLevel(const Ptr<SetLevelData>& data) { Level = data->Level; }

// --- Placing and selecting

void ConstructionContext::OnPositioningStarted() {
  Positioning = true;
  ConnectedToStreet = false;
}

void ConstructionContext::OnPositioningEnded() {
  Positioning = false;
  Height = 0;
}

void ConstructionContext::OpenContextMenu() {
  if (!IsSelectable) return;
  auto data = New<selection::ChangeSelectionData>();
  data->EntityId = EntityId;
  EventManager->QueueEvent(selection::SelectionAction::ChangeSelection, data);
}

// --- Player and syndicate

void ConstructionContext::OnPlayerFlagUpdated(const Ptr<player::PlayerFlagUpdatedData>& data) { FlagTexture = data->FlagName; }

void ConstructionContext::OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& item) {
  if (item->IsValid()) SyndicateFlagId = item->IconId;
}

}  // namespace vantor::constructions
