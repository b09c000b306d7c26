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
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitStages.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::visiting {

using backend::MessageErrorCodes;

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
  if (Visit::Stage) return;
  core::StopwatchSystem::Go("Visit Player");
  visitedFriendsId = data->PlayerId;
  BeginTransition(VisitPlayerAction::VisitPlayer);
  LoadingScreenManager->SetupForLoadingPlayersHQById(visitedFriendsId, Then(&VisitPlayerSystem::OnPlayerToVisitDataLoaded),
                                                     Then(&VisitPlayerSystem::EndTransition));
}

void VisitPlayerSystem::OnPlayerToVisitDataLoaded() {
  Do(
      {.Name = "visit",
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_VISIT,
       .Refusals = {{"1", "Player.Gone"}},
       .Undo = [this] { EndTransition(); },
       .Meanwhile = backend::Meanwhile::PlayerMayGiveUp},
      [this](const auto& onDone, const auto& onError) { Backend->Visiting->VisitPlayer(visitedFriendsId, onDone, onError); },
      &VisitPlayerSystem::OnBackendVisitPlayer);
}

void VisitPlayerSystem::OnBackendVisitPlayer(const Ptr<VisitAnswer>& answer) {
  Visit::IsOn = true;
  const auto visited = MakeVisitedData(*answer);
  EventManager->QueueEvent(VisitPlayerEvent::VisitingPlayer);
  if (visited->HqLevel > 0) LoadingScreenManager->LoadingScreen->HqLevel = visited->HqLevel;
  LoadingScreenManager->ShowLoadingScreen();
  loadingProgress = 0;
  OnLoadingProgress();
  BeginStage(*EventManager, WayThere[0], visited);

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
  for (const auto& item : answer.Items)
    if (!item.IsInventory()) data->Constructions.push_back(New<backend::constructions::ServerConstruction>(item));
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
  if (Visit::Stage) return;
  BeginTransition(VisitPlayerAction::LeavePlayer);
  EventManager->QueueEvent(player::PlayerAction::UpdateCredits,
                           New<currency::UpdateBalanceData>(currency::UpdateReason::SupplyCrateReward));
  LoadingScreenManager->SetupForLoadingPlayersHQById(Backend->PlayerId, Then(&VisitPlayerSystem::OnLocalPlayerDataLoaded),
                                                     Then(&VisitPlayerSystem::EndTransition));
}

void VisitPlayerSystem::OnLocalPlayerDataLoaded() {
  Do(
      {.Name = "go home",
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_GET,
       .Undo = [this] { EndTransition(); },
       .Meanwhile = backend::Meanwhile::PlayerMayGiveUp},
      [this](const auto& onDone, const auto& onError) { RequestOwnData(onDone, onError); }, &VisitPlayerSystem::OnOwnData);
}

void VisitPlayerSystem::OnOwnData(const Ptr<PlayerLeftData>& own) {
  LoadingScreenManager->LoadingScreen->HqLevel = Backend->HqLevel->GetCurrentHQLevel();
  LoadingScreenManager->ShowLoadingScreen(Then(&VisitPlayerSystem::LeavePlayer, own));
}

void VisitPlayerSystem::LeavePlayer(const Ptr<PlayerLeftData>& own) {
  Visit::IsOn = false;
  loadingProgress = 0;
  OnLoadingProgress();
  EventManager->QueueEvent(VisitPlayerEvent::LeavingPlayer);
  BeginStage(*EventManager, WayHome[0], own);
}

void VisitPlayerSystem::RequestOwnData(const backend::OnSuccess<Ptr<PlayerLeftData>>& onRead, const backend::OnError& onError) {
  const auto own = New<PlayerLeftData>();
  const auto missing = std::make_shared<int>(answersForTheWayHome);
  const auto keep = [=, this](auto read) {
    return Then([=](const auto& answer) {
      read(*answer);
      if (--*missing == 0) onRead(own);
    });
  };

  const auto readConstructions = [=](const auto& answer) {
    for (const auto& [id, construction] : answer.Constructions) own->Constructions.push_back(construction);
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

  Backend->Constructions->FindAll(keep(readConstructions), onError, false);
  Backend->PlayerStatus->GetPlayer(keep(readPlayer), onError, false);
  Backend->PlayerStatus->GetPlayerFlag(keep(readFlag), onError);
  Backend->PlayerStatus->GetCounters(keep(readCounters), onError, false);
  Backend->Achievements->FindAll(keep(readAchievements), onError);
}

// --- Both ways

void VisitPlayerSystem::BeginTransition(const EnumValue& firstStage) {
  Visit::Stage = firstStage;
  EventManager->QueueEvent(audio::SoundEffectEvents::SetAmbientSoundsEnabled, false);
}

void VisitPlayerSystem::EndTransition() {
  Visit::Stage = {};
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
