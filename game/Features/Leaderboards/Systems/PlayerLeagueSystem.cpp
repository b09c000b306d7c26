/*
 * Fetches the league rules first and the player's own league table second, keeps both, and
 * announces them through PlayerLeagueEvent::Initialized. The init event leads to OnInit, OnRules
 * and then OnLeague, which OnRules calls directly with null when there is no league to fetch. The
 * rules are stored before the table is requested, so a stored table implies that OnRules has
 * already run.
 */
#include "game/Features/Leaderboards/Systems/PlayerLeagueSystem.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"

namespace vantor::leaderboards {

void PlayerLeagueSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(PlayerLeagueEvent::Init, &PlayerLeagueSystem::OnInit);
}

// Bundles what is held at the moment of the call. Before the first load both response pointers are
// null, so a caller has to test them.
Ptr<PlayerLeagueInitializedData> PlayerLeagueSystem::GetLeagueInitializedData() const {
  auto data = New<PlayerLeagueInitializedData>();
  data->PlayerId = Backend->PlayerId;
  data->CurrentHQLevel = Backend->HqLevel->GetCurrentHQLevel();
  data->LeagueShowResponseData = leagueShowResponseData;
  data->LeagueLevelUpDownData = leagueLevelUpDownData;
  return data;
}

// UpdateLeague is fired before the rules are requested, and OnRules reads the league id only once
// they have arrived.
void PlayerLeagueSystem::OnInit() {
  EventManager->FireImmediately(player::PlayerAction::UpdateLeague);
  Backend->Leagues->GetLeagueLevelUpDownData(Then(&PlayerLeagueSystem::OnRules),
                                             Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_REGISTRY), false);
}

// A player without the league component gets id 0, which OnRules treats as being in no league.
static int GetLeagueId() {
  const auto league = player::GetPlayerComponent<player::LeagueIdComponent>();
  return league ? league->LeagueId : 0;
}

void PlayerLeagueSystem::OnRules(const Ptr<backend::leagues::LeagueLevelUpDownData>& rules) {
  leagueLevelUpDownData = rules;

  auto levels = New<PlayerLeagueHqLevelData>();
  levels->LeagueMinHqLevel = Backend->BackendSettings->GetLeagueMinHqLevel();
  levels->CurrentHqLevel = Backend->HqLevel->GetCurrentHQLevel();
  EventManager->QueueEvent(PlayerLeagueEvent::OnGetHqData, levels);

  const int leagueId = GetLeagueId();
  if (leagueId < 1) {
    Logger(this).LogDebug("[PlayerLeagueSystem.GetLeague] not in league");
    return OnLeague(nullptr);
  }
  Backend->Leagues->GetLeague(leagueId, Then(&PlayerLeagueSystem::OnLeague), Then(&PlayerLeagueSystem::OnGetLeagueError));
}

// Null if the player is in no league, or the server doesn't tell its table.
void PlayerLeagueSystem::OnLeague(const Ptr<backend::leagues::LeagueShowResponseData>& league) {
  // Stored first because GetLeagueInitializedData reads this member; a null also clears a table
  // from an earlier load.
  leagueShowResponseData = league;
  EventManager->QueueEvent(PlayerLeagueEvent::Initialized, GetLeagueInitializedData());
}

void PlayerLeagueSystem::OnGetLeagueError() {
  Logger(this).LogWarning("[PlayerLeagueSystem.OnGetLeagueError]");
  OnLeague(nullptr);
}

}  // namespace vantor::leaderboards
