#pragma once
#include "game/Backend/Leagues/IBackendLeagues.h"

namespace vantor::leaderboards {

// What a league pays. Level 0 stands for no league; levels above the highest get the highest's rewards.
class LeagueReward {
 public:
  using Leagues = backend::leagues::LeagueLevelUpDownData;

  static int GetLeagueReward(const Leagues& leagues, int leagueLevel, std::string_view type);       // "coins" or "exp"
  static int GetSyndicateLeagueRewardForPlace(const Leagues& leagues, int leagueLevel, int place);  // emeralds; 0 is the first place

 private:
  static const backend::settings::GameRegistrySettingsData::Level* GetLeagueRewardLevel(const Leagues& leagues, int leagueLevel);
};

}  // namespace vantor::leaderboards
