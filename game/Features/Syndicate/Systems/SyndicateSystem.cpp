/*
 * Keeps the record of the player's own syndicate in step with the server and tells the rest of the
 * game about it. The timer, the chat, the screens and the end of an operation can each lead to a
 * request; its answer goes through OnPlayerSyndicateLoaded or OnPlayerSyndicateFailed, which
 * replace or reset the shared record and queue events. The syndicate's title is also kept in the
 * user registry, which tells an expulsion from never having been a member. Init must run first,
 * since the handlers count on the record not being null.
 */
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Syndicate/SyndicateResponseTransformer.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Chat/Events/ChatEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Syndicate/Data/SyndicateClientConfig.h"
#include "game/Features/Syndicate/Data/SyndicateStatusData.h"
#include "game/Features/Syndicate/Data/SyndicateUserAdminRights.h"
#include "game/Features/SyndicateLog/Data/SyndicateLogItem.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/Features/Visiting/Events/VisitStages.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::syndicate {

using backend::syndicate::SyndicateResponseTransformer;
using chat::ChatEvents;
using shell::LoadingSystem;
using syndicatelog::SyndicateLogItemType;
using syndicatelog::SyndicateLogUIEvent;
using visiting::VisitPlayerEvent;

static constexpr int secondsBetweenChatRefreshes = 4;
static constexpr const char* membershipKey = "syndicate_title";  // of the alliance that the player believes to be in

void SyndicateSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  // An empty record instead of null, so that the handlers can compare ids and ask for roles before
  // the first answer arrives.
  SyndicateItem::Mine = New<SyndicateItem>();
  using Self = SyndicateSystem;
  Listen(SyndicateAction::InitSyndicates, &Self::OnInit);
  Listen(hqlevel::HqLevelEvent::LevelChanged, &Self::OnHqLevelChanged);
  Listen(visiting::VisitedPlayerEvent::SyndicateSystem, &Self::OnPlayerVisited);
  // Leaving and having left share a handler: it only drops the visit, so running it twice does no
  // harm.
  Listen(VisitPlayerEvent::LeavingPlayer, &Self::OnPlayerLeft);
  Listen(VisitPlayerEvent::PlayerLeft, &Self::OnPlayerLeft);
  Listen(SyndicateEvent::OtherDetailsLoaded, &Self::OnOtherDetailsLoaded);
  Listen(SyndicateUIEvent::Create, &Self::OnCreate);
  Listen(SyndicateUIEvent::CheckTitle, &Self::OnCheckTitle);
  Listen(SyndicateUIEvent::Apply, &Self::OnApply);
  Listen(SyndicateUIEvent::AcceptInvitation, &Self::OnAcceptInvitation);
  Listen(SyndicateUIEvent::Leave, &Self::OnLeave);
  Listen(SyndicateUIEvent::Save, &Self::OnSave);
  Listen(SyndicateUIEvent::Confirm, &Self::OnConfirm);
  Listen(SyndicateUIEvent::Reject, &Self::OnReject);
  Listen(SyndicateUIEvent::Invite, &Self::OnInvite);
  Listen(SyndicateUIEvent::Promote, &Self::OnPromote);
  Listen(SyndicateUIEvent::Degrade, &Self::OnDegrade);
  Listen(SyndicateUIEvent::Ban, &Self::OnBan);
  Listen(SyndicateUIEvent::ReloadMySyndicate, &Self::OnReloadMySyndicate);
  Listen(player::PlayerAction::UpdateAfterRTE, &Self::OnUpdateAfterRTE);
  Listen(syndicatelog::SyndicateLogEvent::LogItemsUpdate, &Self::OnLogItemsUpdate);
  Listen(ChatEvents::RefreshCommand, &Self::OnRefreshCommand);
  Listen(ChatEvents::RequestIrcCredentials, &Self::OnRequestIrcCredentials);
  Listen(advertising::AdvertisingEvent::HibernateBackendRequests, &Self::OnHibernate);
}

bool SyndicateSystem::IsMinHqLevelAchieved() const {
  return Backend->HqLevel->GetCurrentHQLevel() >= Backend->BackendSettings->GetSyndicateMinHqLevel();
}

bool SyndicateSystem::IsMinDepotLevelAchieved() const {
  const int minimum = Backend->BackendSettings->GetSyndicatMinDepotLevel();
  // One depot at or above the minimum is enough; with a minimum of 3, depots of levels 1 and 3
  // pass.
  return std::ranges::any_of(EntityManager->EntitiesWithComponent<constructions::ConstructionComponent>(), [&](int entityId) {
    return TypeIdComparator::IsDepot(constructions::GetTypeId(*EntityManager, entityId)) &&
           constructions::GetLevel(*EntityManager, entityId) >= minimum;
  });
}

// --- Loading

void SyndicateSystem::OnInit() {
  Logger(this).LogInfo("[SyndicateSystem.OnInit]");
  secondsToRefresh = RefreshSyndicateDataDuration;
  // Below the minimum level no request is made, but the event still goes out, without data, so
  // that the initialisation is reported in any case.
  if (!IsMinHqLevelAchieved()) return EventManager->QueueEvent(SyndicateEvent::SyndicatesInitialized);
  Backend->Syndicate->GetPlayerSyndicate(Then(&SyndicateSystem::OnFirstLoaded), Then(&SyndicateSystem::OnFirstLoadFailed));
}

void SyndicateSystem::OnFirstLoaded(const Details& details) {
  OnPlayerSyndicateLoaded(details);
  LoadLogAndLoans();
  EventManager->QueueEvent(SyndicateEvent::SyndicatesInitialized, mySyndicate);
}

// Also the path of a player without a syndicate, as the server then answers "not found". The log
// is loaded here too, because it can hold his invitations and applications.
void SyndicateSystem::OnFirstLoadFailed(const Error& error) {
  OnPlayerSyndicateFailed(error);
  LoadLogAndLoans();
  EventManager->QueueEvent(SyndicateEvent::SyndicatesInitialized);
}

void SyndicateSystem::UpdateSystem(float seconds) {
  TellOfExpulsion();
  // An empty timer means that OnInit hasn't run yet. Otherwise the condition itself counts down:
  // with 0.5 seconds left, a step of 0.2 leaves 0.3 and returns.
  if (!secondsToRefresh || (*secondsToRefresh -= seconds) > 0) return;
  // Restarted before the checks below, so if they forbid a reload, the next try comes a full
  // period later and not in the next update.
  secondsToRefresh = RefreshSyndicateDataDuration;
  // Asks only where an answer may bring news: he has a syndicate, waits for one to accept him, or
  // the last request hasn't been answered clearly.
  if (backend::auth::AuthStorage::Authenticated && IsMinHqLevelAchieved() && !isHibernating &&
      (HasSyndicate() || hasApplied || !isMembershipKnown))
    ReloadPlayerSyndicate();
}

void SyndicateSystem::OnReloadMySyndicate(const GameEvent& event) {
  // Without data, or with false, the comparison fails and the server is asked.
  const bool isHeldEnough = event.EventData == Value(true);
  if (isHeldEnough && HasSyndicate())
    EventManager->QueueEvent(SyndicateEvent::MySyndicateLoaded, mySyndicate);
  else
    ReloadPlayerSyndicate();
}

void SyndicateSystem::ReloadPlayerSyndicate() {
  Logger(this).LogInfo("[SyndicateSystem.ReloadPlayerSyndicate]");
  // Stays false until a clear answer arrives. After a passing error the timer therefore asks
  // again, even for a player without a syndicate.
  isMembershipKnown = false;
  Backend->Syndicate->GetPlayerSyndicate(Then(&SyndicateSystem::OnPlayerSyndicateLoaded), Then(&SyndicateSystem::OnPlayerSyndicateFailed),
                                         backend::Asking::Quietly);
  LoadLogAndLoans();
}

void SyndicateSystem::LoadLogAndLoans() {
  EventManager->QueueEvent(SyndicateLogUIEvent::LoadLoans);
  EventManager->QueueEvent(SyndicateLogUIEvent::LoadLogItems);
}

void SyndicateSystem::OnPlayerSyndicateLoaded(const Details& details) {
  Logger(this).LogDebug("[SyndicateSystem.OnPlayerSyndicateLoaded]");
  isMembershipKnown = true;
  // Must come before the event and LoadStatus, which both use the record that Hold puts in place.
  Hold(SyndicateResponseTransformer::ToItem(*details, Backend->Syndicate->GetMyPlayerId()));
  EventManager->QueueEvent(SyndicateEvent::MySyndicateLoaded, mySyndicate);
  LoadStatus(mySyndicate->Id);
}

void SyndicateSystem::Hold(const Ptr<SyndicateItem>& syndicate) {
  // Compared before the record is replaced. From id "12" to "15", the old membership ends and
  // MembershipEnded is queued; a plain refresh keeps the id, and joining from none ends nothing.
  const bool isNew = syndicate->Id != mySyndicate->Id;
  if (isNew) Logger(this).LogInfo("Player syndicate initialised: {0}", *syndicate);
  if (isNew && HasSyndicate()) EventManager->QueueEvent(SyndicateEvent::MembershipEnded);  // he has changed it on another device
  SyndicateItem::Mine = syndicate;
  // Stored with each load, so that a later "not found" can be recognised as an expulsion, even
  // after a restart.
  Backend->UserRegistry->Put(membershipKey, syndicate->Title);
}

// Only a first error of "not found" counts as proof that he has no syndicate. Anything else,
// including an empty error list, leaves record and title as they are, so a lost connection doesn't
// look like an expulsion.
void SyndicateSystem::OnPlayerSyndicateFailed(const Error& error) {
  if (error->Errors.empty() || !error->Errors.front().IsNotfound())
    return Logger(this).LogWarning("Server | The alliance can't be read: {0}", *error);  // the next refresh asks again
  isMembershipKnown = true;
  // The stored title decides: OnExpelled gets the empty default if none was ever stored.
  Backend->UserRegistry->GetOrDefault<std::string>(membershipKey, Then(&SyndicateSystem::OnExpelled), {});
}

// Now, or while the game was closed. The title is empty if he was in none.
void SyndicateSystem::OnExpelled(const std::string& title) {
  if (title.empty()) return;
  Logger(this).LogInfo("Player banned from syndicate {0} ({1})", title, mySyndicate->Id);
  // Kept for TellOfExpulsion, because the dialog may have to wait and ForgetMembership erases the
  // stored title.
  expelledFrom = title;
  ForgetMembership();
}

void SyndicateSystem::ForgetMembership() {
  // Without this, the next "not found" would be taken for another expulsion.
  Backend->UserRegistry->Put(membershipKey, std::string());
  // Emptied in place and not replaced, so those who hold the same record see the change as well.
  // The events then carry a record that is no longer valid.
  mySyndicate->Reset();
  EventManager->QueueEvent(SyndicateEvent::MySyndicateLoaded, mySyndicate);
  EventManager->QueueEvent(SyndicateEvent::MembershipEnded);
  // Comes after Reset: with the member list empty, both roles are None and the commands over a
  // visited player close.
  UpdateAdminRights();
}

// Whoever leads an operation hears of it when he is back.
void SyndicateSystem::TellOfExpulsion() {
  // Called with each update, so returning here only puts the dialog off until the HQ is loaded and
  // no operation or loading screen is in the way.
  if (expelledFrom.empty() || !LoadingSystem::IsHQLoaded || LoadingSystem::IsRTELoaded) return;
  if (shell::SceneManager::Instance->LoadingScreenManager->IsShown()) return;
  // exchange empties expelledFrom as it passes the title on, so the dialog appears once.
  WindowUtils::ShowInformationDialog("Information.Title", "Syndicate.Expelled", nullptr, std::exchange(expelledFrom, ""));
}

void SyndicateSystem::OnLogItemsUpdate(const Ptr<List<Ptr<syndicatelog::SyndicateLogItem>>>& items) {
  isUserApplicationInteractive = true;
  // An open application keeps the timer in UpdateSystem asking, since he may be accepted at any
  // time. Once the log shows none, that reason ends.
  hasApplied = std::ranges::any_of(*items, [](const auto& item) { return item->ActionType == SyndicateLogItemType::ApplicationOpen; });
}

void SyndicateSystem::LoadStatus(const std::string& syndicateId) {
  Backend->Syndicate->GetPlayerSyndicateStatus(syndicateId, Then(&SyndicateSystem::OnStatusLoaded), {});
}

void SyndicateSystem::OnStatusLoaded(const std::string& syndicateId, const Status& status) {
  const auto data = SyndicateResponseTransformer::ToStatusData(syndicateId, *status);
  // Judged when the answer arrives, not when it was asked for: the player's syndicate may have
  // changed in between.
  const bool isMine = syndicateId == mySyndicate->Id;
  data->HasChat = isMine;
  Logger(this).LogDebug("{0}{1}", isMine ? "My Syndicate status response: " : "Other Syndicate status response: ", *status);
  EventManager->QueueEvent(SyndicateEvent::StatusUpdated, data);
  // A status of another syndicate leads to a fresh look at his own. This doesn't go round in
  // circles: that load asks for the status of his own syndicate, which passes this line.
  if (!isMine) return ReloadPlayerSyndicate();
  EventManager->QueueEvent(SyndicateEvent::PlayerStatusUpdated, data);
  UpdateAdminRights();
}

void SyndicateSystem::OnHqLevelChanged(int hqLevel) {
  // Replaces the default cost of 50000, which holds until the first level is reported.
  SyndicateClientConfig::MinCreditsForCreate = Backend->HqLevel->GetSyndicateCreditsCost();
  EventManager->QueueEvent(SyndicateEvent::EnableSyndicates, hqLevel >= Backend->BackendSettings->GetSyndicateMinHqLevel());
}

// --- After an operation, which has earned the syndicate points

void SyndicateSystem::OnUpdateAfterRTE() {
  // Below the minimum level, syndicates are closed to him and the server isn't asked.
  if (!IsMinHqLevelAchieved()) return;
  EventManager->QueueEvent(SyndicateLogUIEvent::LoadLogItems);  // without a syndicate, nothing else brings an invitation
  // Shares the failure handler with the other loads, so an expulsion during the operation is
  // noticed here.
  Backend->Syndicate->GetPlayerSyndicate(Then(&SyndicateSystem::OnPlayerSyndicateLoadedAfterRTE),
                                         Then(&SyndicateSystem::OnPlayerSyndicateFailed), backend::Asking::Quietly);
}

void SyndicateSystem::OnPlayerSyndicateLoadedAfterRTE(const Details& details) {
  // Runs first, so that OnLeagueLoaded later finds the new record when it reads the syndicate's
  // number.
  OnPlayerSyndicateLoaded(details);
  if (const auto& league = details->Details->League)
    Backend->Leagues->GetLeagueLevelUpDownData(Then(&SyndicateSystem::OnLeagueRulesLoaded, league), {}, false);
  else
    Logger(this).LogDebug("[SyndicateSystem.OnPlayerSyndicateLoadedAfterRTE] player isn't member of a syndicate");
}

// The middle of a chain of three requests: syndicate, league rules, league table. League and rules
// are bound to the next callback, as its answer brings only the table. A failure ends the chain,
// and no league event is sent.
void SyndicateSystem::OnLeagueRulesLoaded(const League& league, const LeagueRules& rules) {
  Backend->Leagues->GetSyndicateLeague(league->Id, Then(&SyndicateSystem::OnLeagueLoaded, league, rules), {});
}

void SyndicateSystem::OnLeagueLoaded(const League& league, const LeagueRules& rules,
                                     const Ptr<backend::leagues::LeagueShowSyndicatesResponseData>& rows) {
  const auto data = New<leaderboards::SyndicateLeagueInitializedData>();
  data->PlayerId = Backend->PlayerId;
  // 0 if the id isn't a number.
  data->SyndicateId = mySyndicate->GetNumber();
  data->CurrentHQLevel = Backend->HqLevel->GetCurrentHQLevel();
  data->LeagueShowResponseData = rows;
  data->LeagueLevelUpDownData = rules;
  // Fired at once, while the check for a new season is queued, so listeners have the league's data
  // before that check runs.
  EventManager->FireImmediately(leaderboards::SyndicateLeagueEvent::Initialized, data);
  EventManager->QueueEvent(leaderboards::SyndicateLeagueResetEvent::CheckIfNewSeason, league);
}

// --- The chat

void SyndicateSystem::OnRefreshCommand() {
  const auto now = ServerTime::UnixMilliTimestamp();
  // With the last refresh at 10000 ms, a command at 13000 is put off, as is one at exactly 14000;
  // one at 14001 goes through.
  if (now - lastRefreshMilliTimestamp <= secondsBetweenChatRefreshes * 1000) {
    // The command isn't lost: the timer is cut to 4 seconds at most, so 30 becomes 4, while 2
    // stays 2.
    if (secondsToRefresh) secondsToRefresh = std::min<float>(*secondsToRefresh, secondsBetweenChatRefreshes);
    return Logger(this).LogWarning("IRC Chat does spam refresh commands, we will delay the update");
  }
  // Set only for commands that are carried out. If refused ones counted, a steady stream of them
  // would hold up the refresh for good.
  lastRefreshMilliTimestamp = now;
  ReloadPlayerSyndicate();
}

void SyndicateSystem::OnRequestIrcCredentials() {
  Backend->Syndicate->Chat(Then(&SyndicateSystem::OnIrcCredentialsLoaded), {});  // the chat asks again
}

void SyndicateSystem::OnIrcCredentialsLoaded(const Ptr<backend::syndicate::ChatCredentialsResponseData>& credentials) {
  EventManager->FireImmediately(ChatEvents::IrcCredentialsLoaded, SyndicateResponseTransformer::ToChatCredentialsData(*credentials));
}

// The sending side of OnRefreshCommand: asks the chat to pass the command on.
void SyndicateSystem::AnnounceChange() { EventManager->QueueEvent(chat::ChatUIEvents::SendRefreshCommand); }

// --- Visits

void SyndicateSystem::OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data) {
  Logger(this).LogDebug("[SyndicateSystem.OnPlayerVisited]");
  // Set before UpdateAdminRights, which does nothing without a visit.
  visitData = data;
  // An invitation counts for one visit: on the next, the host can be invited again.
  invitedHost = 0;
  UpdateAdminRights();
  visiting::PassOn<visiting::VisitedPlayerEvent::SyndicateSystem>(*EventManager, data);
}

// From here on, changes of role or membership no longer send rights for a player who isn't being
// visited.
void SyndicateSystem::OnPlayerLeft() { visitData = nullptr; }

void SyndicateSystem::UpdateAdminRights() {
  if (visitData)
    EventManager->QueueEvent(VisitPlayerEvent::UpdateSyndicateAdminRights, GetRightsOver(visitData->PlayerId, visitData->PlayerName));
}

// Reads the roles from the held record at the time of the call, so it must be called again after a
// change. Someone who isn't in the member list gets None.
Ptr<SyndicateUserAdminRights> SyndicateSystem::GetRightsOver(int playerId, const std::string& name) const {
  auto rights = New<SyndicateUserAdminRights>();
  rights->PlayerId = playerId;
  rights->ScreenName = name;
  rights->IsMember = mySyndicate->IsMember(playerId);
  rights->MyRole = mySyndicate->GetMyRole();
  rights->OtherRole = mySyndicate->GetRole(playerId);
  // Inviting takes a rank above Officer, which is stricter than SyndicateRoleManager::CanInvite.
  // The host who has just been invited is left out, so he isn't offered a second invitation during
  // the same visit.
  rights->SyndicateAllowsInvitations = rights->MyRole > SyndicateRole::Officer && playerId != invitedHost;
  return rights;
}

}  // namespace vantor::syndicate
