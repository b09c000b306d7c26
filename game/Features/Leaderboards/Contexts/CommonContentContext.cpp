#include "game/Features/Leaderboards/Contexts/CommonContentContext.h"

#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Core/Localization.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"

namespace vantor::leaderboards {

static constexpr int syndicateLinksFromHqLevel = 3;

void CommonContentContext::SetEventListeners() { Listen(LeaderboardTimerEvent::Update, &CommonContentContext::OnUpdateResetTimestamp); }

void CommonContentContext::Update(float seconds) {
  GameContext::Update(seconds);
  RemainingSeasonTime = std::max<int64_t>(0, nextResetTimestamp - ServerTime::UnixTimestamp());
  const auto minutes = static_cast<int>((RemainingSeasonTime + 59) / 60);  // rounded up, like all countdowns
  RemainingSeasonText =
      minutes > 0 ? Localization::Format("Leaderboards.SeasonEnds", minutes / (24 * 60), minutes / 60 % 24, minutes % 60) : "";
}

bool CommonContentContext::IsComplete(const backend::leagues::ServerLeagueShowPlayerData& player) {
  return player.Id && player.Rank && !player.PlayerName.empty();
}

void CommonContentContext::Fill(const Rows& rows, int hqLevel) {
  for (const auto& row : rows) {
    if (hqLevel < syndicateLinksFromHqLevel) row->EnableSyndicate = false;
    row->Init(EventManager, EntityManager);
  }
  Entries.Assign(rows);
  const auto own = std::ranges::find_if(rows, [](const auto& row) { return row->IsCurrentPlayer.Get(); });
  OwnIndex = own == rows.end() ? -1 : static_cast<int>(own - rows.begin());
}

}  // namespace vantor::leaderboards
