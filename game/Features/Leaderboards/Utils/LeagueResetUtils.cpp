/*
 * Works on standings in which lower medal ids and lower medal levels are better. For a forecast,
 * GetNewLeagueResetData predicts the direction from the rank, then the medal id and level, and
 * maps these back to a league level to look up its rewards. Independently of that, lists of point
 * thresholds are read from numbered settings, and a score is placed between them by linear
 * interpolation. No state is kept between calls.
 */
#include "game/Features/Leaderboards/Utils/LeagueResetUtils.h"

#include <cmath>

#include "engine/Core/TextValue.h"
#include "game/Features/Leaderboards/Data/LeagueToMedalConverter.h"
#include "game/Features/Leaderboards/Utils/LeagueReward.h"

namespace vantor::leaderboards {

static constexpr int forecastPercent = 25;  // the share of the promotion and demotion zones that counts as certain
static constexpr int forecastMedalLevels = 5;
static constexpr int mostThresholds = 99;

// Pairs compare the medal id first and the level only on a tie: medal 2 at level 1 is greater than
// medal 1 at level 5, and so counts as worse.
bool LeagueResetUtils::IsDegraded(const LeagueResetData& next, const LeagueResetData& previous) {
  return std::pair(next.MedalId, next.MedalLevel) > std::pair(previous.MedalId, previous.MedalLevel);
}

std::string LeagueResetUtils::GetHeaderTextId(const LeagueResetData& next, const LeagueResetData& previous) {
  const std::string header = "Leaderboards.LeagueReset.NewLeague.Header.";
  if (IsDegraded(next, previous)) return header + "Relegation";
  return header + (IsPromoted(next, previous) ? "Promotion" : "Unchanged");
}

int LeagueResetUtils::PredictLeagueChange(const LeagueResetData& previous, const Rules& rules) {
  // Rounds up: a zone of 10 ranks gives 2.5 and thus 3, a single rank still gives 1, and an empty
  // zone gives 0.
  const auto certain = [](int ranks) { return static_cast<int>(std::ceil(static_cast<float>(ranks * forecastPercent) / 100)); };
  if (previous.Rank <= certain(rules.LeagueLevelUpCount)) return 1;
  return previous.Rank >= previous.PlayersInLeague - certain(rules.LeagueLevelDownCount) ? -1 : 0;
}

// The medal changes only at the edge of its levels: a rise from medal 2 at level 1 leads to medal
// 1, while from level 3 it stays 2. Medal 1 can't rise, and medal 3 can't fall.
int LeagueResetUtils::PredictNewLeagueMedalId(int change, const LeagueResetData& previous) {
  if (change > 0 && previous.MedalId >= 2 && previous.MedalLevel == 1) return previous.MedalId - 1;
  if (change < 0 && previous.MedalId <= 2 && previous.MedalLevel == forecastMedalLevels) return previous.MedalId + 1;
  return previous.MedalId;
}

int LeagueResetUtils::PredictNewLeagueMedalLevel(int change, const LeagueResetData& previous) {
  if (change > 0 && previous.MedalLevel >= 2) return previous.MedalLevel - 1;
  if (change < 0 && previous.MedalLevel < forecastMedalLevels) return previous.MedalLevel + 1;
  return previous.MedalLevel;
}

LeagueResetData LeagueResetUtils::GetNewLeagueResetData(const LeagueResetData& previous, const Rules& rules) {
  const int change = PredictLeagueChange(previous, rules);
  LeagueResetData next;
  next.MedalId = PredictNewLeagueMedalId(change, previous);
  next.MedalLevel = PredictNewLeagueMedalLevel(change, previous);

  // Counts from the lowest league up: with n leagues per medal, medal 3 at level n gives 0 and
  // medal 2 at level n gives n. League levels start at 1, hence the index + 1 in the lookups
  // below.
  const int index = LeagueToMedalConverter::leaguesPerMedal * (4 - next.MedalId) - next.MedalLevel;
  // Outside the table only the medal is returned; without this test the lookup would cap a level
  // that is too high and pay the highest league's rewards.
  if (index < 0 || index >= std::ssize(rules.Levels)) return next;
  if (previous.Rank <= 3) next.EmeraldReward = LeagueReward::GetSyndicateLeagueRewardForPlace(rules, index + 1, previous.Rank - 1);
  if (index == 0) return next;
  next.CreditReward = LeagueReward::GetLeagueReward(rules, index + 1, "coins");
  next.ExpReward = LeagueReward::GetLeagueReward(rules, index + 1, "exp");
  return next;
}

static std::vector<int> ReadThresholds(const LeagueResetUtils::Settings& settings, const std::string& prefix) {
  std::vector<int> thresholds;
  for (int number = 1; number <= mostThresholds; ++number) {
    Value value;
    // Keys end in two digits, from 01 to 99. The first missing or non-numeric value ends the list,
    // so a gap hides all thresholds after it.
    if (!settings.TryGetKeyValue(prefix + (number < 10 ? "0" : "") + std::to_string(number), value)) break;
    const auto points = ParseNumber<int>(value.ToText());
    if (!points) break;
    thresholds.push_back(*points);
  }
  return thresholds;
}

std::vector<int> LeagueResetUtils::GetPlayerEstimatePointValues(const Settings& settings) {
  return ReadThresholds(settings, "playerEstimatePoint");
}

std::vector<int> LeagueResetUtils::GetSyndicateEstimatePointValues(const Settings& settings) {
  return ReadThresholds(settings, "syndicateEstimatePoint");
}

std::optional<int> LeagueResetUtils::TryGetPercentFromPointValues(const std::vector<int>& thresholds, int points) {
  if (thresholds.size() < 2) return std::nullopt;
  const auto reached = std::ranges::find_if(thresholds, [&](int threshold) { return threshold <= points; });
  if (reached == thresholds.begin()) return 1;
  if (reached == thresholds.end()) return 99;

  // With thresholds 1000, 500 and 100 each gap covers half of the range. 750 points reach 500 and
  // lie halfway to 1000, so the share is 0 + 0.5 * 0.5, or 25 percent.
  const float step = 1 / static_cast<float>(thresholds.size() - 1);
  // The threshold before the reached one is greater than the points, so the divisor can't be zero,
  // even if the list holds duplicates.
  const float within = static_cast<float>(points - *reached) / static_cast<float>(*(reached - 1) - *reached);
  const float share = static_cast<float>(reached - thresholds.begin() - 1) * step + step * (1 - within);
  // In the same example 999 points would come out as 0 and exactly 100 points as 100; both are
  // pulled into the promised range.
  return std::clamp(static_cast<int>(share * 100), 1, 99);
}

}  // namespace vantor::leaderboards
