#pragma once
#include "engine/Input/Gesture.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::selection {

// Drops what the finger was holding on the HQ map. Its object has the necessary recognisers.
class ReleaseFinger : public shell::EventManagerOperator {
 public:
  void OnRelease() {
    if (streetbuilder::StreetMode::IsDrawing) return EventManager->QueueEvent(streetbuilder::StreetBuildingEvent::DeselectHandel);
    if (!streetbuilder::StreetMode::IsRemoving) return EventManager->QueueEvent(positioning::PositioningEvent::DeselectObject);
    EventManager->QueueEvent(streetbuilder::StreetDestroyBuilderEvent::DragFinish);
    EventManager->QueueEvent(streetbuilder::StreetBuildingEvent::HandelDeselected);  // lets the player scroll to the next street
  }
  // A second finger also drops it, because the player then wants to see more of the map.
  void OnDrag(const Ptr<Gesture>& gesture) {
    if (gesture->Phase == GesturePhase::Ended && !streetbuilder::StreetMode::IsDrawing) OnRelease();
  }
  FIELDS(ReleaseFinger, BASE(EventManagerOperator), OnRelease, OnDrag)
};

}  // namespace vantor::selection
