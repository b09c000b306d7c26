#include "game/Features/Leaderboards/Register.h"

#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Core/Systems.h"
#include "game/Features/Leaderboards/Contexts/CommonEntryContext.h"
#include "game/Features/Leaderboards/Contexts/LeaderboardContext.h"
#include "game/Features/Leaderboards/Contexts/LeaderboardWindowContext.h"
#include "game/Features/Leaderboards/Contexts/LeagueOverviewWindowContext.h"
#include "game/Features/Leaderboards/Contexts/LeagueResetWindowContexts.h"
#include "game/Features/Leaderboards/Contexts/SeasonWindowContexts.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Leaderboards/Systems/LeaderboardTimerSystem.h"
#include "game/Features/Leaderboards/Systems/PlayerLadderSystem.h"
#include "game/Features/Leaderboards/Systems/PlayerLeagueResetSystem.h"
#include "game/Features/Leaderboards/Systems/PlayerLeagueSystem.h"
#include "game/Features/Leaderboards/Systems/SyndicateLadderSystem.h"
#include "game/Features/Leaderboards/Systems/SyndicateLeagueResetSystem.h"
#include "game/Features/Leaderboards/Systems/SyndicateLeagueSystem.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/WindowModels.h"

namespace vantor::leaderboards {

static Ptr<GameWindowContext> MakeLeaderboardWindow(const Value&) {
  core::StopwatchSystem::Go("Leaderboard loading");
  const auto leaderboard = shell::FindModel<LeaderboardContext>();
  const auto window = New<LeaderboardWindowContext>(leaderboard, shell::FindModel<ui::WindowUIContext>()->EnableSyndicateButton);
  window->CloseOn(LeaderboardEvent::Close);
  leaderboard->EventManager->QueueEvent(LeaderboardEvent::Open);
  return window;
}

void Register() {
  Systems::Register<LeaderboardTimerSystem>();
  Systems::Register<PlayerLadderSystem>();
  Systems::Register<PlayerLeagueResetSystem>();
  Systems::Register<PlayerLeagueSystem>();
  Systems::Register<SyndicateLadderSystem>();
  Systems::Register<SyndicateLeagueResetSystem>();
  Systems::Register<SyndicateLeagueSystem>();
  Types::Register<LadderEntryContext, LeaderboardWindowContext, LeagueEndWindowContext, LeagueEntryContext, LeagueOverviewWindowContext,
                  LeagueStartWindowContext, PlayerLeagueResetWindowContext, SyndicateLeagueResetWindowContext>();
  ui::WindowModels::Register(LeaderboardWindowContext::WindowId, MakeLeaderboardWindow);
}

}  // namespace vantor::leaderboards
