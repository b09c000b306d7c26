#pragma once
#include "game/Features/RealTimeOperations/Objects/Vehicles/Cable.h"

namespace vantor::realtimeoperations {

// Shows how a tow truck loads a wreck: it turns its ramp to the wreck, hooks it, and hauls it up onto its bed.
class TowWinch : public Behaviour {
 public:
  Ref<SceneObject> Cargo;  // stands in for the wreck once that is on the bed
  Ref<realtimeoperations::Cable> Cable;
  float RampFoot = 0, RampTop = 0;  // along the truck's z axis

  void Attach(SceneObject& newWreck);
  void Pull(float progress) const;  // from 0 to 1
  void Detach();                    // the cargo takes on the wreck's look

  FIELDS(TowWinch, BASE(Behaviour), Cargo, Cable, RampFoot, RampTop)

 private:
  float GetTrackHeight(float z) const;

  Ref<SceneObject> wreck;
  glm::quat arrivedRotation{1, 0, 0, 0}, loadingRotation{1, 0, 0, 0};  // the truck's
  // In the truck's space while it loads.
  glm::vec3 startPosition{0};
  glm::quat startRotation{1, 0, 0, 0}, endRotation{1, 0, 0, 0};
};

}  // namespace vantor::realtimeoperations
