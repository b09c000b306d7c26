#pragma once
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::selection {

// Drops what the finger was holding on the HQ map, also when a second one touches it: the player then wants to see more of the map.
class ReleaseFinger : public shell::EventManagerOperator {
 public:
  void OnRelease() {
    if (streetbuilder::StreetMode::IsDrawing) return EventManager->QueueEvent(streetbuilder::StreetBuildingEvent::DeselectHandel);
    if (streetbuilder::StreetMode::IsRemoving) return EventManager->QueueEvent(streetbuilder::StreetDestroyBuilderEvent::DragFinish);
    EventManager->QueueEvent(positioning::PositioningEvent::DeselectObject);
  }
  FIELDS(ReleaseFinger, BASE(EventManagerOperator), OnRelease)
};

}  // namespace vantor::selection
