/*
 * Gathers a profile in two stages. Send asks for the visit first, because its answer shows whether
 * the player exists and supplies most fields. OnVisitReceived then requests counters, ladder and
 * finished events, whose answers may come in any order. Each handler adds its share to the common
 * profile and ends in OnPartFinished, which hands the profile over after the third. If one fails,
 * the count never reaches zero, so only the error is reported.
 */
#include "game/Features/Player/Utils/ProfileRequest.h"

#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Backend/Visiting/IBackendVisiting.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::player {

using namespace backend;

void ProfileRequest::Send(const Ptr<LeagueIdComponent>& ownLeague, const Ptr<OperationPointsComponent>& ownPoints) {
  const auto onVisit = [=, self = Ptr(this)](const VisitAnswer& answer) {
    const auto& league = answer->Player.League;
    // Both league fields are set before OnVisitReceived runs, because OnCountersReceived later
    // tests LeagueLevel for 0 and then falls back to the counters' level.
    self->profile->LeagueLevel = ownLeague ? ownLeague->LeagueLevel : league.LeagueLevel;
    self->profile->SeasonOperationpoints = ownPoints ? ownPoints->LeagueOperationPoints : league.OperationPoints;
    self->OnVisitReceived(answer);
  };
  const auto onRefused = [self = Ptr(this)](const Ptr<ErrorResponseData>& error) {
    // Code 1 becomes the same NotFound error as an empty record; other errors pass through
    // unchanged.
    error->HasCode("1") ? self->ReportGone() : self->onError(error);
  };
  backend->Visiting->VisitPlayer(playerId, onVisit, onRefused);
}

void ProfileRequest::ReportGone() const {
  onError(New<ErrorResponseData>(ResponseError::Codes::NotFound, "There is no player " + std::to_string(playerId)));
}

void ProfileRequest::OnVisitReceived(const VisitAnswer& answer) {
  // A successful answer can still lack a player. Both signs are required, so a nameless player of
  // level 3 passes.
  if (answer->Player.ScreenName.empty() && answer->Player.Account.Level == 0) {
    Logger(this).LogError("[PlayerStatusSystem.CheckResponseData] responseData.Player is null");
    return ReportGone();
  }
  if (const auto& syndicate = answer->Player.Syndicate) {
    profile->SyndicateName = syndicate->Title;
    profile->SyndicateFlagId = syndicate->IconId;
    profile->SyndicateLeaguePreviousTop = syndicate->PrevOverallTop;
    // A PreviousSkipped of 1 voids the stored rank: 12 becomes 0, while the previous top is kept.
    profile->SyndicateLeaguePreviousRank = syndicate->PreviousSkipped == 1 ? 0 : syndicate->PrevOverallRank;
  }
  const auto onCounters = [=, self = Ptr(this)](const Ptr<backend::visiting::PlayerCountersResponseData>& counters) {
    self->OnCountersReceived(answer, counters->Counters);
  };
  // The three requests from here on match the initial missingParts of 3. A fourth needs a higher
  // count, or the profile goes out incomplete.
  backend->Visiting->GetPlayerCounters(playerId, onCounters, onError);
  const auto onLadder = [self = Ptr(this)](const Ptr<leagues::LeagueOpsResponseData>& ladder) { self->OnLadderReceived(*ladder); };
  backend->Leagues->GetPlayerLadder(onLadder, onError);
  const auto onEvents = [self = Ptr(this)](const Ptr<backend::realtimeoperations::FindFinishedEventsResponseData>& events) {
    self->profile->FinishedEventTypes = events->FinishedEventTypes;
    self->OnPartFinished();
  };
  backend->RealTimeOperations->FindFinishedEvents(playerId, onEvents, onError);
}

// The server's own counters override those stored by the player's game.
static void AddServerCounters(std::map<Counter, int>& counters, const backend::visiting::HqVisitPlayerCountersData& server) {
  for (const auto& [key, value] : server.ToDictionary()) {
    const auto counter = CounterId::FromKey(key);
    // Keys that fail this test are ignored, so the stored value stays. The last comparison depends
    // on the order of the enum: whatever is placed after PreviousOverallRank is taken over too.
    if (IsBackendCounter(counter) || counter == Counter::SuccessfulOperations || counter >= Counter::PreviousOverallRank)
      counters[counter] = value;
  }
}

void ProfileRequest::OnCountersReceived(const VisitAnswer& visit, std::map<Counter, int> counters) {
  const auto& player = visit->Player;
  AddServerCounters(counters, player.Counters);
  profile->Counters = std::move(counters);
  profile->Name = player.ScreenName;
  profile->Flag = player.Registry.Flag;
  profile->Level = player.Account.Level;
  profile->Experience = player.Account.Exp;
  profile->RequiredExperience = backend->PlayerStatus->GetExperienceRequiredForLevelUpAt(player.Account.Level);
  profile->AchievementPoints = player.Counters.AchievementPoints;
  profile->TotalAchievementPoints = backend->Achievements->GetTotalAchievementPoints();
  profile->Operationpoints = player.Counters.OperationPoints;
  if (profile->LeagueLevel == 0) profile->LeagueLevel = player.Counters.LeagueLevel;  // where he will play next
  profile->MedalsBronze = player.Counters.MedalsBronze;
  profile->MedalsSilver = player.Counters.MedalsSilver;
  profile->MedalsGold = player.Counters.MedalsGold;
  profile->MedalsPlatin = player.Counters.MedalsPlatin;
  profile->MedalsDiamond = player.Counters.MedalsDiamond;
  OnPartFinished();
}

// The ladder's syndicate data is more reliable than the visit's.
void ProfileRequest::OnLadderReceived(const leagues::LeagueOpsResponseData& ladder) {
  const auto isWanted = [&](const auto& player) { return player->Id == playerId; };
  const auto found = std::ranges::find_if(ladder.Players, isWanted);
  // Without an entry or a syndicate in the ladder, the visit's syndicate data stays.
  if (found != ladder.Players.end() && (*found)->Syndicate) {
    profile->SyndicateName = (*found)->Syndicate->Title;
    profile->SyndicateFlagId = (*found)->Syndicate->IconId;
  }
  OnPartFinished();
}

void ProfileRequest::OnPartFinished() {
  // Handlers call this last, since the profile may leave here and must be fully written by then.
  if (--missingParts == 0) onGathered(profile);
}

}  // namespace vantor::player
