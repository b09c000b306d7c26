#include "game/Features/Leaderboards/Systems/SyndicateLeagueSystem.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateQueries.h"

namespace vantor::leaderboards {

template <class Question>
static int AskSyndicateSystem(core::EventManager& events, EventWith<Ptr<Question>> action) {
  int answer = 0;
  auto question = New<Question>();
  question->Callback = [&](int id) { answer = id; };
  events.FireImmediately(action, question);
  return answer;
}

void SyndicateLeagueSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(SyndicateLeagueEvent::Init, &SyndicateLeagueSystem::OnInit);
  Listen(SyndicateLeagueEvent::UpdateLeague, &SyndicateLeagueSystem::OnUpdateLeague);
}

void SyndicateLeagueSystem::OnInit() {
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
  const int leagueId = AskSyndicateSystem<syndicate::GetLeagueIdData>(*EventManager, syndicate::SyndicateAction::GetLeagueId);
  if (leagueId < 1) {
    Logger(this).LogDebug("[SyndicateLeagueSystem.GetLeague] not in league");
    return ReportNoData();
  }
  Backend->Leagues->GetSyndicateLeague(leagueId, Then(&SyndicateLeagueSystem::OnLeague), Then(&SyndicateLeagueSystem::OnGetLeagueError));
}

void SyndicateLeagueSystem::OnLeague(const Ptr<backend::leagues::LeagueShowSyndicatesResponseData>& league) {
  leagueSyndicatesResponseData = league;
  EventManager->QueueEvent(SyndicateLeagueEvent::Initialized, GetLeagueInitializedData());
}

Ptr<SyndicateLeagueInitializedData> SyndicateLeagueSystem::GetLeagueInitializedData() const {
  auto data = New<SyndicateLeagueInitializedData>();
  data->SyndicateId = AskSyndicateSystem<syndicate::GetSyndicateIdData>(*EventManager, syndicate::SyndicateAction::GetSyndicateId);
  data->PlayerId = Backend->PlayerId;
  data->CurrentHQLevel = Backend->HqLevel->GetCurrentHQLevel();
  data->LeagueShowResponseData = leagueSyndicatesResponseData;
  data->LeagueLevelUpDownData = leagueLevelUpDownData;
  return data;
}

void SyndicateLeagueSystem::OnGetLeagueError(const Ptr<backend::ErrorResponseData>& error) {
  Backend->OnServerErrorDefault(error, backend::MessageErrorCodes::BACKEND_LEAGUE_SHOW);
  ReportNoData();
}

void SyndicateLeagueSystem::ReportNoData() { EventManager->QueueEvent(SyndicateLeagueEvent::Initialized); }

}  // namespace vantor::leaderboards
