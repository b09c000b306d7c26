#include "game/Features/Leaderboards/Systems/PlayerLeagueResetSystem.h"

#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Contexts/LeagueLevelContext.h"
#include "game/Features/Leaderboards/Contexts/SeasonWindowContexts.h"
#include "game/Features/Leaderboards/Data/LeagueData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Leaderboards/Utils/LeagueResetUtils.h"
#include "game/Features/Leaderboards/Utils/LeagueReward.h"
#include "game/Features/Leaderboards/Utils/SeasonTime.h"
#include "game/Features/LevelUpInfo/Events/QueuedWindowEvent.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Shell/Loading/LoadingSystem.h"

namespace vantor::leaderboards {

using backend::MessageErrorCodes;
using shell::LoadingSystem;

static constexpr const char* celebratedSeasonKey = "player_league_data";

// The server knows how many players there are, and tells the percentage that belongs to the rank.
static int GetTopPercent(int told, const std::vector<int>& thresholds, int points, const std::string& whose) {
  if (told > 0) return told;
  const auto percent = LeagueResetUtils::TryGetPercentFromPointValues(thresholds, points);
  if (!percent)
    Logger<PlayerLeagueResetSystem>().LogError("{0} estimate point values are not defined in settings.json from backoffice", whose);
  return percent.value_or(1);
}

void PlayerLeagueResetSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  RegularUpdateRate = 10;
  Listen(PlayerLeagueResetEvent::Init, &PlayerLeagueResetSystem::OnInit);
  Listen(PlayerLadderEvent::Initialized, &PlayerLeagueResetSystem::OnPlayerLadderInitialized);
  Listen(player::PlayerEvent::PlayerLeagueUpdated, &PlayerLeagueResetSystem::OnPlayerLeagueUpdated);
  Listen(PlayerLeagueResetEvent::CheckIfInLeague, &PlayerLeagueResetSystem::OnCheckIfInLeague);
  Listen(PlayerLeagueResetEvent::ForceOpenResetWindows, &PlayerLeagueResetSystem::OnForceOpenResetWindows);
  Listen(PlayerLeagueResetEvent::ResetLeagueNow, &PlayerLeagueResetSystem::OnResetLeagueNow);
  Listen(player::PlayerEvent::CountersReceived, &PlayerLeagueResetSystem::OnCountersReceived);
  Listen(syndicate::SyndicateEvent::MySyndicateLoaded, &PlayerLeagueResetSystem::OnMySyndicateLoaded);
  Listen(syndicate::SyndicateEvent::SyndicatesInitialized, &PlayerLeagueResetSystem::OnSyndicateInit);
}

void PlayerLeagueResetSystem::OnInit() { EventManager->FireImmediately(PlayerLeagueResetEvent::Initialized); }

// --- Inputs

void PlayerLeagueResetSystem::OnPlayerLadderInitialized(const GameEvent& event) {
  if (const auto data = event.CastEventDataAllowNull<Ptr<PlayerLadderInitializedData>>()) ReadSeasonEnd(data->LeagueOpsResponseData);
  const auto onRules = [this](const Ptr<backend::leagues::LeagueLevelUpDownData>& rules) {
    leagueLevelUpDownData = rules;
    OpenResetWindows();
  };
  Backend->Leagues->GetLeagueLevelUpDownData(Then(onRules), Backend->DefaultError(MessageErrorCodes::BACKEND_GET_REGISTRY), true);
}

void PlayerLeagueResetSystem::OnPlayerLeagueUpdated(int entityId) {
  playerLeagueIdComponent = EntityManager->GetComponent<player::LeagueIdComponent>(entityId);
  if (!playerLeagueIdComponent) return Logger(this).LogError("Code | LeagueIdComponent not found in PlayerLeagueResetSystem");
  if (celebratedSeason) return;
  const auto onRead = [this](const LeagueData& season) {
    if (!celebratedSeason) celebratedSeason = season.Timestamp;
    OpenResetWindows();
  };
  Backend->UserRegistry->GetOrDefault<LeagueData>(celebratedSeasonKey, Then(onRead),
                                                  Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

void PlayerLeagueResetSystem::OnCountersReceived(const Ptr<backend::playerstatus::CountersResponseData>& data) {
  counters = data;
  OpenResetWindows();
}

// With a syndicate, MySyndicateLoaded brings it.
void PlayerLeagueResetSystem::OnSyndicateInit(const GameEvent& event) {
  if (!event.CastEventDataAllowNull<Ptr<syndicate::SyndicateItem>>()) OnMySyndicateLoaded(New<syndicate::SyndicateItem>());
}

void PlayerLeagueResetSystem::OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& item) {
  ownSyndicate = item;
  OpenResetWindows();
}

// --- Seasons

bool PlayerLeagueResetSystem::HasSeasonEnded() const { return nextResetTimestamp && *nextResetTimestamp < ServerTime::UnixTimestamp(); }

bool PlayerLeagueResetSystem::IsCelebrationDue() const {
  return celebratedSeason && nextResetTimestamp && *celebratedSeason < *nextResetTimestamp && !HasSeasonEnded();
}

// Waits for the server to begin the next season, or to tell when this one ends. An operation asks at its end, too.
void PlayerLeagueResetSystem::OnRegularSystemUpdate(float) {
  if (nextResetTimestamp && !HasSeasonEnded()) return;
  if (!LoadingSystem::IsHQLoaded || LoadingSystem::IsRTELoaded || visiting::Visit::IsOn) return;
  Backend->Leagues->GetPlayerLadder(Then(&PlayerLeagueResetSystem::ReadSeasonEnd), {});
}

// The player's league and points end with the season.
void PlayerLeagueResetSystem::ReadSeasonEnd(const Ptr<backend::leagues::LeagueOpsResponseData>& ladder) {
  const bool wasAwaited = HasSeasonEnded() || (!nextResetTimestamp && LoadingSystem::IsHQLoaded);
  nextResetTimestamp = SeasonTime::GetNextResetTimestamp(ladder->League.NextReset);
  if (wasAwaited && !HasSeasonEnded()) EventManager->QueueEvent(player::PlayerAction::UpdateAfterRTE);
}

void PlayerLeagueResetSystem::OnCheckIfInLeague(int leagueLevel) {
  if (leagueLevel < 1 || !playerLeagueIdComponent) return;
  playerLeagueIdComponent->LeagueLevel = leagueLevel;
  if (HasSeasonEnded() || IsCelebrationDue()) ResetDataAndOpenWindow();
}

void PlayerLeagueResetSystem::OnForceOpenResetWindows() {
  celebratedSeason = 0;
  ResetDataAndOpenWindow();
}

void PlayerLeagueResetSystem::OnResetLeagueNow() {
  celebratedSeason = 0;
  nextResetTimestamp = ServerTime::UnixTimestamp();
  Backend->Leagues->ResetLeague({}, {});
}

void PlayerLeagueResetSystem::ResetDataAndOpenWindow() {
  showScreensAfterRTE = true;
  Backend->Leagues->ClearCache();
  if (HasSeasonEnded()) EventManager->FireImmediately(PlayerLadderEvent::Init);  // tells when the new one ends
  counters = nullptr;
  if (ownSyndicate && ownSyndicate->IsValid()) {
    ownSyndicate = nullptr;
    EventManager->FireImmediately(syndicate::SyndicateUIEvent::ReloadMySyndicate);
  }
  const auto onCounters = [this](const auto& data) { EventManager->FireImmediately(player::PlayerEvent::CountersReceived, data); };
  Backend->PlayerStatus->GetCounters(Then(onCounters), {}, false);
}

// --- Windows

void PlayerLeagueResetSystem::OpenResetWindows() {
  if (!IsCelebrationDue() || !ownSyndicate || !counters || !leagueLevelUpDownData) return;
  if (LoadingSystem::IsHQLoaded && !showScreensAfterRTE) return;
  showScreensAfterRTE = false;
  celebratedSeason = nextResetTimestamp;
  const auto store = [this] {
    LeagueData season;
    season.Timestamp = *celebratedSeason;
    Backend->UserRegistry->Put(celebratedSeasonKey, season);
  };
  if (counters->PreviousSkipped || counters->PreviousRank == 0) return store();  // there is nothing to celebrate
  EventManager->FireImmediately(levelupinfo::QueuedWindowEvent::Add, MakeEndWindow());
  EventManager->FireImmediately(levelupinfo::QueuedWindowEvent::Add, MakeStartWindow(Then(store)));
}

void PlayerLeagueResetSystem::FillCommon(SeasonWindowContext& window) const {
  window.PlayerName = player::GetPlayerComponent<player::PlayerNameComponent>()->Name;
  window.PlayerFlag = player::GetPlayerComponent<player::FlagComponent>()->SpriteName;
  window.IsSyndicateMember = ownSyndicate->IsValid() && !ownSyndicate->PreviousSkip && ownSyndicate->PreviousRank != 0;
  window.SyndicateIconId = ownSyndicate->IconId;
  window.SyndicateName = ownSyndicate->Title;
}

Ptr<levelupinfo::QueuedWindowContext> PlayerLeagueResetSystem::MakeEndWindow() const {
  const auto& settings = *Backend->BackendSettings;
  auto window = New<LeagueEndWindowContext>();
  FillCommon(*window);

  window->PlayerLeague->Show(std::max(1, counters->PreviousLevel), leagueLevelUpDownData);
  window->PlayerPreviousRank = counters->PreviousRank;
  window->PlayerPreviousOP = counters->PreviousOp;
  window->PlayerPreviousOverallRank = counters->PreviousOverallRank;
  window->PlayerEstimatePercent =
      GetTopPercent(counters->PreviousOverallTop, LeagueResetUtils::GetPlayerEstimatePointValues(settings), counters->PreviousOp, "Player");

  const auto me = ownSyndicate->FindMe();
  window->IsMemberRewarded = me && me->PreviousSkip == 0;
  window->SyndicatePreviousMemberReward = me ? me->PreviousEmeralds : 0;
  window->SyndicateLeague->Show(ownSyndicate->PreviousLevel, leagueLevelUpDownData);
  window->SyndicatePreviousRank = ownSyndicate->PreviousRank;
  window->SyndicatePreviousOP = ownSyndicate->PreviousOp;
  window->SyndicatePreviousOverallRank = ownSyndicate->PreviousOverallRank;
  window->SyndicateEstimatePercent = GetTopPercent(
      ownSyndicate->PreviousOverallTop, LeagueResetUtils::GetSyndicateEstimatePointValues(settings), ownSyndicate->PreviousOp, "Syndicate");
  return window;
}

Ptr<levelupinfo::QueuedWindowContext> PlayerLeagueResetSystem::MakeStartWindow(std::function<void()> onRead) const {
  auto window = New<LeagueStartWindowContext>();
  window->Read = std::move(onRead);
  FillCommon(*window);
  window->PlayerLeague->Show(std::max(1, counters->LeagueLevel), leagueLevelUpDownData);
  window->SyndicateLeague->Show(std::max(1, ownSyndicate->LeagueLevel), leagueLevelUpDownData);
  return window;
}

}  // namespace vantor::leaderboards
