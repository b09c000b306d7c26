#pragma once
#include <algorithm>
#include <optional>

#include "engine/Scene/Time.h"

namespace vantor::backend {

// The server's clock, by which everything that takes its time is counted.
struct ServerTime {
  // Milliseconds before the device's clock, as the server's answers tell. None as long as a server has not answered.
  static inline std::optional<int64_t> Lead = 0;

  static int64_t UnixMilliTimestamp() { return engine::Time::UtcMilliseconds() + (Lead ? *Lead : GuessLead()); }
  static int64_t UnixTimestamp() { return UnixMilliTimestamp() / 1000; }
  // Whole seconds; 0 once less than one is left.
  static int64_t GetSecondsUntil(int64_t unixMilliTimestamp) {
    return std::max<int64_t>(0, unixMilliTimestamp - UnixMilliTimestamp()) / 1000;
  }

 private:
  static int64_t GuessLead();
};

}  // namespace vantor::backend

namespace vantor {
using backend::ServerTime;
}
