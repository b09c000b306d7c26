#include "game/Features/Leaderboards/Systems/LeaderboardTimerSystem.h"

#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Leaderboards/Utils/SeasonTime.h"

namespace vantor::leaderboards {

void LeaderboardTimerSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(PlayerLadderEvent::Initialized, &LeaderboardTimerSystem::OnLadderInitialized);
  Listen(LeaderboardEvent::Open, &LeaderboardTimerSystem::OnOpen);
  Listen(LeaderboardEvent::Close, &LeaderboardTimerSystem::OnClose);
}

void LeaderboardTimerSystem::UpdateSystem(float seconds) {
  if (!isUpdateEnabled) return;
  GameSystem::UpdateSystem(seconds);
  if (getRemainingSeasonTime() < 0 && !std::exchange(isWaitingForPlayerLeague, true))
    Logger(this).LogDebug("[LeaderboardTimerSystem.UpdateSystem] new season");
}

int64_t LeaderboardTimerSystem::getRemainingSeasonTime() const {
  return resetTimestamp ? *resetTimestamp - ServerTime::UnixTimestamp() : 0;
}

void LeaderboardTimerSystem::OnLadderInitialized(const GameEvent& event) {
  const auto data = event.CastEventDataAllowNull<Ptr<PlayerLadderInitializedData>>();
  if (!data) return;
  const auto& date = data->LeagueOpsResponseData->League.NextReset;
  const auto next = SeasonTime::GetNextResetTimestamp(date);
  Logger(this).LogDebug("[LeaderboardTimerSystem.GetNextResetTimestamp] ServerDate: {0} - ParseDate: {1}", date, next);
  if (resetTimestamp && *resetTimestamp >= next) return;
  Logger(this).LogDebug("[LeaderboardTimerSystem.OnLadderInitialized] update timestamp {0} <= {1}", resetTimestamp.value_or(0), next);
  resetTimestamp = next;
  isWaitingForPlayerLeague = false;
  EventManager->FireImmediately(LeaderboardTimerEvent::Update, next);
}

}  // namespace vantor::leaderboards
