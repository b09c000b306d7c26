/*
 * Searches the areas in their order, and the events of each in theirs, and returns the first
 * match. The two searches by id differ in what they compare, and FindEvent picks one of them by
 * the type its value holds.
 */
#include "game/Features/Operations/Util/EventLookup.h"

namespace vantor::operations {

static Ptr<RealTimeEventData> FindFirstEvent(const EventLookup::Areas& areas, auto matches) {
  for (const auto& area : areas)
    for (const auto& event : area->Events)
      if (matches(*event)) return event;
  return nullptr;
}

Ptr<RealTimeEventData> EventLookup::FindEventByServerId(const std::string& serverId, const Areas& areas) {
  return FindFirstEvent(areas, [&](const RealTimeEventData& event) { return event.GetOperationId() == serverId; });
}

Ptr<RealTimeEventData> EventLookup::FindEventByEntityId(int entityId, const Areas& areas) {
  return FindFirstEvent(areas, [&](const RealTimeEventData& event) { return event.EntityId == entityId; });
}

Ptr<RealTimeEventData> EventLookup::FindEvent(const Value& id, const Areas& areas) {
  // The string "12" is compared with server ids, the int 12 with entity ids; other types find
  // nothing.
  if (id.Is<std::string>()) return FindEventByServerId(id.As<std::string>(), areas);
  return id.Is<int>() ? FindEventByEntityId(id.As<int>(), areas) : nullptr;
}

}  // namespace vantor::operations
