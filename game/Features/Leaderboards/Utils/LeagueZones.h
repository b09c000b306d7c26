#pragma once

#include "game/Backend/Leagues/IBackendLeagues.h"

namespace vantor::leaderboards {

// The ranks of a league that move up or down when the season ends.
class LeagueZones {
 public:
  LeagueZones() = default;
  LeagueZones(const backend::leagues::LeagueLevelUpDownData& rules, int leagueLevel, int entries)
      : maxPromotionRank(rules.LeagueLevelUpCount) {
    if (leagueLevel != 1) minDemotionRank = entries < smallLeague ? maxPromotionRank + 1 : entries - rules.LeagueLevelDownCount + 1;
  }

  bool WillAscend(int rank) const { return maxPromotionRank >= 1 && rank <= maxPromotionRank; }
  bool WillDescend(int rank) const { return minDemotionRank >= 1 && rank >= minDemotionRank; }

 private:
  static constexpr int smallLeague = 12;  // with fewer entries, nobody stays in the league

  int maxPromotionRank = 0, minDemotionRank = 0;  // 0 if there is no such zone
};

}  // namespace vantor::leaderboards
