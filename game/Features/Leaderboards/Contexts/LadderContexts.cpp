#include "game/Features/Leaderboards/Contexts/LadderContexts.h"

#include "engine/Storage/Device.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"

namespace vantor::leaderboards {

LadderContext::LadderContext(EventWith<PlayerLadderMode> requestEvent) : requestEvent(requestEvent) {
  PlayerRegion = std::string(ToLanguageCode(Device::Current().Language));
}

void LadderContext::SetMode(PlayerLadderMode mode) {
  if (LadderModeId == static_cast<int>(mode)) return;
  LadderModeId = static_cast<int>(mode);
  GlobalFilterButton = mode == PlayerLadderMode::Global;
  RegionFilterButton = mode == PlayerLadderMode::Region;
  FriendsFilterButton = mode == PlayerLadderMode::Friends;
  EventManager->QueueEvent(requestEvent, mode);
}

void LadderContext::Show(const Rows& rows, int hqLevel) {
  Fill(rows, hqLevel);
  FilterButtonsEnabled = true;
  IsLost = false;
  IsEmpty = rows.empty();
}

// --- Players

PlayerLadderContext::PlayerLadderContext() : LadderContext(PlayerLadderEvent::Request) {}

void PlayerLadderContext::SetEventListeners() {
  LadderContext::SetEventListeners();
  Listen(PlayerLadderEvent::Initialized, &PlayerLadderContext::OnLadderInitialized);
}

void PlayerLadderContext::OnLadderInitialized(const GameEvent& event) {
  const auto data = event.CastEventDataAllowNull<Ptr<PlayerLadderInitializedData>>();
  if (!data) return OnRefused();
  const auto& ladder = *data->LeagueOpsResponseData;
  Rows rows;
  for (const auto& player : ladder.Players) {
    if (!IsComplete(*player)) continue;
    const auto row = New<LadderEntryContext>();
    row->Show(*player, data->PlayerId);
    row->SetLeagueLevel(player->LeagueLevel);
    row->Region = player->Language;
    row->PreviousOverallRank = player->SeasonId == ladder.League.SeasonId ? player->PrevOverallRank : 0;
    row->PreviousOverallTop = player->PrevOverallTop;
    rows.push_back(row);
  }
  Show(rows, data->CurrentHQLevel);
  core::StopwatchSystem::Stop("Leaderboard loading");
}

// --- Syndicates

SyndicateLadderContext::SyndicateLadderContext() : LadderContext(SyndicateLadderEvent::Request) {}

void SyndicateLadderContext::SetEventListeners() {
  LadderContext::SetEventListeners();
  Listen(SyndicateLadderEvent::Initialized, &SyndicateLadderContext::OnLadderInitialized);
}

void SyndicateLadderContext::OnLadderInitialized(const GameEvent& event) {
  const auto data = event.CastEventDataAllowNull<Ptr<SyndicateLadderInitializedData>>();
  if (!data) return OnRefused();
  const auto& ladder = *data->LeagueSyndicatesResponseData;
  Rows rows;
  for (const auto& syndicate : ladder.Syndicates) {
    const auto row = New<LadderEntryContext>();
    row->Show(*syndicate);
    row->SetLeagueLevel(syndicate->LeagueLevel);
    row->PreviousOverallRank = syndicate->SeasonId == ladder.League.SeasonId ? syndicate->PreviousOverallRank : 0;
    row->PreviousOverallTop = syndicate->PreviousOverallTop;
    rows.push_back(row);
  }
  Show(rows, data->CurrentHQLevel);
}

}  // namespace vantor::leaderboards
