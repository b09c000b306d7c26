#include "game/Features/RealTimeOperations/UI/OperationResultPresenter.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/LocalizationFormatter.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Leaderboards/Utils/LeagueReward.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Shell/SceneManager.h"
#include "game/UI/MessageText.h"

namespace vantor::realtimeoperations {

using operations::MissionOutcome;
using operations::OperationData;
using operations::RealTimeOperationAction;

static int OnlyInALeague(int operationPoints) { return hqlevel::CurrentHqLevelData::GetInstance().IsInALeague() ? operationPoints : 0; }

// Every level that it reaches uses up its share, and the HUD shows the rest.
static int GetExperienceInLevel(int level, int experience) {
  const auto& ranks = *GetBackend()->PlayerStatus;
  for (; level < ranks.GetRankCount() && experience >= ranks.GetExperienceRequiredForLevelUpAt(level); ++level)
    experience -= ranks.GetExperienceRequiredForLevelUpAt(level);
  return experience;
}

OperationResultPresenter::OperationResultPresenter(RealTimeContext* screen) : screen(screen) {}

OperationResultPresenter::~OperationResultPresenter() = default;

void OperationResultPresenter::SetEventListeners() {
  Listen(leaderboards::PlayerLeagueEvent::Initialized, &OperationResultPresenter::OnPlayerLeagueInitialized);
}

void OperationResultPresenter::OnPlayerLeagueInitialized(const Ptr<leaderboards::PlayerLeagueInitializedData>& data) { league = data; }

int OperationResultPresenter::GetLeagueBonusReward(const std::string& rewardType) const {
  if (!league || !league->LeagueLevelUpDownData) return 0;
  const auto membership = player::GetPlayerComponent<player::LeagueIdComponent>();
  if (!membership || membership->LeagueLevel <= 0) return 0;
  return leaderboards::LeagueReward::GetLeagueReward(*league->LeagueLevelUpDownData, membership->LeagueLevel, rewardType);
}

Routine OperationResultPresenter::ShowResult(Ptr<Result> result, Ptr<operations::RealTimeEventStartedData> start) {
  const auto operation = EntityManager->GetComponent<operations::OperationDataComponent>(start->OperationEntityId)->Data;
  const auto debriefing = CreateDebriefing(*result, *start, *operation);
  operation->BestTime = result->BestTime;
  co_await Seconds(1);

  OperationLoadingContext::Get().ShowResult(debriefing, screen->ScreenCaptureSprite);
  shell::SceneManager::Instance->LoadingScreenManager->ShowLoadingScreen();
  co_await EndOfFrame();

  StoreProgress(*result, *operation);
  co_await Seconds(2);

  debriefing->BeforeLoading = false;
  EventManager->QueueEvent(operations::RealTimeOperationEvent::OperationConfirmedResult, result->Outcome);
}

void OperationResultPresenter::StoreProgress(const Result& result, OperationData& operation) {
  if (result.Outcome != MissionOutcome::Defeat) {
    operation.RepeatNumber = operation.HasRepeatBonus() ? 0 : operation.RepeatNumber + 1;
    auto counter = New<operations::UpdateRTECountersData>();
    counter->OperationId = operation.ServerId;
    counter->Count = operation.RepeatNumber;
    EventManager->QueueEvent(RealTimeOperationAction::UpdateRTECounters, counter);
  }
  auto medal = New<operations::UpdateMedalsData>();
  medal->OperationId = operation.ServerId;
  medal->Medal = result.AchievedMedal;
  EventManager->QueueEvent(RealTimeOperationAction::UpdateMedals, medal);
}

// --- The debriefing

Ptr<LoadingScreenFinishEventContext> OperationResultPresenter::CreateDebriefing(const Result& result,
                                                                                const operations::RealTimeEventStartedData& start,
                                                                                const OperationData& operation) const {
  auto debriefing = New<Debriefing>();
  debriefing->EventId = EntityManager->GetComponent<shop::ItemViewComponent>(start.OperationEntityId)->Name;
  debriefing->EventDescriptionId = Debriefing::GetDescriptionKey(debriefing->EventId);
  debriefing->EventIconName = EntityManager->GetComponent<shop::MapIconComponent>(start.OperationEntityId)->Name;
  debriefing->SeasonalEvent = debriefing->EventIconName.Get() == "Oktoberfest";
  debriefing->SetResult(result, operation);
  debriefing->TotalRewardOperationPoints = OnlyInALeague(result.OperationPoints);
  SetPlayerTotals(*debriefing, result, start.PlayerEntityId);
  if (debriefing->Victorious) {
    OperationLoadingContext::Get().UpdateShowRepeatButton();
    SetVictoryRewards(*debriefing, result, start.OperationEntityId);
    const bool isPaid = result.Experience > 0;
    if (isPaid && result.TYP != start.RewardedTYP) Logger(this).LogError("1 TYP was promised but not rewarded");
  }
  const auto booster = EntityManager->GetComponent<player::ExperienceBoostComponent>(start.PlayerEntityId);
  if (booster) debriefing->ActiveExperienceBoostIdentifier = booster->TypeId;
  debriefing->SplitPay(operation.HasRepeatBonus() ? operation.RepeatBonusFactor : 1,
                       booster && booster->BoosterActive() ? booster->Factor : 0);

  ExplainDefeat(*debriefing);
  for (const auto& objective : operations::OperationUtils::GetFinishEventObjectiveContexts(*GameSession::Instance().Operation)) {
    objective->ScreenType = debriefing->ScreenTypeId;
    debriefing->Objectives.Add(objective);
  }
  AddUnits(*debriefing);
  return debriefing;
}

// The chief says what would have prevented it.
void OperationResultPresenter::ExplainDefeat(Debriefing& debriefing) {
  using enum backend::realtimeoperations::OperationLooseCondition;
  const auto& operation = *GameSession::Instance().Operation;
  const auto reason = operation.OperationData->ReasonForLoosing;
  if (debriefing.ScreenTypeId != Debriefing::Lost || reason == NONE) return;
  const auto lesson = reason == MAX_PERSON_DIED ? operation.LastDeath.Lesson : "Lesson." + ToName(reason);
  const int seconds = static_cast<int>(operation.OperationTime);
  const auto time = Format("{0}:{1:00}", seconds / 60, seconds % 60);
  if (!lesson.empty()) debriefing.Lesson = core::LocalizationFormatter::Unchanged(ui::MessageText::Write(lesson, time));
}

void OperationResultPresenter::SetPlayerTotals(Debriefing& debriefing, const Result& result, int playerEntityId) const {
  const auto& balance = result.BalanceBefore;
  const auto experience = EntityManager->GetComponent<player::ExperienceComponent>(playerEntityId);
  const auto points = EntityManager->GetComponent<player::OperationPointsComponent>(playerEntityId);
  const int room = std::max(GetBackend()->HqLevel->GetTotalMaxCredits() - balance.Credits, 0);
  debriefing.LostCredits = std::max(result.Credits - room, 0);
  debriefing.PlayerTotalCredits = balance.Credits + result.Credits - debriefing.LostCredits;
  debriefing.PlayerTotalEMeralds = balance.EMeralds + result.EMeralds;
  debriefing.PlayerTotalTYP = balance.TYP + result.TYP;
  debriefing.PlayerTotalREP = balance.REP;
  debriefing.PlayerTotalExperience = GetExperienceInLevel(experience->Level, experience->CurrentExperience + result.Experience);
  debriefing.PlayerTotalOperationPoints = OnlyInALeague(points->LeagueOperationPoints + debriefing.TotalRewardOperationPoints);
}

void OperationResultPresenter::SetVictoryRewards(Debriefing& debriefing, const Result& result, int operationEntityId) const {
  constexpr int pointsPerREP = 5;
  const auto rewards = EntityManager->GetComponent<operations::RewardsComponent>(operationEntityId);
  if (!rewards || rewards->Rewards.empty()) return;
  const auto& reward = *rewards->Rewards.front();
  debriefing.REPCost = std::max(1, OperationLoadingContext::Get().RepeatNumber * (reward.OperationPoints / pointsPerREP));
  if (result.Experience == 0) {  // without a line, the server pays later
    debriefing.Lesson = std::string("Operation.Finish.RewardFollows");
    return;
  }
  debriefing.LeagueRewardCoin = GetLeagueBonusReward("coins");
  debriefing.LeagueRewardXP = GetLeagueBonusReward("exp");
  debriefing.ActionBonusExperience = GameSession::Instance().Operation->Bonus.ExpBonus;
  debriefing.RewardCredits = operations::OperationUtils::GetScaledCreditsValue(reward.Credits, debriefing.EventDifficulty);
  debriefing.RewardExperience = reward.Experience;
  debriefing.RewardOperationPoints = OnlyInALeague(reward.OperationPoints);
}

void OperationResultPresenter::AddUnits(Debriefing& debriefing) const {
  const auto& operation = *GameSession::Instance().Operation;
  int costs = operation.FastAlarmExtraCostPayed - operation.RefundedCosts;
  for (const auto& [unitType, count] : operation.CalledUnits) {
    const auto item = screen->RescueTeamContext->windowContext->GetUnitItemContext(unitType);
    costs += item->UnitCost * count;
    if (!TypeIdComparator::IsSpecialUnit(unitType))
      debriefing.Units.Add(New<LoadingScreenStartEventUnitContext>(unitType, count, item->DisplayLevel, true));
  }
  debriefing.UnitCosts = costs;
}

}  // namespace vantor::realtimeoperations
