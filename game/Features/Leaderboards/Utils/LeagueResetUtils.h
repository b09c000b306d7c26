#pragma once

#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Features/Leaderboards/Data/LeagueData.h"

namespace vantor::leaderboards {

// Compares seasons, forecasts the next one, and estimates how a score stands among all players.
struct LeagueResetUtils {
  using Rules = backend::leagues::LeagueLevelUpDownData;
  using Settings = backend::settings::IBackendSettings;

  static bool IsDegraded(const LeagueResetData& next, const LeagueResetData& previous);
  static bool IsPromoted(const LeagueResetData& next, const LeagueResetData& previous) { return IsDegraded(previous, next); }
  static std::string GetHeaderTextId(const LeagueResetData& next, const LeagueResetData& previous);

  static int PredictLeagueChange(const LeagueResetData& previous, const Rules& rules);  // -1, 0 or 1
  static int PredictNewLeagueMedalId(int change, const LeagueResetData& previous);
  static int PredictNewLeagueMedalLevel(int change, const LeagueResetData& previous);
  static LeagueResetData GetNewLeagueResetData(const LeagueResetData& previous, const Rules& rules);

  // Thresholds of operation points, falling from the top of the ranking.
  static std::vector<int> GetPlayerEstimatePointValues(const Settings& settings);
  static std::vector<int> GetSyndicateEstimatePointValues(const Settings& settings);
  // The top percent, 1 to 99, to which these points belong. Needs two thresholds at least.
  static std::optional<int> TryGetPercentFromPointValues(const std::vector<int>& thresholds, int points);
};

}  // namespace vantor::leaderboards
