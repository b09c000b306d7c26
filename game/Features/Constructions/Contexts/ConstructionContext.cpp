#include "game/Features/Constructions/Contexts/ConstructionContext.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/AutoMissionSignContext.h"
#include "game/Features/Constructions/Contexts/DecoBoostContexts.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Systems/StatueUpdateSystem.h"
#include "game/Features/Constructions/Utils/StreetShape.h"
#include "game/Features/Currency/Utils/CreditLimit.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Positioning/Utils/GridRotationUtils.h"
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
#include "game/Features/Units/Contexts/UnitProviderContext.h"
#include "game/Features/Units/Utils/UnitUtils.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Upgrading/Utils/UnlockedFeatureUtils.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::constructions {

using building::BuildComponent;
using building::BuildEvent;
using decoboost::DecoBoostEvent;
using streetbuilder::StreetBuildingEvent;
using units::UnitEvent;
using upgrading::ConstructionLevelComponent;
using upgrading::UnlockedFeatureUtils;
using upgrading::UpgradeEvent;

// --- Set-up

FIELDS_OF(ConstructionContext, BASE(GameContext), EntityId, TypeId, Level, MaxLevel, Player, VisitingPlayer, Position, SizeInTiles,
          Rotation, Tiles, Height, Visualization, GridSprite, FlagTexture, SyndicateFlagId, IsSelected, IsSelectionHighlight, Positioning,
          InvalidPosition, CanBeStored, ReadyToDestroy, ShowDecoBoostEffect, DecoBoostEffectRange, BuildTime, UpgradeTime,
          BuildOrUpgradeInProgress, UpgradingDisabled, UpgradeFromServerApprove, WaitingForStartBuildServerResponse, ShowUpgradeableIcon,
          WasUpgraded, UpgradeIconClicked, Upgrade, Demolish, Research, HasReward, ShowRewards, SuppressRewardIcon, ShowOffers,
          CreditsReward, CreditsRewardPercent, IsCreditsRewardCollectable, IsCreditsRewardRed, CoinsValue, ConnectedToStreet,
          NotConnectedToExit, UnitProvider, UnitsInDepot, MaxUnitsInDepot, SpawnUnit, LoanCount, LoanTimeRemaining, AutoMissionCount,
          OpenContextMenu, OnCollectRewards, OnUpgradeIconClicked, OnMissingStreetClicked)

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
    MaxLevel = static_cast<int>(level->Levels.size());
    UpgradingDisabled = level->UpgradingDisabled;
    UpdateLevel();
  }
  CheckTimes();

  Position = GetComponent<PositionComponent>()->Position;
  Rotation = GetComponent<RotationComponent>()->Rotation;
  const auto& tiles = GetComponent<ShapeComponent>()->Tiles;
  Tiles = New<List<Vector2I>>(tiles.begin(), tiles.end());
  SizeInTiles = positioning::GridRotationUtils::GetSize(tiles);

  if (const auto visualization = GetComponent<VisualizationComponent>()) Visualization = visualization->Visualization;
  if (const auto storable = GetComponent<inventory::StorableComponent>()) CanBeStored = storable->CanBeStored;
}

void ConstructionContext::AddParts() {
  Demolish = AddPart<demolishing::DemolitionContext>(this, EntityId, TypeId, VisitingPlayer);

  if (!isTemporary && GetComponent<research::ResearchComponent>()) Research = AddPart<research::ResearchContext>(EntityId);
  if (GetComponent<units::UnitProviderComponent>()) {
    auto provider = AddSubContext<units::UnitProviderContext>();
    provider->Init(EventManager, EntityManager, EntityId);
    provider->Refresh();
    if (VisitingPlayer) {  // the unit system counts only the player's own depots
      const auto provided = units::UnitUtils::GetTotalProvidedUnits(GetBackend()->ConstructionTypes->GetConstructionType(TypeId), Level);
      provider->UnitTypeId = provided.UnitTypeId;
      provider->UnitCount = provided.UnitCount;
    }
    UnitProvider = provider;
    MaxUnitsInDepot = provider->UnitCount;
    UnitsInDepot = provider->UnitCount;  // all are at home until reported otherwise
    if (Player.Get()) OnAvailableUnitsChanged(Player->EntityId);
  }
  if (Player.Get() && Player->HasSyndicate) SyndicateFlagId = Player->SyndicateIconId;
}

void ConstructionContext::DeInit() {
  GameContext::DeInit();
  AutoMissionCount.Clear();
  Demolish = nullptr;
  Research = nullptr;
  UnitProvider = nullptr;
  if (const auto upgrade = std::exchange(upgradeContext, nullptr)) upgrade->DeInit();
  Upgrade = nullptr;
}

int ConstructionContext::GetConstructionId() const {
  const auto construction = GetComponent<ConstructionComponent>();
  return construction ? construction->ConstructionId : 0;
}

std::string ConstructionContext::GetNameKey() const {
  const std::string& type = TypeId;
  const bool isStatue = TypeIdComparator::IsStatueWithLevel(type);
  return (TypeIdComparator::IsBuilding(type) ? "Building." : "Decoration.") + (isStatue ? Visualization.Get() : type) + ".Name";
}

// --- Levels and upgrades

void ConstructionContext::UpdateLevel() {
  const auto level = GetComponent<ConstructionLevelComponent>();
  Level = level->Level;
  const int levelEntityId = level->GetLevelEntityId();
  if (!levelEntityId) return;
  if (upgradeContext) upgradeContext->DeInit();
  upgradeContext = New<upgrading::ConstructionUpgradeContext>();
  upgradeContext->EntityId = levelEntityId;
  upgradeContext->Init(EventManager, EntityManager);
  if (TypeIdComparator::IsHQ(TypeId.Get())) {
    auto& features = upgradeContext->UnlockedFeatures;
    UnlockedFeatureUtils::AddUnlockedEvent(Level, features);
    UnlockedFeatureUtils::AddUnlockedAreas(Level, features, GetComponent<UnlockedAreaComponent>());
    UnlockedFeatureUtils::AddUnlockedFeatures(Level, features, *GetBackend());
  }
  Upgrade = upgradeContext;
}

// Statues grow with the player's deeds instead.
bool ConstructionContext::HasFurtherLevel() const {
  if (!upgradeContext || TypeIdComparator::IsStatue(TypeId.Get())) return false;
  const int maxHqLevel = shell::GameBehaviour::Instance->GetMaxHQLevel();
  if (TypeIdComparator::IsHQ(TypeId.Get())) return Level < maxHqLevel;
  return upgradeContext->RequiredConstructionLevel <= maxHqLevel && Level < MaxLevel;
}

bool ConstructionContext::IsUpgradable() const {
  return !VisitingPlayer && !BuildOrUpgradeInProgress && Level >= 1 && HasFurtherLevel() && !upgradeContext->IsLocked;
}

// --- Periodic update

void ConstructionContext::CheckTimes() {
  if (const auto build = GetComponent<BuildComponent>())
    BuildTime = static_cast<float>(ServerTime::GetSecondsUntil(build->FinishedTimestamp));
  if (const auto level = GetComponent<ConstructionLevelComponent>())
    UpgradeTime = static_cast<float>(ServerTime::GetSecondsUntil(level->FinishedTimestamp));
  BuildOrUpgradeInProgress = BuildTime > 0 || UpgradeTime > 0;
}

void ConstructionContext::CheckLoans() { LoanTimeRemaining = firstLoanToEnd ? static_cast<float>(firstLoanToEnd->TimeRemaining()) : 0; }

void ConstructionContext::CheckCreditCap() {
  IsCreditsRewardCollectable = currency::CreditLimit::GetRoom() > 0;
  IsCreditsRewardRed = !IsCreditsRewardCollectable;
}

void ConstructionContext::Update(float seconds) {
  GameContext::Update(seconds);
  if (TypeIdComparator::IsStreet(TypeId.Get()) || !GetComponent<BuildComponent>()) return;
  ShowOffers = !streetbuilder::StreetMode::IsOn() && !positioning::PositioningSystem::GetPositionedEntityId();
  CheckTimes();
  CheckLoans();
  CheckCreditCap();
  bool isRewardDue = UpdateCreditsReward(seconds) && TutorialState::Allows(Gate::DepotCredits);

  if (TutorialState::IsTutorialActive && WasUpgraded) {
    constexpr float shownInTutorial = 2;
    upgradedIconSeconds += seconds;
    if (upgradedIconSeconds >= shownInTutorial) OnUpgradeIconClicked();
  }
  if (ShowRewards) {
    constexpr float maxRewardTime = 3;
    ShowRewards = rewardSeconds <= maxRewardTime;
    rewardSeconds += seconds;
    isRewardDue &= !ShowRewards;
  }
  HasReward = isRewardDue;
  ShowUpgradeableIcon = IsUpgradable();
}

// --- Events

void ConstructionContext::SetEventListeners() {
  Listen(BuildEvent::StartBuildServerRequestSent, &ConstructionContext::OnStartBuildServerRequestSent);
  Listen(BuildEvent::StartBuildServerResponseReceived, &ConstructionContext::OnStartBuildServerResponseReceived);
  const std::string& type = TypeId;
  if (TypeIdComparator::IsHQ(type) && !VisitingPlayer) ListenAsHq();  // a host's shows nothing of the player's errands
  if (TypeIdComparator::IsStreet(type)) return ListenAsStreet();
  static constexpr const char* plainDecorations[]{"D_FLAG", "D_FLOWERS", "D_HEDGE", "D_PATH", "CA"};
  if (std::ranges::none_of(plainDecorations, [&](const char* prefix) { return type.starts_with(prefix); })) ListenAsBuilding();
}

void ConstructionContext::ListenAsHq() {
  Listen(automissions::AutoMissionEvent::AutoMissionRewardClaimed, &ConstructionContext::OnAutoMissionRewardClaimed);
  Listen(automissions::AutoMissionEvent::AutoMissionAvailableCount, &ConstructionContext::OnAddAEs);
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
  ListenFor(EntityId, UpgradeEvent::UpgradingDisabled, &ConstructionContext::OnUpgradingDisabled);
  ListenFor(EntityId, UpgradeEvent::UpgradingEnabled, &ConstructionContext::OnUpgradingEnabled);
  ListenFor(EntityId, RoutingEvents::ConstructionIsNotAddedToExit, &ConstructionContext::OnIsNotAddedToExit);
  ListenFor(EntityId, RoutingEvents::ConstructionIsAddedToExit, &ConstructionContext::OnIsAddedToExit);
  Listen(player::PlayerEvent::PlayerFlagUpdated, &ConstructionContext::OnPlayerFlagUpdated);
  Listen(player::PlayerEvent::Initialized, &ConstructionContext::OnPlayerInitialized);
  Listen(syndicate::SyndicateEvent::MySyndicateLoaded, &ConstructionContext::OnMySyndicateLoaded);
  Listen(UnitEvent::AvailableUnitsChanged, &ConstructionContext::OnAvailableUnitsChanged);
  Listen(UnitEvent::LoanUnitsChanged, &ConstructionContext::OnLoanUnitsChanged);
  ListenFor(EntityId, ConstructionAction::UnitSpawned, &ConstructionContext::OnUnitSpawned);
  ListenFor(EntityId, ConstructionAction::ShowUpgradedIcon, &ConstructionContext::OnShowUpgradedIcon);
  Listen(ConstructionAction::SetSelectable, &ConstructionContext::OnSetSelectable);
  Listen(ConstructionAction::SetNotSelectable, &ConstructionContext::OnSetNotSelectable);
  Listen(ConstructionAction::SetMovable, &ConstructionContext::OnSetMovable);
  Listen(ConstructionAction::SetNotMovable, &ConstructionContext::OnSetNotMovable);
  ListenFor(EntityId, ConstructionEvent::DepotClaimed, &ConstructionContext::OnDepotClaimed);
  Listen(ConstructionEvent::StatueUpdate, &ConstructionContext::OnStatueUpdate);
  ListenFor(EntityId, ConstructionEvent::SetLevel, &ConstructionContext::OnSetLevel);
  Listen(DecoBoostEvent::SuppressRewardIcon, &ConstructionContext::OnSuppressRewardIcon);
  Listen(DecoBoostEvent::DepotCreditsReceived, &ConstructionContext::OnDepotCreditsReceived);
}

void ConstructionContext::OnStartBuildServerRequestSent(const Ptr<core::TypeIdData>& data) {
  if (data->TypeID == TypeId.Get()) WaitingForStartBuildServerResponse = true;
}

void ConstructionContext::OnStartBuildServerResponseReceived(const Ptr<core::TypeIdData>& data) {
  if (data->TypeID == TypeId.Get()) WaitingForStartBuildServerResponse = false;
}

void ConstructionContext::OnAddAEs(int count) {
  AutoMissionCount.Clear();
  for (int i = 0; i < count; ++i) AutoMissionCount.Add(New<AutoMissionSignContext>());
}

// --- Streets

void ConstructionContext::OnChangeStreetConstruction() {
  Visualization = StreetShape::GetVisualization(GetComponent<StreetComponent>()->OpenWays);
}

void ConstructionContext::SetConnectedToExit(bool isConnected) { NotConnectedToExit = !isConnected; }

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
  auto data = New<selection::SelectionChangedData>();
  data->EntityId = EntityId;
  EventManager->QueueEvent(selection::SelectionEvent::SelectionChanged, data);
}

void ConstructionContext::OnSetSelectable(const std::string& partOfTypeId) {
  if (TypeIdContains(partOfTypeId)) IsSelectable = true;
}

void ConstructionContext::OnSetNotSelectable(const std::string& partOfTypeId) {
  if (TypeIdContains(partOfTypeId)) IsSelectable = false;
}

void ConstructionContext::OnSetMovable(const std::string& partOfTypeId) {
  if (TypeIdContains(partOfTypeId)) IsMovable = true;
}

void ConstructionContext::OnSetNotMovable(const std::string& partOfTypeId) {
  if (TypeIdContains(partOfTypeId)) IsMovable = false;
}

// --- Player, syndicate, units

void ConstructionContext::OnPlayerFlagUpdated(const Ptr<player::PlayerFlagUpdatedData>& data) { FlagTexture = data->FlagName; }

void ConstructionContext::OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& item) {
  if (item->IsValid()) SyndicateFlagId = item->IconId;
}

void ConstructionContext::OnAvailableUnitsChanged(int holderEntityId) {
  const auto units = EntityManager->GetComponent<units::AvailableUnitsComponent>(holderEntityId);
  if (!units || !UnitProvider.Get() || VisitingPlayer) return;
  UnitProvider->Refresh();
  UnitsInDepot = units->GetAvailableUnits(UnitProvider->UnitTypeId);
  MaxUnitsInDepot = units->GetExistingUnits(UnitProvider->UnitTypeId);
  if (UnitsInDepot > 0 && autoMissionInstalled) SpawnUnit = true;
}

// The depot shows how many units it has more or less than its own, and when the first of these loans ends.
void ConstructionContext::OnLoanUnitsChanged(int holderEntityId) {
  const auto loans = EntityManager->GetComponent<units::LoanUnitsComponent>(holderEntityId);
  firstLoanToEnd = nullptr;
  int count = 0;
  const auto add = [&](const std::vector<Ptr<units::Loan>>& some, int sign) {
    for (const auto& loan : some) {
      if (loan->UnitId != UnitProvider->UnitTypeId.Get()) continue;
      count += sign * loan->UnitCount;
      if (!firstLoanToEnd || loan->ExpiresUnixTimestamp < firstLoanToEnd->ExpiresUnixTimestamp) firstLoanToEnd = loan;
    }
  };
  if (loans && UnitProvider.Get()) {
    add(loans->UnitsRent, -1);
    add(loans->UnitsBorrowed, 1);
  }
  LoanCount = count;
  CheckLoans();
}

}  // namespace vantor::constructions
