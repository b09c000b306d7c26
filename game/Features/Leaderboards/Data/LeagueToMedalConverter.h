#pragma once

namespace vantor::leaderboards {

// The medal that stands for a league level, from 1. The best medal has the lowest id, and each has two levels, the better one being 1.
struct LeagueToMedalConverter {
  static constexpr int leaguesPerMedal = 2;

  static int LeagueToMedalId(int league) { return 3 - (league - 1) / leaguesPerMedal; }
  static int LeagueToMedalLevel(int league) { return 2 - (league - 1) % leaguesPerMedal; }
};

}  // namespace vantor::leaderboards
