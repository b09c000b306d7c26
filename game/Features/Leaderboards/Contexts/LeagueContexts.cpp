#include "game/Features/Leaderboards/Contexts/LeagueContexts.h"

#include "game/Core/Localization.h"
#include "game/Features/Leaderboards/Contexts/LeagueLevelContext.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Leaderboards/Utils/LeagueZones.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"

namespace vantor::leaderboards {

LeagueContext::LeagueContext() : League(New<LeagueLevelContext>()) {}
LeagueContext::~LeagueContext() = default;

FIELDS_OF(LeagueContext, BASE(CommonContentContext), League, IsEmpty, WhyEmpty)

void LeagueContext::ExplainEmptiness(bool isLost, const char* otherwise) {
  WhyEmpty = core::Localization::Get(isLost ? "League.NotRead" : otherwise);
}

static Ptr<LeagueEntryContext> MakeLeagueRow(const LeagueZones& zones, int rank) {
  auto row = New<LeagueEntryContext>();
  row->WillAscend = zones.WillAscend(rank);
  row->WillDescend = zones.WillDescend(rank);
  return row;
}

// --- Players

void PlayerLeagueContext::SetEventListeners() {
  LeagueContext::SetEventListeners();
  Listen(PlayerLeagueEvent::Initialized, &PlayerLeagueContext::OnLeagueInitialized);
  Listen(PlayerLeagueEvent::OnGetHqData, &PlayerLeagueContext::OnGetHqData);
}

void PlayerLeagueContext::OnGetHqData(const Ptr<PlayerLeagueHqLevelData>& data) {
  LeagueMinHqLevel = data->LeagueMinHqLevel;
  EmptyBecauseHQTooLow = data->CurrentHqLevel < data->LeagueMinHqLevel;
}

void PlayerLeagueContext::OnLeagueInitialized(const Ptr<PlayerLeagueInitializedData>& data) {
  PlayerName = player::GetPlayerComponent<player::PlayerNameComponent>()->Name;
  PlayerFlag = player::GetPlayerComponent<player::FlagComponent>()->SpriteName;

  IsEmpty = !data->LeagueShowResponseData;
  if (!IsEmpty) return PopulatePlayerLeague(data);
  ShowNextLeague(data->LeagueLevelUpDownData);
  const auto membership = player::GetPlayerComponent<player::LeagueIdComponent>();
  ExplainEmptiness(membership && membership->LeagueId > 0, "League.NotPlaced");
}

static int GetLeagueLevel() {
  const auto counters = player::GetPlayerComponent<player::CountersComponent>();
  return counters ? counters->GetCounter(player::Counter::LeagueLevel) : 1;
}

// A level that the rules don't list promises only the lowest league's rewards.
void PlayerLeagueContext::ShowNextLeague(const LeagueLevelContext::Rules& rules) {
  const int level = std::max(1, GetLeagueLevel());
  League->Show(rules && level > std::ssize(rules->Levels) ? 1 : level, rules);
  League->ShowMedal(level);
}

void PlayerLeagueContext::PopulatePlayerLeague(const Ptr<PlayerLeagueInitializedData>& data) {
  const auto& table = *data->LeagueShowResponseData;
  League->Show(std::max(1, table.League.Level), data->LeagueLevelUpDownData);
  const LeagueZones zones(*data->LeagueLevelUpDownData, table.League.Level, table.League.PlayersCount);
  Rows rows;
  for (const auto& player : table.Players)
    if (IsComplete(*player)) rows.emplace_back(MakeLeagueRow(zones, *player->Rank))->Show(*player, data->PlayerId);
  Fill(rows, data->CurrentHQLevel);
}

// --- Syndicates

void SyndicateLeagueContext::SetEventListeners() {
  LeagueContext::SetEventListeners();
  Listen(SyndicateLeagueEvent::Initialized, &SyndicateLeagueContext::OnLeagueInitialized);
}

void SyndicateLeagueContext::OnLeagueInitialized(const GameEvent& event) {
  const auto& mine = *syndicate::SyndicateItem::Mine;
  HasSyndicate = mine.IsValid();

  const auto data = event.CastEventDataAllowNull<Ptr<SyndicateLeagueInitializedData>>();
  IsEmpty = !data || !data->LeagueShowResponseData || !data->LeagueLevelUpDownData;
  if (IsEmpty) return ExplainEmptiness(mine.LeagueId > 0, "League.SyndicateNotPlaced");
  const auto& table = *data->LeagueShowResponseData;
  League->Show(table.League.Level, data->LeagueLevelUpDownData);
  const LeagueZones zones(*data->LeagueLevelUpDownData, table.League.Level, table.League.SyndicatesCount);
  Rows rows;
  for (const auto& syndicate : table.Syndicates) rows.emplace_back(MakeLeagueRow(zones, syndicate->Rank))->Show(*syndicate);
  Fill(rows, data->CurrentHQLevel);
}

}  // namespace vantor::leaderboards
