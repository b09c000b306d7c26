#include "game/Features/Leaderboards/Systems/LeaderboardTimerSystem.h"

#include "game/Backend/GrowingPause.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Leaderboards/Utils/SeasonTime.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Shell/Loading/LoadingSystem.h"

namespace vantor::leaderboards {

using shell::LoadingSystem;

static constexpr float secondsBetweenLooks = 10;

void LeaderboardTimerSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  RegularUpdateRate = secondsBetweenLooks;
  Listen(PlayerLadderEvent::Initialized, &LeaderboardTimerSystem::OnLadderInitialized);
}

// All players' games notice a season's end together. So each asks at a moment of its own, and less and less often.
void LeaderboardTimerSystem::OnRegularSystemUpdate(float) {
  if (season && !season->HasEnded()) {
    pauses = 0;
    RegularUpdateRate = secondsBetweenLooks;
    return;
  }
  if (!LoadingSystem::IsHQLoaded || LoadingSystem::IsRTELoaded || visiting::Visit::IsOn) return;  // he is told when he is home
  if (pauses > 0) Backend->Leagues->GetPlayerLadder(Then(&LeaderboardTimerSystem::OnLadder), {});
  RegularUpdateRate = backend::GetGrowingPause(pauses++);
}

int64_t LeaderboardTimerSystem::getRemainingSeasonTime() const { return season ? season->End - ServerTime::UnixTimestamp() : 0; }

void LeaderboardTimerSystem::OnLadderInitialized(const GameEvent& event) {
  if (const auto data = event.CastEventDataAllowNull<Ptr<PlayerLadderInitializedData>>()) OnLadder(data->LeagueOpsResponseData);
}

void LeaderboardTimerSystem::OnLadder(const Ptr<backend::leagues::LeagueOpsResponseData>& ladder) {
  const auto& league = ladder->League;
  if (season && league.SeasonId < season->Id) return;  // the ladder's screen may still show the last one
  const auto last = std::exchange(season, Season{league.SeasonId, SeasonTime::GetNextResetTimestamp(league.NextReset)});
  if (last ? last->Id != season->Id : LoadingSystem::IsHQLoaded) {  // it may have changed before the server told the first one
    Logger(this).LogInfo("Season {0} has begun", season->Id);
    EventManager->FireImmediately(LeaderboardTimerEvent::SeasonBegan);
  }
  if (!last || last->End != season->End) EventManager->FireImmediately(LeaderboardTimerEvent::Update, season->End);
}

}  // namespace vantor::leaderboards
