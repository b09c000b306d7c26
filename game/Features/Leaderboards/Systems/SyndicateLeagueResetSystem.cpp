#include "game/Features/Leaderboards/Systems/SyndicateLeagueResetSystem.h"

#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Leaderboards/Data/LeagueData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Leaderboards/Utils/SeasonTime.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"

namespace vantor::leaderboards {

static constexpr const char* syndicateLeagueKey = "syndicate_league_data";

void SyndicateLeagueResetSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(SyndicateLeagueResetEvent::Init, &SyndicateLeagueResetSystem::OnInit);
  Listen(SyndicateLeagueEvent::Initialized, &SyndicateLeagueResetSystem::OnInitialized);
  Listen(SyndicateLeagueResetEvent::CheckIfNewSeason, &SyndicateLeagueResetSystem::OnCheckIfNewSeason);
}

void SyndicateLeagueResetSystem::OnInit() {
  const auto onRead = [this](const std::optional<LeagueData>& saved) {
    if (saved) savedResetTimestamp = saved->Timestamp;
    ReportInitialized();
  };
  Backend->UserRegistry->Get<LeagueData>(syndicateLeagueKey, Then(onRead),
                                         Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_INDEX));
}

void SyndicateLeagueResetSystem::ReportInitialized() { EventManager->FireImmediately(SyndicateLeagueResetEvent::Initialized); }

void SyndicateLeagueResetSystem::OnInitialized(const GameEvent& event) {
  const auto data = event.CastEventDataAllowNull<Ptr<SyndicateLeagueInitializedData>>();
  if (data && data->LeagueShowResponseData)
    nextResetTimestamp = SeasonTime::GetNextResetTimestamp(data->LeagueShowResponseData->League.NextReset);
}

void SyndicateLeagueResetSystem::OnCheckIfNewSeason(const Ptr<backend::syndicate::SyndicateLeague>& league) {
  const bool isFirstTimeInLeague = nextResetTimestamp && !savedResetTimestamp;
  const bool isSavedTimestampOutdated = savedResetTimestamp && *savedResetTimestamp < ServerTime::UnixTimestamp();
  Logger(this).LogDebug(
      "[SyndicateLeagueResetSystem.OnCheckIfNewSeason] syndicate league id = {0}, isSavedTimestampOutdatet ({1}) "
      "|| isFirstTimeInLeague ({2})",
      league->Id, isSavedTimestampOutdated, isFirstTimeInLeague);
  const bool isNewSeason = league->Id > 0 && (isFirstTimeInLeague || isSavedTimestampOutdated);

  if (isNewSeason && nextResetTimestamp) {
    savedResetTimestamp = nextResetTimestamp;
    LeagueData season;
    season.Timestamp = *nextResetTimestamp;
    Backend->UserRegistry->Put(syndicateLeagueKey, season);
  }
  syndicate::SyndicateItem::Mine->CurrentLeagueLevel = isNewSeason ? league->Level : 1;
}

}  // namespace vantor::leaderboards
