#pragma once
#include "game/Features/Operations/Data/RealTimeData.h"

namespace vantor::operations {

// Finds an event in the pools of areas; returns null if there is none.
struct EventLookup {
  using Areas = std::vector<Ptr<RealTimeAreaData>>;

  static Ptr<RealTimeEventData> FindEventByServerId(const std::string& serverId, const Areas& areas);
  static Ptr<RealTimeEventData> FindEventByEntityId(int entityId, const Areas& areas);
  static Ptr<RealTimeEventData> FindEvent(const Value& entityIdOrServerId, const Areas& areas);

  // For debugging: the events that need a unit type.
  static std::vector<Ptr<RealTimeEventData>> DebugFilter(const std::string& unitTypeId, std::vector<Ptr<RealTimeEventData>> events);
};

}  // namespace vantor::operations
