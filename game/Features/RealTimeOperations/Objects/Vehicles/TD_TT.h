#pragma once
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

// The tow truck, which carries one wreck on its ramp.
class TD_TT : public Car {
 public:
  Ref<SceneObject> CargoUnloaded, CargoLoaded;  // what is shown while the ramp is empty, and while it carries a wreck

  bool IsLoaded() const { return isLoaded; }
  void StartLoadTarget(const Ptr<VantorGameObject>& target);
  void LoadTarget(const Ptr<VantorGameObject>& target);  // destroys the wreck
  void UnloadTarget();
  void LowerRamp();
  void RaiseRamp();

  FIELDS(TD_TT, BASE(Car), CargoUnloaded, CargoLoaded)

 private:
  void SetLoaded(bool loaded);

  bool isLoaded = false;
};

}  // namespace vantor::realtimeoperations
