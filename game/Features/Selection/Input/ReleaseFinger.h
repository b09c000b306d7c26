#pragma once
#include "engine/Input/Gesture.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::selection {

// Drops what the finger was holding on the HQ map. Its object has the necessary recognisers.
class ReleaseFinger : public shell::EventManagerOperator {
 public:
  void OnRelease() {
    if (isStreetBuildingMode) return EventManager->QueueEvent(streetbuilder::StreetBuildingEvent::DeselectHandel);
    if (!isStreetDestroyMode) return EventManager->QueueEvent(positioning::PositioningEvent::DeselectObject);
    EventManager->QueueEvent(streetbuilder::StreetDestroyBuilderEvent::DragFinish);
    EventManager->QueueEvent(streetbuilder::StreetBuildingEvent::HandelDeselected);  // lets the player scroll to the next street
  }
  // A second finger also drops it, because the player then wants to see more of the map.
  void OnDrag(const Ptr<Gesture>& gesture) {
    if (gesture->Phase == GesturePhase::Ended && !isStreetBuildingMode) OnRelease();
  }
  FIELDS(ReleaseFinger, BASE(EventManagerOperator), OnRelease, OnDrag)

 protected:
  void Init() override {
    Listen(streetbuilder::StreetBuildingEvent::StartStreetBuilding, &ReleaseFinger::OnStartStreetBuilding);
    Listen(streetbuilder::StreetBuildingEvent::EndStreetBuilding, &ReleaseFinger::OnEndStreetBuilding);
    Listen(streetbuilder::StreetDestroyBuilderEvent::StartStreetDestruction, &ReleaseFinger::OnStartStreetDestruction);
    Listen(streetbuilder::StreetDestroyBuilderEvent::EndStreetDestruction, &ReleaseFinger::OnEndStreetDestruction);
  }

 private:
  void OnStartStreetBuilding() { isStreetBuildingMode = true; }
  void OnEndStreetBuilding() { isStreetBuildingMode = false; }
  void OnStartStreetDestruction() { isStreetDestroyMode = true; }
  void OnEndStreetDestruction() { isStreetDestroyMode = false; }

  bool isStreetBuildingMode = false, isStreetDestroyMode = false;
};

}  // namespace vantor::selection
