/*
 * Finds events in the areas by going through them in order and stopping at the first match. The
 * searches by server id and by entity id share that loop, and FindEvent chooses between them by
 * the type its value holds. DebugFilter works on a plain list of events instead.
 */
#include "game/Features/Operations/Utils/EventLookup.h"

#include "game/Backend/AutoMissions/AutoEventRegistryData.h"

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
  // The type decides, not the content: the string "12" is looked up as a server id, the int 12 as
  // an entity id.
  if (id.Is<std::string>()) return FindEventByServerId(id.As<std::string>(), areas);
  return id.Is<int>() ? FindEventByEntityId(id.As<int>(), areas) : nullptr;
}

// The list is taken by value, so the caller's own stays as it is. The order is kept, and an event
// that requires no units is dropped.
std::vector<Ptr<RealTimeEventData>> EventLookup::DebugFilter(const std::string& unitTypeId, std::vector<Ptr<RealTimeEventData>> events) {
  const auto isWanted = [&](const auto& required) { return required->TypeId == unitTypeId; };
  std::erase_if(events, [&](const auto& event) { return std::ranges::none_of(event->GetData().RequiredUnits, isWanted); });
  return events;
}

}  // namespace vantor::operations
