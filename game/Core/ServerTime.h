#pragma once
#include <algorithm>
#include <optional>

#include "engine/Core/Delegate.h"
#include "engine/Scene/Time.h"

namespace vantor::core {

// The server's clock, on which all timers are based.
struct ServerTime {
  // Milliseconds ahead of the device's clock; nullopt until a server has responded.
  static inline std::optional<int64_t> Lead = 0;
  // Raised when somebody asks before that. Timers based on the device's clock would be wrong for the rest of the run.
  static inline Event<> AskedTooEarly;

  static int64_t UnixMilliTimestamp() {
    if (!Lead) AskedTooEarly();
    return engine::Time::UtcMilliseconds() + Lead.value_or(0);
  }
  static int64_t UnixTimestamp() { return UnixMilliTimestamp() / 1000; }
  // Whole seconds; 0 once less than one is left.
  static int64_t GetSecondsUntil(int64_t unixMilliTimestamp) {
    return std::max<int64_t>(0, unixMilliTimestamp - UnixMilliTimestamp()) / 1000;
  }
};

}  // namespace vantor::core

namespace vantor {
using core::ServerTime;
}
