#pragma once
#include "game/Core/ServerTime.h"

namespace vantor::leaderboards {

// The server may move a season's end, so only its number tells it from others.
struct Season {
  int Id = 0;
  int64_t End = 0;  // server time in seconds

  bool HasEnded() const { return End < ServerTime::UnixTimestamp(); }
};

}  // namespace vantor::leaderboards
