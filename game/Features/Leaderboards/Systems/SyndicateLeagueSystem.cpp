/*
 * Loads the rules and then the table of the syndicate's league, keeps both, and queues
 * SyndicateLeagueEvent::Initialized with the bundle. The Init and UpdateLeague events share one
 * path from OnUpdateLeague through OnRules to OnLeague, and each run asks for the rules again.
 * When there is no league or the table request fails, the same event is queued without data, so
 * listeners have to cope with null.
 */
#include "game/Features/Leaderboards/Systems/SyndicateLeagueSystem.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"

namespace vantor::leaderboards {

void SyndicateLeagueSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(SyndicateLeagueEvent::Init, &SyndicateLeagueSystem::OnInit);
  Listen(SyndicateLeagueEvent::UpdateLeague, &SyndicateLeagueSystem::OnUpdateLeague);
}

void SyndicateLeagueSystem::OnInit() {
  // Has to be set before the call, since OnUpdateLeague returns at once while it is false.
  wasLoaded = true;
  OnUpdateLeague();
}

void SyndicateLeagueSystem::OnUpdateLeague() {
  if (!wasLoaded) return;
  Backend->Leagues->GetLeagueLevelUpDownData(Then(&SyndicateLeagueSystem::OnRules),
                                             Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_REGISTRY), false);
}

void SyndicateLeagueSystem::OnRules(const Ptr<backend::leagues::LeagueLevelUpDownData>& rules) {
  leagueLevelUpDownData = rules;
  // Read only after the rules have arrived, so the request uses the league id held now, not the
  // one at the time of the event.
  const int leagueId = syndicate::SyndicateItem::Mine->LeagueId;
  if (leagueId < 1) {
    Logger(this).LogDebug("[SyndicateLeagueSystem.GetLeague] not in league");
    leagueSyndicatesResponseData = nullptr;  // last season's, or a former syndicate's
    return ReportNoData();
  }
  Backend->Leagues->GetSyndicateLeague(leagueId, Then(&SyndicateLeagueSystem::OnLeague), Then(&SyndicateLeagueSystem::OnGetLeagueError));
}

void SyndicateLeagueSystem::OnLeague(const Ptr<backend::leagues::LeagueShowSyndicatesResponseData>& league) {
  leagueSyndicatesResponseData = league;
  EventManager->QueueEvent(SyndicateLeagueEvent::Initialized, GetLeagueInitializedData());
}

// The ids and the HQ level are read afresh at each call, while the table and the rules come from
// the last load and are null before it.
Ptr<SyndicateLeagueInitializedData> SyndicateLeagueSystem::GetLeagueInitializedData() const {
  auto data = New<SyndicateLeagueInitializedData>();
  data->SyndicateId = syndicate::SyndicateItem::Mine->GetNumber();
  data->PlayerId = Backend->PlayerId;
  data->CurrentHQLevel = Backend->HqLevel->GetCurrentHQLevel();
  data->LeagueShowResponseData = leagueSyndicatesResponseData;
  data->LeagueLevelUpDownData = leagueLevelUpDownData;
  return data;
}

// Unlike the case of no league, a table from an earlier load is kept, and GetLeagueInitializedData
// goes on returning it.
void SyndicateLeagueSystem::OnGetLeagueError() {
  Logger(this).LogWarning("[SyndicateLeagueSystem.OnGetLeagueError]");
  ReportNoData();
}

void SyndicateLeagueSystem::ReportNoData() { EventManager->QueueEvent(SyndicateLeagueEvent::Initialized); }

}  // namespace vantor::leaderboards
