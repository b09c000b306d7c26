#include "game/Features/Visiting/Systems/VisitPlayerSystem.h"

#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Camera/Events/CameraEvents.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitStages.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::visiting {

using backend::MessageErrorCodes;
using hourglass::HourglassEvents;

static constexpr float almostLoaded = .99f;
static constexpr int answersForTheWayHome = 5;

void VisitPlayerSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(VisitPlayerAction::VisitPlayer, &VisitPlayerSystem::OnVisitPlayer);
  Listen(VisitPlayerAction::LeavePlayer, &VisitPlayerSystem::OnLeavePlayer);
  Listen(VisitPlayerAction::LoadingProgressUpdate, &VisitPlayerSystem::OnLoadingProgress);
  Listen(VisitedPlayerEvent::Complete, &VisitPlayerSystem::OnComplete);
}

// --- The way there

void VisitPlayerSystem::OnVisitPlayer(const Ptr<VisitPlayerData>& data) {
  if (transition) return;
  core::StopwatchSystem::Go("Visit Player");
  visitedFriendsId = data->PlayerId;
  BeginTransition(VisitPlayerAction::VisitPlayer);
  LoadingScreenManager->SetupForLoadingPlayersHQById(visitedFriendsId, Then(&VisitPlayerSystem::OnPlayerToVisitDataLoaded),
                                                     Then(&VisitPlayerSystem::StayHome));
}

// For example because the other player no longer exists.
void VisitPlayerSystem::StayHome() {
  EndTransition();
  EventManager->QueueEvent(HourglassEvents::CloseWindow);
}

void VisitPlayerSystem::OnPlayerToVisitDataLoaded() {
  loadingProgress = 0;
  OnLoadingProgress();
  Do(
      {.Name = "visit",
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_VISIT,
       .Refusals = {{"1", "Player.Gone"}},
       .Undo = [this] { StayHome(); }},
      [this](const auto& onDone, const auto& onError) { Backend->Visiting->VisitPlayer(visitedFriendsId, onDone, onError); },
      &VisitPlayerSystem::OnBackendVisitPlayer);
}

void VisitPlayerSystem::OnBackendVisitPlayer(const Ptr<VisitAnswer>& answer) {
  Visit::IsOn = true;
  const auto visited = MakeVisitedData(*answer);
  EventManager->QueueEvent(VisitPlayerEvent::VisitingPlayer);
  if (visited->HqLevel > 0) LoadingScreenManager->LoadingScreen->HqLevel = visited->HqLevel;
  LoadingScreenManager->ShowLoadingScreen();
  BeginStage(*EventManager, WayThere[0], visited);

  EventManager->QueueEvent(HourglassEvents::CloseWindow);
  EventManager->QueueEvent(leaderboards::LeaderboardEvent::Close);
  EventManager->QueueEvent(friends::FriendsUIEvent::CloseWindow);
  EventManager->QueueEvent(tutorial::OneTimeHintEvents::VisitorBase);
  TrackVisit(*visited);
}

Ptr<PlayerVisitedData> VisitPlayerSystem::MakeVisitedData(const VisitAnswer& answer) const {
  const auto& host = answer.Player;
  auto data = New<PlayerVisitedData>();
  data->PlayerId = visitedFriendsId;
  data->PlayerName = host.ScreenName;
  data->PlayerFlag = host.Registry.Flag;
  data->PlayerLevel = host.Account.Level;
  data->PlayerExp = host.Account.Exp;
  data->IsFriend = Backend->Friends->IsPlayerIdAFriend(std::to_string(visitedFriendsId));
  data->IsFriendRequestOpen = Backend->Friends->IsRequestOpen(std::to_string(visitedFriendsId));
  data->AchievementPoints = host.Counters.AchievementPoints;
  data->OperationPoints = host.Counters.OperationPoints;
  data->Counters = host.Counters.ToDictionary();
  for (const auto& achievement : host.Achievements) data->CompletedAchievements.push_back(achievement.Identifier);
  for (const auto& item : answer.Items) data->Constructions.push_back(New<backend::constructions::ServerConstruction>(item));
  data->HqLevel = answer.GetHqLevel();
  return data;
}

void VisitPlayerSystem::TrackVisit(const PlayerVisitedData& visited) {
  analytics::TrackGameEvent(*EventManager, analytics::AnalyticsFeatures::Visit::VISIT,
                            {{"own_hq_level", Backend->HqLevel->GetCurrentHQLevel()},
                             {"own_playerlevel", player::GetPlayerComponent<player::ExperienceComponent>()->Level},
                             {"friend_hq_level", std::max(visited.HqLevel, 1)},
                             {"friend_playerlevel", visited.PlayerLevel}});
}

// --- The way home

void VisitPlayerSystem::OnLeavePlayer() {
  if (transition) return;
  BeginTransition(VisitPlayerAction::LeavePlayer);
  EventManager->QueueEvent(player::PlayerAction::UpdateCredits,
                           New<currency::UpdateBalanceData>(currency::UpdateReason::SupplyCrateReward));

  LoadingScreenManager->LoadingScreen->HqLevel = Backend->HqLevel->GetCurrentHQLevel();
  LoadingScreenManager->SetupForLoadingPlayersHQById(Backend->PlayerId, Then(&VisitPlayerSystem::OnLocalPlayerDataLoaded));
}

void VisitPlayerSystem::OnLocalPlayerDataLoaded() {
  LoadingScreenManager->ShowLoadingScreen(Then(&VisitPlayerSystem::LeavePlayer));
  OnLoadingProgress();
}

void VisitPlayerSystem::LeavePlayer() {
  loadingProgress = 0;
  EventManager->QueueEvent(VisitPlayerAction::LoadingProgressUpdate);
  RequestOwnData();
  EventManager->QueueEvent(HourglassEvents::CloseWindow);
  EventManager->QueueEvent(ui::MenuBarUIEvent::ShowUI);
}

void VisitPlayerSystem::RequestOwnData() {
  const auto own = playerLeftData = New<PlayerLeftData>();
  awaitedAnswers = answersForTheWayHome;
  const auto keep = [=, this](auto read) {
    return Then([=, this](const auto& answer) {
      read(*answer);
      CheckLeavePlayer();
    });
  };

  const auto readConstructions = [=, this](const auto& answer) {
    for (const auto& [id, construction] : answer.Constructions) own->Constructions.push_back(construction);
    EventManager->QueueEvent(VisitPlayerAction::LoadingProgressUpdate);
  };
  const auto readPlayer = [=](const auto& answer) {
    own->UserName = answer.UserName;
    own->PlayerName = player::PlayerConversion::ToGuestIfNecessary(answer.UserName, answer.Id);
    own->PlayerLevel = answer.Account.Level;
    own->Experience = answer.Account.Experience;
  };
  const auto readFlag = [=](const auto& answer) { own->PlayerFlag = answer.Flag; };
  const auto readCounters = [=](const auto& answer) {
    own->Counters = answer.ToDictionary();
    own->AchievementPoints = answer.AchievementPoints;
    own->OperationPoints = answer.OperationPoints;
    own->LeagueOperationPoints = answer.LeagueOp;
  };
  const auto readAchievements = [=](const auto& answer) {
    for (const auto& achievement : answer.Achievements)
      for (const auto& level : achievement->Levels)
        if (level->ClaimedReward) own->CompletedAchievements.push_back(level->Identifier);
  };

  Backend->Constructions->FindAll(keep(readConstructions), Backend->DefaultError(MessageErrorCodes::BACKEND_HQ_GET), false);
  Backend->PlayerStatus->GetPlayer(keep(readPlayer), Backend->DefaultError(MessageErrorCodes::BACKEND_USER_GET), false);
  Backend->PlayerStatus->GetPlayerFlag(keep(readFlag), Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
  Backend->PlayerStatus->GetCounters(keep(readCounters), Backend->DefaultError(MessageErrorCodes::BACKEND_GET_REGISTRY), false);
  Backend->Achievements->FindAll(keep(readAchievements), Backend->DefaultError(MessageErrorCodes::BACKEND_USER_ACHIEVEMENTS));
}

void VisitPlayerSystem::CheckLeavePlayer() {
  if (--awaitedAnswers != 0) return;
  Visit::IsOn = false;
  EventManager->QueueEvent(VisitPlayerEvent::LeavingPlayer);
  BeginStage(*EventManager, WayHome[0], playerLeftData);
}

// --- Both ways

void VisitPlayerSystem::BeginTransition(const EnumValue& firstStage) {
  Visit::Stage = firstStage;
  transition = input::Block::Begin(EventManager, input::BlockEvent::BlockWholeField);
  EventManager->QueueEvent(HourglassEvents::OpenWindow);
  EventManager->QueueEvent(audio::SoundEffectEvents::SetAmbientSoundsEnabled, false);
}

void VisitPlayerSystem::EndTransition() {
  Visit::Stage = {};
  transition = nullptr;
  EventManager->QueueEvent(audio::SoundEffectEvents::SetAmbientSoundsEnabled, true);
}

void VisitPlayerSystem::OnLoadingProgress() {
  loadingProgress = std::min(loadingProgress + 1.f / float(std::size(WayThere)), almostLoaded);
  Logger(this).LogDebug("[VisitPlayerSyste.OnVisitPlayerLoadingProgress] {0}", loadingProgress);
  LoadingScreenManager->ReportProgress(loadingProgress);
}

void VisitPlayerSystem::OnComplete() {
  core::StopwatchSystem::Stop("Visit Player");
  EndTransition();
  EventManager->FireImmediately(camera::ResetHqCameraPositionEvent::Reset);
  LoadingScreenManager->HideLoadingScreen();
  EventManager->QueueEvent(shell::LoadingEvent::SpawnFriendVehicles, bool(Visit::IsOn));
  EventManager->QueueEvent(shell::LoadingEvent::SpwanVehicles);
  if (Visit::IsOn) return;

  EventManager->QueueEvent(leaderboards::PlayerLeagueEvent::Init);
  EventManager->QueueEvent(leaderboards::SyndicateLeagueEvent::Init);
  EventManager->QueueEvent(VisitedPlayerEvent::CompleteBackFromVisit);
}

}  // namespace vantor::visiting
