/*
 * Turns the league data already held by the two league systems into windows that set the current
 * standing beside a computed next one, without a request of its own. QueueForecast sums up the
 * standing, derives the next season from it and the rules, fills the window and adds it to the
 * queue. The player's window is added before the syndicate's. Both systems and the own syndicate
 * item must exist before QueueWindows is called.
 */
#include "game/Features/Leaderboards/Utils/LeagueForecast.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Contexts/LeagueResetWindowContexts.h"
#include "game/Features/Leaderboards/Systems/PlayerLeagueSystem.h"
#include "game/Features/Leaderboards/Systems/SyndicateLeagueSystem.h"
#include "game/Features/Leaderboards/Utils/LeagueInitializedDataConverter.h"
#include "game/Features/Leaderboards/Utils/LeagueResetUtils.h"
#include "game/Features/Leaderboards/Utils/LeagueReward.h"
#include "game/Features/LevelUpInfo/Events/QueuedWindowEvent.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"

namespace vantor::leaderboards {

// One template serves both leagues because ToLeagueResetData is overloaded for their data types.
// It needs the table and the rules, yet callers test only the table: the systems store the rules
// before they request one.
template <class League>
static void QueueForecast(const Ptr<LeagueResetWindowContext>& window, const League& league) {
  const auto season = LeagueInitializedDataConverter::ToLeagueResetData(league);
  Logger<LeagueForecast>().LogDebug(season.ToText());
  // Show comes before Add, so the queue receives a window that is already filled.
  window->Show(season, LeagueResetUtils::GetNewLeagueResetData(season, *league.LeagueLevelUpDownData));
  GameWindowContext::GetEventManager()->FireImmediately(levelupinfo::QueuedWindowEvent::Add, Ptr<levelupinfo::QueuedWindowContext>(window));
}

static Ptr<LeagueResetWindowContext> MakeSyndicateWindow(const syndicate::SyndicateItem& own,
                                                         const SyndicateLeagueInitializedData& league) {
  // Places count from 0, and the rewards are those of the league's present level, not of the
  // forecast one.
  const auto getEmeralds = [&](int place) {
    return LeagueReward::GetSyndicateLeagueRewardForPlace(*league.LeagueLevelUpDownData, league.LeagueShowResponseData->League.Level,
                                                          place);
  };
  const auto window = New<SyndicateLeagueResetWindowContext>();
  window->SyndicateName = own.Title;
  window->SyndicateFlag = own.IconId;
  window->FirstPlaceEmeraldsReward = getEmeralds(0);
  window->SecondPlaceEmeraldsReward = getEmeralds(1);
  window->ThirdPlaceEmeraldsReward = getEmeralds(2);
  return window;
}

void LeagueForecast::QueueWindows() {
  const auto playerLeague = PlayerLeagueSystem::Instance->GetLeagueInitializedData();
  if (playerLeague->LeagueShowResponseData) QueueForecast(New<PlayerLeagueResetWindowContext>(), *playerLeague);

  const auto syndicateLeague = SyndicateLeagueSystem::Instance->GetLeagueInitializedData();
  const auto& own = *syndicate::SyndicateItem::Mine;
  // An invalid item means that there is no syndicate, and so no title or icon for the window.
  if (own.IsValid() && syndicateLeague->LeagueShowResponseData) QueueForecast(MakeSyndicateWindow(own, *syndicateLeague), *syndicateLeague);
}

}  // namespace vantor::leaderboards
