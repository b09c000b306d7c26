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
    if (isStreetBuildingMode)
      EventManager->QueueEvent(streetbuilder::StreetBuildingEvent::DeselectHandel);
    else
      EventManager->QueueEvent(positioning::PositioningEvent::DeselectObject);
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
  }

 private:
  void OnStartStreetBuilding() { isStreetBuildingMode = true; }
  void OnEndStreetBuilding() { isStreetBuildingMode = false; }

  bool isStreetBuildingMode = false;
};

}  // namespace vantor::selection
