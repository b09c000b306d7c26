#pragma once
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::selection {

// Puts down what the finger held on the HQ map. Its object has the recogniser for that.
class ReleaseFinger : public shell::EventManagerOperator {
 public:
  void OnRelease() {
    if (isStreetBuildingMode)
      EventManager->QueueEvent(streetbuilder::StreetBuildingEvent::DeselectHandel);
    else
      EventManager->QueueEvent(positioning::PositioningEvent::DeselectObject);
  }
  FIELDS(ReleaseFinger, BASE(EventManagerOperator), OnRelease)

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
