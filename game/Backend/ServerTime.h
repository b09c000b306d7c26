#pragma once
#include <algorithm>
#include <optional>

#include "engine/Scene/Time.h"

namespace vantor::backend {

// The server's clock, on which all timers are based.
struct ServerTime {
  // Milliseconds ahead of the device's clock; nullopt until a server has responded.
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
