#include "game/Features/Operations/Systems/RealTimeEventStartStopSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/RealTimeOperations/OperationCatalogue.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/Operations/Utils/EventLookup.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RealTimeOperations/Events/LoadingSelectEventEvent.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::operations {

using analytics::AnalyticsEvents;
using analytics::AnalyticsFeatures;

// Seconds after the finish or cancel; the result's delay counts from the server's answer.
static constexpr float screenCaptureDelay = 1.25f;
static constexpr float hourglassDelay = 1.33f;
static constexpr float patience = 15;  // then the reward may follow later
static constexpr float resultDelay = 1;
static constexpr float earliestResult = 1.3f;  // a quick answer must not overtake the screen capture

static constexpr int startWithAdvert = 2;

static constexpr const char* startingDeed = "start an operation";  // one at a time, or the last answer would replace what is played

static float GetOperationTime() {
  const auto operation = realtimeoperations::GameSession::Instance().Operation;
  return operation ? operation->OperationTime : 0;
}

void RealTimeEventStartStopSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  using Self = RealTimeEventStartStopSystem;
  Logger(this).LogInfo("[RealTimeEventStartStopSystem.Init]");
  BackendSystem::Init(configuration);
  Listen(RealTimeServerEvent::Initialized, &Self::OnServerInitialized);
  Listen(RealTimeEventPoolEvent::Initialized, &Self::OnEventPoolInitialized);
  Listen(RealTimeOperationAction::StartRealTimeOperation, &Self::OnStart);
  Listen(RealTimeOperationAction::StartRealTimeOperationAtLevel, &Self::OnStartAtLevel);
  Listen(RealTimeOperationAction::FinishRealTimeOperation, &Self::OnFinish);
  Listen(RealTimeOperationAction::CancelRealTimeOperation, &Self::OnCancel);
  Listen(RealTimeOperationEvent::OperationConfirmedResult, &Self::OnOperationConfirmedResult);
  Listen(RealTimeOperationEvent::StartRealTimeOperationCheated, &Self::OnStartEventWithCheatedLevel);
  Listen(RealTimeOperationEvent::Initialized, &Self::OnMapLoaded);
  Backend->RealTimeOperations->LateDecision.Add(this, &Self::OnLateDecision);
}

// The screen is captured before the hourglass covers it.
void RealTimeEventStartStopSystem::UpdateSystem(float seconds) {
  if (!isAborting) return;
  timeSinceEnd += seconds;
  if (pendingResult && timeSinceEnd >= resultTime) ShowResult(std::exchange(pendingResult, nullptr));
  if (unpaidVictory && !wait && timeSinceEnd >= hourglassDelay) wait = New<hourglass::Wait>();
  if (unpaidVictory && timeSinceEnd >= patience) OnFinishEventSuccess(Ptr(unpaidVictory), nullptr);
}

// --- Start

void RealTimeEventStartStopSystem::OnStart(const core::GameEvent& request) {
  Logger(this).LogInfo("[RealTimeEventStartStopSystem.OnStart]");
  if (IsUnderWay(startingDeed)) return;
  const auto& id = request.EventData;
  runningEvent = EventLookup::FindEvent(id, areas);
  if (!runningEvent) {
    Logger(this).LogError("{0}{1}",
                          id.Is<std::string>() ? "No event found with mission id: " : "No event found with entity id: ", id.ToText());
    return EventManager->QueueEvent(realtimeoperations::LoadingSelectEventEvent::Back);
  }

  core::StopwatchSystem::Go("RTE loading");
  EventManager->QueueEvent(RealTimeOperationEvent::OperationPreStart, runningEvent->EntityId);
  isAborting = false;
  Track(AnalyticsFeatures::RealTimeEvent::STARTED);
  EventManager->QueueEvent(RealTimeOperationEvent::BlockSpecialUnitSFU, false);
  EventManager->QueueEvent(RealTimeOperationEvent::BlockSpecialUnitSRU, false);
  Do(
      {.Name = startingDeed,
       .ErrorCode = MessageErrorCodes::BACKEND_MISSION_ACCEPT,
       .Explain = Then(&RealTimeEventStartStopSystem::OnStartRefused),
       .Meanwhile = backend::Meanwhile::PlayerWaits},
      [=, this, event = runningEvent](const auto& onDone, const auto& onError) {
        Backend->RealTimeOperations->Start(event->GetOperationId(), backend::realtimeoperations::RealTimeOperationType::Event,
                                           std::max(event->GetData().Difficulty, 1), onDone, onError);
      },
      &RealTimeEventStartStopSystem::OnServerStart, runningEvent);
}

// "start 001_E 3": a developer's command; the difficulty may be left out.
void RealTimeEventStartStopSystem::OnStartAtLevel(const std::string& command) {
  const auto words = Split(command, ' ');
  const auto event = words.size() < 2 ? nullptr : EventLookup::FindEventByServerId(words[1], areas);
  if (!event) return;
  const auto& levels = *Backend->HqLevel;
  StartWithDifficulty(*event,
                      words.size() > 2 ? ParseNumber<int>(words[2]).value_or(0) : levels.GetCurrentDifficulty(levels.GetCurrentHQLevel()));
}

void RealTimeEventStartStopSystem::OnStartEventWithCheatedLevel(const Ptr<LevelCheatData>& cheat) {
  if (const auto event = EventLookup::FindEventByEntityId(cheat->EntityId, areas)) return StartWithDifficulty(*event, cheat->Difficulty);
  Logger(this).LogError("[RealTimeEventStartStopSystem.OnStartEventWithCheatedLevel] No operation found with id: {0}", cheat->EntityId);
}

void RealTimeEventStartStopSystem::StartWithDifficulty(const RealTimeEventData& event, int difficulty) {
  event.GetData().Difficulty = difficulty;
  EventManager->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, event.EntityId);
}

void RealTimeEventStartStopSystem::OnServerStart(const Ptr<RealTimeEventData>& event,
                                                 const Ptr<backend::realtimeoperations::StartResponseData>& answer) {
  Logger(this).LogInfo("[RealTimeEventStartStopSystem.OnServerStart]");
  CountStartForAdvert();
  EventManager->QueueEvent(RealTimeEventStartStopEvent::ResetCalledInUnitsCount);
  event->ServerIdComponent->ServerId = answer->ServerId;
  auto started = New<RealTimeEventStartedData>();
  started->OperationEntityId = event->EntityId;
  started->OperationServerId = answer->ServerId;
  started->PlayerEntityId = player::PlayerEntity::Id;
  started->RewardedTYP = answer->TYP;
  EventManager->QueueEvent(RealTimeOperationEvent::OperationStarted, started);
}

void RealTimeEventStartStopSystem::OnStartRefused(const std::string& reason) {
  constexpr auto code = MessageErrorCodes::BACKEND_MISSION_ACCEPT;
  const bool isUnknown = reason == backend::Deed::GetUnknownReason(code);  // otherwise another operation would not start either
  // Its next lesson waits inside the operation. If that can't begin later, the tutorial has to resume from its stored position.
  if (TutorialState::IsTutorialActive) return isUnknown ? WindowUtils::ShowNetworkErrorDialog(code) : OfferToTryAgain(reason);
  runningEvent = nullptr;
  EventManager->QueueEvent(realtimeoperations::LoadingSelectEventEvent::Back);
  WindowUtils::ShowInformationDialog(
      "Operation.Start.Error.Title",
      isUnknown ? "Operation.Start.Error.Text " + std::to_string(static_cast<int>(code)) + "-Error" : reason);
}

void RealTimeEventStartStopSystem::OfferToTryAgain(const std::string& reason) {
  const auto tryAgain = [this](const Value&) {
    EventManager->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, runningEvent->EntityId);
  };
  WindowUtils::ShowDialog(
      {.Title = "Operation.Start.Error.Title", .Text = reason, .Okay = {.Text = "Error.TryAgain"}, .Modal = true, .ShowCloseButton = false},
      Then(tryAgain));
}

void RealTimeEventStartStopSystem::CountStartForAdvert() {
  Value disabled;
  if (!TutorialState::Allows(Gate::News)) return;
  if (Backend->BackendSettings->TryGetKeyValue("DISABLE_RTE_ADS", disabled) && disabled.ToText() != "0") return;
  if (++eventCounter == startWithAdvert) EventManager->QueueEvent(advertising::AdvertisingEvent::ShowInterstitialAdvertisment);
}

// --- Finish

void RealTimeEventStartStopSystem::OnFinish(const Ptr<FinishRealTimeOperationData>& data) {
  if (std::exchange(isAborting, true)) return;
  timeSinceEnd = 0;
  EventManager->FireDelayed(screenCaptureDelay, RealTimeOperationEvent::ScreenCapture);
  EventManager->FireImmediately(leaderboards::SyndicateLeagueEvent::UpdateLeague);
  shell::SceneManager::Instance->StartRoutine(Finish(data));
}

Routine RealTimeEventStartStopSystem::Finish(Ptr<FinishRealTimeOperationData> data) {
  co_await NextFrame();
  const auto result = New<OperationShowResultData>();
  result->BalanceBefore = *player::GetPlayerComponent<currency::CurrencyComponent>();
  result->Outcome = data->Result->Outcome;
  result->UsedTime = data->Result->UsedTime;
  result->SuccessfulTargetStates = data->SuccessfulTargetStates;
  result->FailedTargetStates = data->FailedTargetStates;

  const bool isWon = result->Outcome != MissionOutcome::Defeat;
  if (!runningEvent)
    OnFinishEventSuccess(result, nullptr);
  else if (isWon)
    SendVictory(*data, result);
  else
    SendDefeat(result);
  EventManager->QueueEvent(isWon ? EventWith<>(audio::MusicEvents::StartWinJingle) : audio::MusicEvents::StartLoseJingle);
  TrackFinish(result->Outcome);
}

// The event leaves the map and the best time is stored before the server answers.
void RealTimeEventStartStopSystem::SendVictory(const FinishRealTimeOperationData& data, const Ptr<OperationShowResultData>& result) {
  auto finished = New<EventFinishedData>();
  finished->MapName = runningEvent->GetData().MapName;
  EventManager->FireImmediately(RealTimeOperationAction::RemoveEvent, runningEvent->EntityId);
  EventManager->FireImmediately(RealTimeOperationEvent::EventFinished, finished);
  data.Result->OperationId = runningEvent->GetOperationId();
  data.Result->Difficulty = runningEvent->GetData().Difficulty;
  data.Result->FormerBestTime = GetEventBestTime(data.Result->OperationId);
  result->BestTime = UpdateEventBestTime(data.Result->OperationId, result->UsedTime);
  unpaidVictory = result;
  Do(
      {.Name = "win operation " + std::to_string(runningEvent->ServerIdComponent->ServerId),
       .ErrorCode = MessageErrorCodes::BACKEND_MISSION_COMPLETE_EVENT,
       .Explain = Then(&RealTimeEventStartStopSystem::OnVictoryRefused, result, data.Result)},
      [&](const auto& onDone, const auto& onError) {
        Backend->RealTimeOperations->Finish(runningEvent->ServerIdComponent->ServerId, data.Result, onDone, onError);
      },
      &RealTimeEventStartStopSystem::OnVictoryPaid, result, data.Result);
}

void RealTimeEventStartStopSystem::OnVictoryPaid(const Ptr<OperationShowResultData>& result, const Ptr<Report>& report,
                                                 const Ptr<MissionCompleteResponseData>& answer) {
  if (unpaidVictory != result) return OnLateDecision(report, answer);  // the player has gone on already
  OnFinishEventSuccess(result, answer);
}

// If there is only no connection or no time for it now, the backend reports it once more.
void RealTimeEventStartStopSystem::OnVictoryRefused(const Ptr<OperationShowResultData>& result, const Ptr<Report>& report,
                                                    const std::string& reason) {
  const bool isFinal = reason == backend::Deed::GetUnknownReason(MessageErrorCodes::BACKEND_MISSION_COMPLETE_EVENT);
  if (isFinal) TakeBack(*report);
  if (isFinal && !TutorialState::IsTutorialActive) {
    result->BestTime = report->FormerBestTime;
    result->Outcome = MissionOutcome::Defeat;
    result->Canceled = true;
  }
  if (unpaidVictory == result) OnFinishEventSuccess(result, nullptr);
}

// What doesn't count can be played again, except in the tutorial, which goes on.
void RealTimeEventStartStopSystem::TakeBack(const Report& victory) {
  if (TutorialState::IsTutorialActive) return;
  RealTimeOperationSystem::Instance->PutBack(victory.OperationId, victory.Difficulty);
  StoreBestTime(victory.OperationId, victory.FormerBestTime);
  backend::Deed::ShowReason("Operation.Finish.Refused");
}

// The last run's victory may be decided while the map is still loading.
void RealTimeEventStartStopSystem::OnLateDecision(const Ptr<Report>& victory, const Ptr<MissionCompleteResponseData>& answer) {
  if (!isMapLoaded) return lateDecisions.push_back([=, this] { OnLateDecision(victory, answer); });
  if (!answer) return TakeBack(*victory);
  EventManager->QueueEvent(player::PlayerAction::UpdateAfterRTE);
  const auto medal = New<UpdateMedalsData>();
  medal->OperationId = victory->OperationId;
  if (backend::realtimeoperations::TryParseMedalName(answer->AchievedMedal, medal->Medal))
    EventManager->QueueEvent(RealTimeOperationAction::UpdateMedals, medal);
}

void RealTimeEventStartStopSystem::OnMapLoaded() {
  isMapLoaded = true;
  for (const auto& decide : std::exchange(lateDecisions, {})) decide();
}

void RealTimeEventStartStopSystem::SendDefeat(const Ptr<OperationShowResultData>& result) {
  result->UsedTime = GetOperationTime();
  result->BestTime = GetEventBestTime(runningEvent->GetOperationId());
  SendAbort();
  OnFinishEventSuccess(result, nullptr);
}

// It is over, whatever the server says, and whenever.
void RealTimeEventStartStopSystem::SendAbort() {
  Do({.Name = "end an operation", .ErrorCode = MessageErrorCodes::BACKEND_MISSION_ABORT, .Explain = nullptr},
     [&](const auto& onDone, const auto& onError) {
       Backend->RealTimeOperations->Abort(runningEvent->ServerIdComponent->ServerId, onDone, onError);
     });
}

// The answer is null if nothing was granted.
void RealTimeEventStartStopSystem::OnFinishEventSuccess(const Ptr<OperationShowResultData>& result,
                                                        const Ptr<MissionCompleteResponseData>& answer) {
  Logger(this).LogInfo("[RealTimeEventStartStopSystem.OnFinishEventSuccess]");
  if (answer) {
    result->Credits = answer->CreditsGranted;
    result->EMeralds = answer->EMeraldsGranted;
    result->TYP = answer->TYPGranted;
    result->Experience = answer->ExperienceGranted;
    result->OperationPoints = answer->OperationPointsGranted;
    if (!backend::realtimeoperations::TryParseMedalName(answer->AchievedMedal, result->AchievedMedal))
      Logger(this).LogError("[RealTimeOperationSystem.OnFinishEventSuccess] Could not parse medal <{0}>", answer->AchievedMedal);
  }
  unpaidVictory = nullptr;
  pendingResult = result;
  resultTime = std::max(timeSinceEnd + resultDelay, earliestResult);

  analytics::TrackGameEvent(*EventManager, "currency.credits.added", {{"amount", result->Credits}, {"reason", std::string("rte_success")}});
}

void RealTimeEventStartStopSystem::TrackFinish(MissionOutcome outcome) {
  using enum analytics::FireBaseEvent;
  if (runningEvent) Track(AnalyticsFeatures::RealTimeEvent::COMPLETED, ToName(outcome));
  if (!TutorialState::IsTutorialActive) return;
  const std::pair<const char*, EventWith<>> milestones[] = {{TutorialState::MissionName01, TutorialEvent1},
                                                            {TutorialState::MissionName02, TutorialEvent2},
                                                            {TutorialState::MissionName03, TutorialEvent3}};
  for (const auto& [mission, milestone] : milestones)
    if (TutorialState::CurrentEventId == mission) EventManager->QueueEvent(milestone);
}

void RealTimeEventStartStopSystem::Track(const char* group, const std::string& detail) {
  analytics::TrackFeature(*EventManager, group, runningEvent->GetOperationId(), detail);
}

// --- Cancel

// An operation that was decided while the player was asked whether to leave it still leads to its result.
void RealTimeEventStartStopSystem::OnCancel() {
  const auto operation = realtimeoperations::GameSession::Instance().Operation;
  if (operation && operation->pOperationResult != realtimeoperations::OperationResult::MR_NONE) return;
  if (std::exchange(isAborting, true)) return;
  timeSinceEnd = 0;
  EventManager->QueueEvent(RealTimeOperationEvent::ScreenCapture);
  EventManager->QueueEvent(hints::HintAction::ClearHintList);
  shell::SceneManager::Instance->StartRoutine(Abort());
}

Routine RealTimeEventStartStopSystem::Abort() {
  co_await NextFrame();
  if (runningEvent) SendAbort();
  auto result = New<OperationShowResultData>();
  result->BalanceBefore = *player::GetPlayerComponent<currency::CurrencyComponent>();
  result->Canceled = true;
  result->UsedTime = GetOperationTime();
  if (runningEvent) result->BestTime = GetEventBestTime(runningEvent->GetOperationId());
  ShowResult(result);
}

// --- The result

void RealTimeEventStartStopSystem::ShowResult(const Ptr<OperationShowResultData>& result) {
  wait = nullptr;
  EventManager->QueueEvent(RealTimeOperationEvent::OperationShowResult, result);
}

void RealTimeEventStartStopSystem::OnOperationConfirmedResult(MissionOutcome outcome) {
  // The game restarts when the player leaves the debriefing, so nothing has to load behind it.
  if (TutorialState::IsInFirstMission()) {
    shell::SceneManager::Instance->LoadingScreenManager->FinishLoading();
    return;
  }
  EventManager->QueueEvent(player::PlayerAction::UpdateAfterRTE);
  auto finished = New<OperationFinishedData>();
  finished->BestOutcome = outcome;
  finished->EntityId = GetRunningEventEntityId();
  EventManager->QueueEvent(RealTimeOperationEvent::OperationFinished, finished);
  if (runningEvent && outcome != MissionOutcome::Defeat) {
    auto type = New<EventTypeFinishedData>();
    type->Type = runningEvent->GetData().EventType;
    EventManager->QueueEvent(RealTimeOperationEvent::EventTypeFinished, type);
  }
  EventManager->QueueEvent(RealTimeEventStartStopEvent::CleanUp);
}

float RealTimeEventStartStopSystem::GetEventBestTime(const std::string& eventName) const {
  return serverData && serverData->EventBestTimes.contains(eventName) ? serverData->EventBestTimes.at(eventName) : 0;
}

float RealTimeEventStartStopSystem::UpdateEventBestTime(const std::string& eventName, float usedTime) {
  if (!serverData) return usedTime;
  const float best = GetEventBestTime(eventName);
  if (best > 0 && best <= usedTime) return best;
  StoreBestTime(eventName, usedTime);
  return usedTime;
}

// 0 for none: the server adds to what it has stored, and never forgets an entry that is left out.
void RealTimeEventStartStopSystem::StoreBestTime(const std::string& eventName, float seconds) {
  if (!serverData || GetEventBestTime(eventName) == seconds) return;
  serverData->EventBestTimes[eventName] = seconds;
  Backend->UserRegistry->Put("event_best_times", serverData->EventBestTimes);
}

}  // namespace vantor::operations
