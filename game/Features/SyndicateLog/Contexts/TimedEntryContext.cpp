/*
 * Turns the age of a row into localized text, using the server's clock.
 */
#include "game/Features/SyndicateLog/Contexts/TimedEntryContext.h"

#include "game/Core/Localization.h"
#include "game/Core/ServerTime.h"

namespace vantor::syndicatelog {

static std::string DescribeAge(int64_t seconds) {
  static constexpr std::pair<int, const char*> units[]{{86400, "ChatAndLog.Days"}, {3600, "ChatAndLog.Hours"}, {60, "ChatAndLog.Minutes"}};
  // The lengths run from longest to shortest, so the first match is the largest whole unit: 7300
  // seconds skip days and give 7300 / 3600 = 2 hours.
  for (const auto& [length, key] : units)
    if (seconds >= length) return Localization::Format("ChatAndLog.LogMessageTimestamp", Localization::Format(key, seconds / length));
  // Reached below 60 seconds, and also for a timestamp ahead of the server's clock.
  return Localization::Get("ChatAndLog.JustNow");
}

void TimedEntryContext::Refresh() {
  const int64_t seconds = ServerTime::UnixTimestamp() - Timestamp;
  // The check for an empty Age lets a new row get its text even when its elapsed time already
  // matches.
  if (ElapsedTime == static_cast<float>(seconds) && !Age.Get().empty()) return;
  ElapsedTime = static_cast<float>(seconds);
  Age = DescribeAge(seconds);
}

}  // namespace vantor::syndicatelog
