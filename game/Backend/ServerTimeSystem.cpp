#include "game/Backend/ServerTimeSystem.h"

#include <ctime>

#include "engine/Scene/Time.h"
#include "game/Shell/Logging/LogFactory.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::backend {

static auto& Logger() { return LogFactory::Create<ServerTimeSystem>(); }

void ServerTimeSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  synchronizedToServer = !Backend || Backend->GetServiceApiUrl().empty();
}

void ServerTimeSystem::UpdateSystem(float seconds) {
  GameSystemSingleton::UpdateSystem(seconds);
  cachedUnixMilliTimestamp.reset();
}

void ServerTimeSystem::UpdateServerTime(int64_t serverTime, int64_t requestTime, int64_t responseTime) {
  latency = responseTime - requestTime;
  const auto difference = serverTime - (requestTime + latency / 2);
  if (!synchronizedToServer) {
    synchronizedToServer = true;
    serverClientTimeDifference = difference;
    numberOfReceivedServerTimes = 1;
  } else if (std::abs(difference - serverClientTimeDifference) > SynchronizationMaxTimeOff) {
    Logger().LogError("Server | We are off by more then " + std::to_string(SynchronizationMaxTimeOff) +
                      " ms with our synchronization from server time");
    synchronizedToServer = false;
    WindowUtils::ShowNetworkErrorDialog(MessageErrorCodes::SERVER_TIME_SYNCHRONIZATION);
  } else {
    const auto count = numberOfReceivedServerTimes++;
    serverClientTimeDifference = (difference + serverClientTimeDifference * count) / (count + 1);
  }
}

int64_t ServerTimeSystem::CurrentUnixMilliTimestamp() {
  if (synchronizedToServer) return Time::UtcMilliseconds() + serverClientTimeDifference;
  Logger().LogError("Server | We tried to get a timestamp before we even got any answer from our server");
  WindowUtils::ShowNetworkErrorDialog(MessageErrorCodes::SERVER_TIME_UNINITIALIZED);
  return Time::UtcMilliseconds();
}

int64_t ServerTimeSystem::CachedUnixMilliTimestamp() {
  if (!cachedUnixMilliTimestamp) cachedUnixMilliTimestamp = CurrentUnixMilliTimestamp();
  return *cachedUnixMilliTimestamp;
}

// --- Dates

static std::optional<int64_t> ReadDate(const std::string& text, std::initializer_list<const char*> patterns) {
  for (const auto* pattern : patterns) {
    std::tm date{};
    const char* end = strptime(text.c_str(), pattern, &date);
    if (!end || *end) continue;
    const auto offset = date.tm_gmtoff;  // timegm clears it
    return timegm(&date) - offset;
  }
  return {};
}

int64_t ServerTimeSystem::UnixTimestampFromServerShopString(const std::string& text) {
  return ReadDate(text, {"%Y-%m-%d %H:%M"}).value_or(0);
}

int64_t ServerTimeSystem::UnixTimestampFromServerSyndicateString(const std::string& text) {
  return ReadDate(text, {"%Y-%m-%d %H:%M:%S", "%Y-%m-%dT%H:%M:%S", "%Y-%m-%d %H:%M:%S%z", "%Y-%m-%dT%H:%M:%S%z", "%Y-%m-%dT%H:%M:%SZ",
                         "%Y-%m-%d %H:%M", "%Y-%m-%d"})
      .value_or(0);
}

int64_t ServerTimeSystem::UnixTimestampFromServerDateString(const std::string& text) { return ReadDate(text, {"%Y-%m-%d"}).value_or(0); }

int64_t ServerTimeSystem::UnixTimestampFromHttpDate(const std::string& text) {
  return ReadDate(text, {"%a, %d %b %Y %H:%M:%S GMT"}).value_or(0);
}

}  // namespace vantor::backend
