#pragma once

#include "game/Backend/ServerTimeSystem.h"
#include "game/Core/ServerTime.h"

namespace vantor::leaderboards {

// Reads the date on which the server ends a season.
struct SeasonTime {
  static int64_t GetNextResetTimestamp(const std::string& date) { return ServerTimeSystem::UnixTimestampFromServerSyndicateString(date); }

  // Seconds; negative once the date has passed.
  static float GetRemainingSeasonTime(const std::string& date) {
    return static_cast<float>(GetNextResetTimestamp(date) - ServerTime::UnixTimestamp());
  }
};

}  // namespace vantor::leaderboards
