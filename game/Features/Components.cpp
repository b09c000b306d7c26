#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Core/Serialization/DataTypes.h"
#include "game/Features/Achievements/Components/AchievementComponents.h"
#include "game/Features/Achievements/Components/PlayerAchievementsComponent.h"
#include "game/Features/AutoMissions/Components/AutoMissionComponents.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Conditions/Components/ConditionComponents.h"
#include "game/Features/ConstructionAreas/Components/PlayerConstructionAreasComponent.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Components/RoutingComponents.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/DecoBoost/Components/DecoBoostComponent.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Features.h"
#include "game/Features/Help/Components/HelpComponents.h"
#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Inventory/Data/InventoryItemCategory.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Positioning/Data/GridRotation.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Data/ShopItemCategory.h"
#include "game/Features/Trigger/Components/TriggerExpressionComponent.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Contexts/UnlockedFeatureContext.h"

namespace vantor {

void RegisterComponents() {
  Types::Register<
      achievements::AchievementComponent, achievements::AchievementLevelComponent, achievements::AchievementRewardComponent,
      achievements::LevelsComponent, achievements::PlayerAchievementsComponent, automissions::AutoMissionBlockedComponent,
      automissions::AutoMissionComponent, automissions::AutoMissionRewardComponent, automissions::AutoMissionTimingComponent,
      building::AutoRewardComponent, building::BuildComponent, building::TempEntityIdComponent, conditions::ConditionComponent,
      conditions::ConstructionLevelConditionComponent, conditions::FinishedResearchUpgradesConditionComponent,
      conditions::GainedCreditsConditionComponent, conditions::PlayerLevelConditionComponent,
      constructionareas::PlayerConstructionAreasComponent, constructions::ConstructionComponent, constructions::ExitComponent,
      constructions::PositionComponent, constructions::RotationComponent, constructions::RoutingComponent, constructions::ShapeComponent,
      constructions::StreetComponent, constructions::TypeComponent, constructions::UniqueComponent, constructions::UnlockedAreaComponent,
      constructions::VisualizationComponent, currency::CurrencyComponent, decoboost::DecoBoostComponent, demolishing::DemolitionComponent,
      help::HelpComponent, help::HelpConstructionComponent, help::HelpUnitComponent, inventory::InventoryItemComponent,
      inventory::ServerIdListComponent, inventory::StorableComponent, locking::LockableComponent,
      locking::LockedByConstructionLevelComponent, locking::LockedByObjectiveCountComponent, locking::LockedByOperationsComponent,
      locking::LockedByPlayerLevelComponent, locking::LockedByRescueTeamsComponent, operations::ExpectedCostsComponent,
      operations::MissionHighscoreComponent, operations::ObjectivesComponent, operations::OperationAreaEventsComponent,
      operations::OperationAreaMissionComponent, operations::OperationDataComponent, operations::OperationIdComponent,
      operations::RewardsComponent, player::CountersComponent, player::ExperienceBoostComponent, player::ExperienceComponent,
      player::FlagComponent, player::LanguageComponent, player::LeagueIdComponent, player::OperationPointsComponent,
      player::PlayerNameComponent, research::ResearchComponent, research::UpgradeComponent, research::UpgradeLevelComponent,
      shop::BoosterComponent, shop::ConstructionViewComponent, shop::InflationComponent, shop::ItemCategoryComponent,
      shop::ItemViewComponent, shop::MapIconComponent, shop::ServerIdComponent, shop::ShopCreditsComponent,
      shop::ShopItemVisibilityComponent, shop::SortingOrderComponent, trigger::TriggerConditionComponent,
      trigger::TriggerExpressionComponent, units::AvailableUnitsComponent, units::LoanUnitsComponent, units::UnitProviderComponent,
      upgrading::ConstructionCreditComponent, upgrading::ConstructionLevelComponent, upgrading::ConstructionUpgradeComponent,
      upgrading::ConstructionUpgradeUnlockedFeaturesComponent>();
  DataTypes::Register<help::HelpCategory>();
  DataTypes::Register<inventory::InventoryItemCategory>();
  DataTypes::Register<operations::MissionOutcome>();
  DataTypes::Register<positioning::GridRotation>();
  DataTypes::Register<shop::ShopItemCategory>();
}

}  // namespace vantor
