#include "game/Features/RealTimeOperations/UI/BriefingPresenter.h"

#include "engine/Storage/Device.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Utils/EventEntityFactory.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RealTimeOperations/UI/HelicopterButtonContext.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/SceneManager.h"

namespace vantor::realtimeoperations {

using operations::OperationUtils;
using operations::RealTimeOperationEvent;
using shell::SceneManager;

static constexpr const char* notConnected = "not_connected";

BriefingPresenter::BriefingPresenter(RealTimeContext* screen) : screen(screen) {}

BriefingPresenter::~BriefingPresenter() = default;

void BriefingPresenter::SetEventListeners() {
  Listen(RealTimeOperationEvent::OperationSelected, &BriefingPresenter::OnOperationSelected);
  Listen(RealTimeOperationEvent::OperationPreStart, &BriefingPresenter::OnOperationPreStart);
  Listen(RealTimeOperationEvent::OperationStarted, &BriefingPresenter::OnOperationStarted);
  Listen(RealTimeOperationEvent::OperationFinished, &BriefingPresenter::OnOperationFinished);
  Listen(player::PlayerEvent::PlayerBalanceUpdated, &BriefingPresenter::OnPlayerBalanceUpdated);
}

// --- Showing it

void BriefingPresenter::OnOperationSelected(int operationEntityId) {
  const auto briefing = CreateBriefing(operationEntityId);
  briefing->ShowButtonPanel = true;
  briefing->ShowFalseAlarmButton = TutorialState::Allows(Gate::FalseAlarm);
  briefing->ShowBackButton = TutorialState::Allows(Gate::BriefingExit);
  OperationLoadingContext::Get().ShowBriefing(briefing);
  SceneManager::Instance->LoadingScreenManager->ShowLoadingScreen();
}

void BriefingPresenter::OnOperationPreStart(int operationEntityId) {
  // The tutorial's first mission loads behind the screen that the game began with.
  if (SceneManager::Instance->LoadingScreenManager->StartWithTutorialMission) return;
  OperationLoadingContext::Get().ShowStart(CreateBriefing(operationEntityId));
}

void BriefingPresenter::OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data) {
  OnOperationPreStart(data->OperationEntityId);
  SceneManager::Instance->ChangeScene(SceneManager::RealTimeSceneId, shell::HideLoadingScreen::Manually);
}

void BriefingPresenter::OnOperationFinished() {
  SceneManager::Instance->ChangeScene(SceneManager::BaseSceneId, shell::HideLoadingScreen::Manually);
}

static void SetBalance(LoadingScreenStartEventContext& briefing, const currency::CurrencyComponent& balance) {
  briefing.Credits = balance.Credits;
  briefing.EMeralds = balance.EMeralds;
  briefing.TYP = balance.TYP;
  briefing.REP = balance.REP;
}

// Keeps the briefing's balance current, for example after a false alarm was paid.
void BriefingPresenter::OnPlayerBalanceUpdated(int playerEntityId) {
  const auto balance = EntityManager->GetComponent<currency::CurrencyComponent>(playerEntityId);
  if (!balance) return Logger(this).LogError("No currency component found in entity {0}", playerEntityId);
  SetBalance(*OperationLoadingContext::Get().StartEvent.Get(), *balance);
}

// --- Its content

static void SetOperation(LoadingScreenStartEventContext& briefing, const operations::OperationData& operation) {
  briefing.SetOperation(operation);
  briefing.ServerId = operation.ServerId;
  briefing.MapName = operation.MapName;
  briefing.Cost = operations::EventEntityFactory::GetExpectedUnitCosts(operation);
  briefing.RepeatNumber = std::clamp(operation.RepeatNumber, 0, std::max(operation.RepeatBonusLimit - 1, 0));
  briefing.RepeatBonusLimit = operation.RepeatBonusLimit;
  briefing.RepeatBonusFactor = operation.RepeatBonusFactor;
  briefing.Objectives.Assign(OperationUtils::GetStartEventObjectiveContexts(operation));
  for (const auto& [condition, limit] : operation.LooseConditions) {
    briefing.FailConditions.Add(condition);
    if (condition == "MAX_BURNING_OBJECTS") briefing.FireLimit = limit;
  }
}

Ptr<LoadingScreenStartEventContext> BriefingPresenter::CreateBriefing(int operationEntityId) const {
  auto briefing = New<Briefing>();
  briefing->EventManager = EventManager;
  briefing->OperationEntityId = operationEntityId;
  briefing->IsDebug = Device::Current().IsDevelopmentBuild;

  const auto& entities = *EntityManager;
  if (const auto view = entities.GetComponent<shop::ItemViewComponent>(operationEntityId)) {
    briefing->EventId = view->Name;
    briefing->EventDescriptionId = Briefing::GetDescriptionKey(view->Name);
  }
  if (const auto icon = entities.GetComponent<shop::MapIconComponent>(operationEntityId)) briefing->EventIcon = icon->Name;
  briefing->SeasonalEvent = briefing->EventIcon.Get() == "Oktoberfest";
  if (const auto operation = entities.GetComponent<operations::OperationDataComponent>(operationEntityId))
    SetOperation(*briefing, *operation->Data);
  if (const auto rewards = entities.GetComponent<operations::RewardsComponent>(operationEntityId); rewards && !rewards->Rewards.empty())
    SetRewards(*briefing, *rewards->Rewards.front());
  if (const auto requirements = entities.GetComponent<locking::LockedByRescueTeamsComponent>(operationEntityId))
    SetRequiredUnits(*briefing, *requirements);
  briefing->AmountLH = screen->AlertingContext->FireHeli->Count;
  briefing->AmountRH = screen->AlertingContext->RescueHeli->Count;
  if (const auto balance = player::GetPlayerComponent<currency::CurrencyComponent>()) SetBalance(*briefing, *balance);
  return briefing;
}

void BriefingPresenter::SetRewards(Briefing& briefing, const operations::OperationReward& reward) const {
  float credits = OperationUtils::GetScaledCreditsValue(reward.Credits, briefing.EventDifficulty);
  float experience = reward.Experience;
  if (hqlevel::CurrentHqLevelData::GetInstance().IsInALeague()) {
    briefing.RewardOperationPoints = reward.OperationPoints;
    credits += screen->GetLeagueBonusReward("coins");
    experience += screen->GetLeagueBonusReward("exp");
  }
  const auto booster = player::GetPlayerComponent<player::ExperienceBoostComponent>();
  if (booster && booster->BoosterActive()) {
    briefing.ExperienceBoosterActive = true;
    briefing.ActiveExperienceBoostIdentifier = booster->TypeId;
    credits *= booster->Factor;
    experience *= booster->Factor;
  }
  briefing.RewardCredits = int(std::round(credits));
  briefing.RewardExperience = int(std::round(experience));
}

// Units that are away can be called back during the operation.
static std::string FindHindrance(const UnitItemContext& item, const locking::RescueTeamRequirement& requirement) {
  if (!requirement.IsFulfilled && item.LockedReason.Get() == notConnected) return notConnected;
  if (item.CountTotal - item.CountLent - item.CountBlockedByAutoMission >= requirement.Count) return "";
  return item.CountLent > 0 ? "In_Loan" : "In_AE";
}

void BriefingPresenter::SetRequiredUnits(Briefing& briefing, const locking::LockedByRescueTeamsComponent& requirements) const {
  auto& teams = *screen->RescueTeamContext;
  for (const auto& requirement : requirements.RequiredRescueTeams) {
    const auto& type = requirement->TypeId;
    const auto item = teams.windowContext->GetUnitItemContext(type);
    const bool hasEnough = teams.GetMaximumCountOfAvailableUnit(type) + teams.GetBorrowedCountOfAvailableUnit(type) >= requirement->Count;
    const auto hindrance = hasEnough ? FindHindrance(*item, *requirement) : "";
    const bool isAvailable = hasEnough && hindrance != notConnected;
    if (!isAvailable) briefing.RequirementsFulfilled = false;
    if (!hasEnough) briefing.LacksUnits = true;
    const auto unit = New<LoadingScreenStartEventUnitContext>(type, requirement->Count, item->DisplayLevel, isAvailable);
    unit->Hindrance = hindrance;
    briefing.Units.Add(unit);
  }
}

}  // namespace vantor::realtimeoperations
