#pragma once
#include "game/Core/EventManager.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"

// Helpers for reporting to analytics. The groups are those of AnalyticsFeatures.
namespace vantor::analytics {

inline void TrackGameEvent(core::EventManager& events, std::string group, std::map<std::string, Value> data = {}) {
  const auto report = New<AnalyticsGameEvent>();
  report->group = std::move(group);
  report->dataDictionary = std::move(data);
  events.QueueEvent(AnalyticsEvents::TrackGameEvent, report);
}

inline void TrackFeature(core::EventManager& events, std::string group, std::string subGroup = "", std::string subSubGroup = "",
                         int count = 1) {
  const auto usage = New<AnalyticsFeature>();
  usage->group = std::move(group);
  usage->subGroup = std::move(subGroup);
  usage->subSubGroup = std::move(subSubGroup);
  usage->count = count;
  events.QueueEvent(AnalyticsEvents::TrackFeature, usage);
}

}  // namespace vantor::analytics
