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
  // Rounded up: 0 means that it is over. Who acts on that must not be ahead of the server, which would refuse what follows.
  static int64_t GetSecondsUntil(int64_t unixMilliTimestamp) {
    return (std::max<int64_t>(0, unixMilliTimestamp - UnixMilliTimestamp()) + 999) / 1000;
  }
};

}  // namespace vantor::core

namespace vantor {
using core::ServerTime;
}
