#include "game/Features/Player/Contexts/PlayerStatusContext.h"

#include "engine/Storage/Device.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/PlayerStatus/CountersResponseData.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/LocalizationFormatter.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/ConstructionAreas/Contexts/PlayerConstructionAreasContext.h"
#include "game/Features/Flags/Contexts/SelectFlagContext.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Leaderboards/Data/LeagueToMedalConverter.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::player {

using leaderboards::LeagueToMedalConverter;
using ui::InformationWindowContext;

FIELDS_OF(PlayerStatusContext, BASE(GameContext), Name, VisitedPlayerFlag, Loaded, Level, ParagonLevel, HasParagonLevel, IsMaxLevel,
          CurrentExperience, RequiredExperience, RequiredExperienceForSlider, ViewCurrentExperience, AdditiveExperience,
          ExperienceBoostActive, ActiveExperienceBoostIdentifier, RemainingExperienceBoostMissions, DisabledExperienceBoostTimestamp,
          RemainingExperienceBoostSeconds, OperationPoints, SeasonOperationPoints, LeagueLevel, MedalLevel, MedalId,
          PlayerLeaguePreviousRank, PlayerLeaguePreviousTop, HasSyndicate, SyndicateName, SyndicateIconId, SyndicateLeagueLevel,
          SyndicateLeaguePreviousRank, SyndicateLeaguePreviousTop, ConstructionAreas, Statistics, Flags)

PlayerStatusContext::PlayerStatusContext() = default;
PlayerStatusContext::~PlayerStatusContext() = default;

void PlayerStatusContext::SetEventListeners() {
  Listen(PlayerEvent::Initialized, &PlayerStatusContext::OnPlayerAdded);
  Listen(PlayerEvent::PlayerNameUpdated, &PlayerStatusContext::OnPlayerNameUpdated);
  Listen(PlayerEvent::PlayerExperienceUpdated, &PlayerStatusContext::OnPlayerExperienceUpdated);
  Listen(PlayerEvent::PlayerExperienceBoostUpdated, &PlayerStatusContext::OnPlayerExperienceBoostUpdated);
  Listen(PlayerEvent::OperationPointsChanged, &PlayerStatusContext::OnOperationPointsChanged);
  Listen(PlayerEvent::PlayerLeagueUpdated, &PlayerStatusContext::OnPlayerLeagueUpdated);
  Listen(PlayerEvent::CountersReceived, &PlayerStatusContext::OnCountersReceived);
  Listen(PlayerEvent::OnUiCountersChanged, &PlayerStatusContext::OnUiCountersChanged);
  Listen(PlayerEvent::AskForBoosterActivation, &PlayerStatusContext::OnAskForBoosterActivation);
  Listen(syndicate::SyndicateEvent::MySyndicateLoaded, &PlayerStatusContext::OnMySyndicateLoaded);
  Listen(PlayerEvent::ShownPlayerChanged, &PlayerStatusContext::OnShownPlayerChanged);
}

void PlayerStatusContext::Update(float seconds) {
  GameContext::Update(seconds);
  UpdateBoostTime();
  CountExperienceUp(seconds);
}

void PlayerStatusContext::SetLevel(int level) {
  Level = level;
  ParagonLevel = GetBackend()->PlayerStatus->GetParagonLevel(level);
  HasParagonLevel = ParagonLevel > 0;
  IsMaxLevel = PlayerStatusSystem::IsMaxLevel(level);
}

void PlayerStatusContext::SetLeagueLevel(int leagueLevel) {
  LeagueLevel = leagueLevel;
  MedalLevel = LeagueToMedalConverter::LeagueToMedalLevel(leagueLevel);
  MedalId = LeagueToMedalConverter::LeagueToMedalId(leagueLevel);
}

// --- Following the player

void PlayerStatusContext::OnPlayerAdded(int entityId) {
  EntityId = entityId;
  OnShownPlayerChanged(entityId);
  OnPlayerExperienceBoostUpdated(entityId);
  OnPlayerLeagueUpdated(entityId);

  const auto statistics = New<PlayerStatisticsContext>();
  statistics->Init(EventManager, EntityManager, entityId);
  Statistics = statistics;
  const auto areas = New<constructionareas::PlayerConstructionAreasContext>();
  areas->Init(EventManager, EntityManager, entityId);
  ConstructionAreas = areas;
  Flags = New<flags::SelectFlagContext>();
  ChooseFirstFlag();
}

// The bar counts up only what one player earns.
void PlayerStatusContext::OnShownPlayerChanged(int entityId) {
  shownId = entityId;
  firstExperienceUpdate = true;
  OnPlayerNameUpdated(entityId);
  OnPlayerExperienceUpdated(entityId);
  OnOperationPointsChanged(entityId);
}

// A new player begins with the flag of the device's language.
void PlayerStatusContext::ChooseFirstFlag() {
  const auto flag = EntityManager->GetComponent<FlagComponent>(EntityId)->SpriteName;
  if (Level == 1 && CurrentExperience == 0 && flag == PlayerStatusSystem::DefaultFlag)
    EventManager->QueueEvent(PlayerAction::ChangeFlag, flags::SelectFlagContext::GetFlagByRegion(Device::Current().Language));
}

void PlayerStatusContext::OnPlayerNameUpdated(int entityId) {
  if (entityId == shownId) Name = EntityManager->GetComponent<PlayerNameComponent>(shownId)->Name;
}

void PlayerStatusContext::OnPlayerExperienceUpdated(int entityId) {
  if (entityId != shownId) return;
  const auto experience = EntityManager->GetComponent<ExperienceComponent>(shownId);
  SetLevel(experience->Level);
  CurrentExperience = experience->CurrentExperience;
  RequiredExperience = experience->RequiredExperience;
  RequiredExperienceForSlider = experience->RequiredExperience;
  if (std::exchange(firstExperienceUpdate, false)) return void(ViewCurrentExperience = CurrentExperience);
  AdditiveExperience = CurrentExperience - ViewCurrentExperience;
  experienceUpCountingValue = AdditiveExperience / 4;
}

void PlayerStatusContext::OnPlayerExperienceBoostUpdated(int entityId) {
  if (entityId != EntityId) return;
  const auto boost = EntityManager->GetComponent<ExperienceBoostComponent>(EntityId);
  RemainingExperienceBoostMissions = boost->RemainingMissions;
  DisabledExperienceBoostTimestamp = boost->DisabledUnixTimestamp;
  ActiveExperienceBoostIdentifier = boost->TypeId;
  UpdateBoostTime();
}

void PlayerStatusContext::OnOperationPointsChanged(int entityId) {
  if (entityId != shownId) return;
  const auto points = EntityManager->GetComponent<OperationPointsComponent>(shownId);
  OperationPoints = points->LeagueOperationPoints > 0 ? points->LeagueOperationPoints : points->OperationPoints;
}

void PlayerStatusContext::OnPlayerLeagueUpdated(int entityId) {
  if (entityId != EntityId) return;
  if (const auto league = EntityManager->GetComponent<LeagueIdComponent>(EntityId)) SetLeagueLevel(league->LeagueLevel);
}

void PlayerStatusContext::OnCountersReceived(const Ptr<backend::playerstatus::CountersResponseData>& counters) {
  PlayerLeaguePreviousRank = counters->PreviousSkipped == 1 ? 0 : counters->PreviousOverallRank;
  PlayerLeaguePreviousTop = counters->PreviousOverallTop;
}

void PlayerStatusContext::OnUiCountersChanged(const Ptr<UiCountersData>& data) {
  const auto get = [&](Counter counter) {
    const auto found = data->Counters.find(CounterId::ToKey(counter));
    return found == data->Counters.end() ? 0 : found->second;
  };
  PlayerLeaguePreviousRank = get(Counter::PreviousOverallRank);
  PlayerLeaguePreviousTop = get(Counter::PreviousOverallTop);
}

void PlayerStatusContext::OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& syndicate) {
  HasSyndicate = syndicate->IsValid();
  SyndicateIconId = syndicate->IconId;
  SyndicateName = syndicate->Title;
  SyndicateLeagueLevel = syndicate->LeagueLevel;
}

// --- The experience bar

// After a short pause, the bar fills over about four seconds.
void PlayerStatusContext::CountExperienceUp(float seconds) {
  if (CurrentExperience == ViewCurrentExperience) return;
  if (pastCountingTime >= 1.5f) {
    const int step = std::max(1, static_cast<int>(static_cast<float>(experienceUpCountingValue) * seconds));
    AdditiveExperience = AdditiveExperience - step;
    ViewCurrentExperience = ViewCurrentExperience + step;
  }
  pastCountingTime += seconds;
  if (ViewCurrentExperience >= CurrentExperience) {
    pastCountingTime = 0;
    AdditiveExperience = experienceUpCountingValue = 0;
    ViewCurrentExperience = CurrentExperience;
  }
}

// --- The booster

void PlayerStatusContext::UpdateBoostTime() {
  if (DisabledExperienceBoostTimestamp != 0)
    RemainingExperienceBoostSeconds = static_cast<float>(DisabledExperienceBoostTimestamp - ServerTime::UnixTimestamp());
  ExperienceBoostActive = RemainingExperienceBoostSeconds > 0;
}

// A bought booster can be used at once, unless another one is still active.
void PlayerStatusContext::OnAskForBoosterActivation(const Ptr<shop::BoosterActivationData>& booster) {
  if (TypeIdComparator::IsSpecialUnit(booster->TypeId)) return;
  if (ExperienceBoostActive) return WindowUtils::ShowErrorDialog("Information.Title", "BoosterMessage.BoosterStoredInInventory", {}, true);
  const auto effect = shop::ShopItemTextConverter::DescribeBooster(*EntityManager->GetComponent<shop::BoosterComponent>(booster->ItemId));
  const auto activate = core::NewEvent(inventory::InventoryAction::Use, booster->ItemId);
  WindowUtils::ShowDialog({.Title = "BoosterMessage.Title",
                           .Text = core::LocalizationFormatter::Unchanged(effect),
                           .Okay = {.Text = "BoosterMessage.Activate", .Action = activate},
                           .Modal = true});
}

}  // namespace vantor::player
