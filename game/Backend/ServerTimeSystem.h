#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::backend {

// Estimates the server's clock from its responses. Offline, the device's clock is used.
class ServerTimeSystem : public BackendSystemSingleton<ServerTimeSystem> {
 public:
  static constexpr int64_t SynchronizationMaxTimeOff = 90000;  // the largest accepted deviation of a sample, in milliseconds

  // All in Unix milliseconds: the time in the response, and the device times at which the request left and the response arrived.
  void UpdateServerTime(int64_t serverTime, int64_t requestTime, int64_t responseTime);
  int64_t GetLatency() const { return latency; }

  // Unix seconds in UTC; 0 if the text is not a valid date.
  static int64_t UnixTimestampFromServerShopString(const std::string& text);       // 2019-01-01 12:30
  static int64_t UnixTimestampFromServerSyndicateString(const std::string& text);  // 2019-01-01 12:30:59, perhaps with T and a zone
  static int64_t UnixTimestampFromServerDateString(const std::string& text);       // 2019-01-01
  static int64_t UnixTimestampFromHttpDate(const std::string& text);               // Tue, 01 Jan 2019 12:30:59 GMT

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(ServerTimeSystem, BASE(BackendSystem))

 private:
  void OnAskedTooEarly();

  int64_t numberOfReceivedServerTimes = 0;
  int64_t latency = 0;
};

}  // namespace vantor::backend

namespace vantor {
using backend::ServerTimeSystem;
}
