/*
 * Keeps the end time of the last season noticed for the syndicate in the player's registry, and
 * compares it with the server clock to detect a new one. OnInit loads the saved time and then
 * fires Initialized; CheckIfNewSeason does the comparison and, for a new season, replaces the time
 * in memory and in the registry. The load should come first, because a check without a saved time
 * takes a known season as new.
 */
#include "game/Features/Leaderboards/Systems/SyndicateLeagueResetSystem.h"

#include "game/Backend/IBackendRegistry.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Data/LeagueData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Leaderboards/Systems/LeaderboardTimerSystem.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"

namespace vantor::leaderboards {

static constexpr const char* syndicateLeagueKey = "syndicate_league_data";

void SyndicateLeagueResetSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(SyndicateLeagueResetEvent::Init, &SyndicateLeagueResetSystem::OnInit);
  Listen(SyndicateLeagueResetEvent::CheckIfNewSeason, &SyndicateLeagueResetSystem::OnCheckIfNewSeason);
}

void SyndicateLeagueResetSystem::OnInit() {
  // With nothing saved the optional stays empty. It is set before ReportInitialized because that
  // event is fired immediately.
  const auto onRead = [this](const std::optional<LeagueData>& saved) {
    if (saved) savedResetTimestamp = saved->Timestamp;
    ReportInitialized();
  };
  Backend->UserRegistry->Get<LeagueData>(syndicateLeagueKey, Then(onRead),
                                         Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_INDEX));
}

void SyndicateLeagueResetSystem::ReportInitialized() { EventManager->FireImmediately(SyndicateLeagueResetEvent::Initialized); }

void SyndicateLeagueResetSystem::OnCheckIfNewSeason(const Ptr<backend::syndicate::SyndicateLeague>& league) {
  const auto& season = LeaderboardTimerSystem::Instance->GetSeason();
  // The saved time is a season's end: with 1000 saved, a check at 1000 finds nothing new and one
  // at 1001 does. While no season is known nothing is saved, so a later check can still notice it.
  const bool isNewSeason = league->Id > 0 && season && (!savedResetTimestamp || *savedResetTimestamp < ServerTime::UnixTimestamp());
  Logger(this).LogDebug("[SyndicateLeagueResetSystem.OnCheckIfNewSeason] syndicate league id = {0}, is new: {1}", league->Id, isNewSeason);
  if (isNewSeason) {
    savedResetTimestamp = season->End;
    LeagueData saved;
    saved.Timestamp = season->End;
    Backend->UserRegistry->Put(syndicateLeagueKey, saved);
  }
  syndicate::SyndicateItem::Mine->CurrentLeagueLevel = isNewSeason ? league->Level : 1;
}

}  // namespace vantor::leaderboards
