#include "game/Backend/ServerTimeSystem.h"

#include <ctime>

#include "game/Backend/Frontend.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"

namespace vantor::backend {

void ServerTimeSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  ServerTime::AskedTooEarly.Add(this, &ServerTimeSystem::OnAskedTooEarly);
  ServerTime::Lead = 0;
  if (!Backend->GetServiceApiUrl().empty()) ServerTime::Lead.reset();
}

void ServerTimeSystem::OnAskedTooEarly() {
  Logger<ServerTime>().LogError("Server | We tried to get a timestamp before we even got any answer from our server");
  Frontend::Current->Restart("Error.NetworkError", MessageErrorCodes::SERVER_TIME_UNINITIALIZED);
}

// Assumes that both directions take equally long, and averages over all responses.
void ServerTimeSystem::UpdateServerTime(int64_t serverTime, int64_t requestTime, int64_t responseTime) {
  latency = responseTime - requestTime;
  const auto difference = serverTime - (requestTime + latency / 2);
  auto& lead = ServerTime::Lead;
  if (lead && std::abs(latency) / 2 > SynchronizationMaxTimeOff) return;  // the device slept meanwhile, or its clock was changed
  if (!lead) {
    lead = difference;
    numberOfReceivedServerTimes = 1;
  } else if (std::abs(difference - *lead) > SynchronizationMaxTimeOff) {
    lead = difference;
    Logger<ServerTimeSystem>().LogError("Server | We are off by more then {0} ms with our synchronization from server time",
                                        SynchronizationMaxTimeOff);
    Frontend::Current->Restart("Error.NetworkError", MessageErrorCodes::SERVER_TIME_SYNCHRONIZATION);
  } else {
    const auto count = numberOfReceivedServerTimes++;
    lead = (difference + *lead * count) / (count + 1);
  }
}

// --- Dates

static std::optional<int64_t> ReadDate(const std::string& text, std::initializer_list<const char*> patterns) {
  for (const auto* pattern : patterns) {
    std::tm date{};
    const char* end = strptime(text.c_str(), pattern, &date);
    if (!end || *end) continue;
    const auto [day, offset] = std::pair(date.tm_mday, date.tm_gmtoff);  // timegm normalises the day and clears the offset
    const auto time = timegm(&date);
    if (date.tm_mday == day) return time - offset;
  }
  return {};
}

int64_t ServerTimeSystem::UnixTimestampFromServerShopString(const std::string& text) {
  return ReadDate(text, {"%Y-%m-%d %H:%M"}).value_or(0);
}

int64_t ServerTimeSystem::UnixTimestampFromServerSyndicateString(const std::string& text) {
  auto date = text;
  if (const auto point = date.find('.'); point != date.npos) date.erase(point, date.find_first_not_of("0123456789", point + 1) - point);
  if (constexpr size_t dayLength = 10; date.size() > dayLength && date[dayLength] == 'T') date[dayLength] = ' ';
  return ReadDate(date, {"%Y-%m-%d %H:%M:%S", "%Y-%m-%d %H:%M:%S%z", "%Y-%m-%d %H:%M", "%Y-%m-%d %H:%M%z", "%Y-%m-%d", "%m/%d/%Y %H:%M:%S",
                         "%m/%d/%Y", "%a, %d %b %Y %H:%M:%S GMT"})
      .value_or(0);
}

int64_t ServerTimeSystem::UnixTimestampFromServerDateString(const std::string& text) { return ReadDate(text, {"%Y-%m-%d"}).value_or(0); }

int64_t ServerTimeSystem::UnixTimestampFromHttpDate(const std::string& text) {
  return ReadDate(text, {"%a, %d %b %Y %H:%M:%S GMT"}).value_or(0);
}

}  // namespace vantor::backend
