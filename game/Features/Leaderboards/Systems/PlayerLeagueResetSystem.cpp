#include "game/Features/Leaderboards/Systems/PlayerLeagueResetSystem.h"

#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Contexts/LeagueLevelContext.h"
#include "game/Features/Leaderboards/Contexts/SeasonWindowContexts.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Leaderboards/Systems/LeaderboardTimerSystem.h"
#include "game/Features/Leaderboards/Utils/LeagueResetUtils.h"
#include "game/Features/Leaderboards/Utils/LeagueReward.h"
#include "game/Features/LevelUpInfo/Events/QueuedWindowEvent.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"

namespace vantor::leaderboards {

using backend::MessageErrorCodes;

static constexpr const char* celebratedSeasonKey = "celebrated_season";
static constexpr int noSeason = -1;

static int GetTopPercent(const std::vector<int>& thresholds, int points, const std::string& whose) {
  const auto percent = LeagueResetUtils::TryGetPercentFromPointValues(thresholds, points);
  if (!percent)
    Logger<PlayerLeagueResetSystem>().LogError("{0} estimate point values are not defined in settings.json from backoffice", whose);
  return percent.value_or(1);
}

void PlayerLeagueResetSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(PlayerLeagueResetEvent::Init, &PlayerLeagueResetSystem::OnInit);
  Listen(PlayerLeagueResetEvent::CheckIfInLeague, &PlayerLeagueResetSystem::OnCheckIfInLeague);
  Listen(PlayerLeagueResetEvent::ForceOpenResetWindows, &PlayerLeagueResetSystem::OnForceOpenResetWindows);
  Listen(PlayerLeagueResetEvent::ResetLeagueNow, &PlayerLeagueResetSystem::OnResetLeagueNow);
  Listen(LeaderboardTimerEvent::Update, &PlayerLeagueResetSystem::OpenResetWindows);
  Listen(LeaderboardTimerEvent::SeasonBegan, &PlayerLeagueResetSystem::ReadResults);
  Listen(player::PlayerEvent::PlayerLeagueUpdated, &PlayerLeagueResetSystem::OnPlayerLeagueUpdated);
  Listen(player::PlayerEvent::CountersReceived, &PlayerLeagueResetSystem::OnCountersReceived);
  Listen(syndicate::SyndicateEvent::MySyndicateLoaded, &PlayerLeagueResetSystem::OnMySyndicateLoaded);
  Listen(syndicate::SyndicateEvent::SyndicatesInitialized, &PlayerLeagueResetSystem::OnSyndicateInit);
}

void PlayerLeagueResetSystem::OnInit() { EventManager->FireImmediately(PlayerLeagueResetEvent::Initialized); }

// --- Inputs

void PlayerLeagueResetSystem::OnPlayerLeagueUpdated(int entityId) {
  playerLeagueIdComponent = EntityManager->GetComponent<player::LeagueIdComponent>(entityId);
  if (!playerLeagueIdComponent) return Logger(this).LogError("Code | LeagueIdComponent not found in PlayerLeagueResetSystem");
  if (celebratedSeason) return;
  const auto onRead = [this](int season) {
    if (!celebratedSeason) celebratedSeason = season;
    OpenResetWindows();
  };
  Backend->UserRegistry->GetOrDefault<int>(celebratedSeasonKey, Then(onRead), Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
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

// A season begins in no league, and so without a bonus.
void PlayerLeagueResetSystem::OnCheckIfInLeague(int leagueLevel) {
  if (playerLeagueIdComponent) playerLeagueIdComponent->LeagueLevel = leagueLevel;
}

// What is known is the result of the season before the last.
void PlayerLeagueResetSystem::ReadResults() {
  Backend->Leagues->ClearCache();
  counters = nullptr;
  if (ownSyndicate && ownSyndicate->IsValid()) ownSyndicate = nullptr;
  EventManager->QueueEvent(player::PlayerAction::UpdateAfterRTE);
}

void PlayerLeagueResetSystem::OnForceOpenResetWindows() {
  celebratedSeason = noSeason;
  ReadResults();
}

void PlayerLeagueResetSystem::OnResetLeagueNow() {
  Backend->Leagues->ResetLeague(Then(&PlayerLeagueResetSystem::OnForceOpenResetWindows), {});
}

// --- Windows

void PlayerLeagueResetSystem::OpenResetWindows() {
  const auto& season = LeaderboardTimerSystem::Instance->GetSeason();
  if (!celebratedSeason || !season || season->HasEnded() || *celebratedSeason == season->Id || !ownSyndicate || !counters) return;
  const bool isNewHere = *celebratedSeason == 0;  // the account, or what it remembers: its season may have begun long ago
  celebratedSeason = season->Id;
  const auto store = [this] { Backend->UserRegistry->Put(celebratedSeasonKey, *celebratedSeason); };
  if (isNewHere || counters->PreviousSkipped || counters->PreviousRank == 0) return store();  // there is nothing to celebrate
  const auto onRules = [=, this](const Ptr<backend::leagues::LeagueLevelUpDownData>& rules) {
    EventManager->FireImmediately(levelupinfo::QueuedWindowEvent::Add, MakeEndWindow(rules));
    EventManager->FireImmediately(levelupinfo::QueuedWindowEvent::Add, MakeStartWindow(rules, Then(store)));
  };
  Backend->Leagues->GetLeagueLevelUpDownData(Then(onRules), {}, true);
}

void PlayerLeagueResetSystem::FillCommon(SeasonWindowContext& window) const {
  window.PlayerName = player::GetPlayerComponent<player::PlayerNameComponent>()->Name;
  window.PlayerFlag = player::GetPlayerComponent<player::FlagComponent>()->SpriteName;
  window.IsSyndicateMember = ownSyndicate->IsValid() && !ownSyndicate->PreviousSkip && ownSyndicate->PreviousRank != 0;
  window.SyndicateIconId = ownSyndicate->IconId;
  window.SyndicateName = ownSyndicate->Title;
}

Ptr<levelupinfo::QueuedWindowContext> PlayerLeagueResetSystem::MakeEndWindow(const Rules& rules) const {
  const auto& settings = *Backend->BackendSettings;
  auto window = New<LeagueEndWindowContext>();
  FillCommon(*window);

  window->PlayerLeague->Show(std::max(1, counters->PreviousLevel), rules);
  window->PlayerPreviousRank = counters->PreviousRank;
  window->PlayerPreviousOP = counters->PreviousOp;
  window->PlayerPreviousOverallRank = counters->PreviousOverallRank;
  window->PlayerEstimatePercent = GetTopPercent(LeagueResetUtils::GetPlayerEstimatePointValues(settings), counters->PreviousOp, "Player");

  const auto me = ownSyndicate->FindMe();
  window->IsMemberRewarded = me && me->PreviousSkip == 0;
  window->SyndicatePreviousMemberReward = me ? me->PreviousEmeralds : 0;
  window->SyndicateLeague->Show(ownSyndicate->PreviousLevel, rules);
  window->SyndicatePreviousRank = ownSyndicate->PreviousRank;
  window->SyndicatePreviousOP = ownSyndicate->PreviousOp;
  window->SyndicatePreviousOverallRank = ownSyndicate->PreviousOverallRank;
  window->SyndicateEstimatePercent =
      GetTopPercent(LeagueResetUtils::GetSyndicateEstimatePointValues(settings), ownSyndicate->PreviousOp, "Syndicate");
  return window;
}

Ptr<levelupinfo::QueuedWindowContext> PlayerLeagueResetSystem::MakeStartWindow(const Rules& rules, std::function<void()> onRead) const {
  auto window = New<LeagueStartWindowContext>();
  window->Read = std::move(onRead);
  FillCommon(*window);
  window->PlayerLeague->Show(std::max(1, counters->LeagueLevel), rules);
  window->SyndicateLeague->Show(std::max(1, ownSyndicate->LeagueLevel), rules);
  return window;
}

}  // namespace vantor::leaderboards
