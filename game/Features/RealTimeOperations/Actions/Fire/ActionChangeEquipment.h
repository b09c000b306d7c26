#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"

namespace vantor::realtimeoperations {

class Car;

// A person swaps the tool in its hand, at a vehicle's equipment door or from its belt.
class ActionChangeEquipment : public Action {
 public:
  using Action::Action;

  EquipmentType Equipment = EquipmentType::EQUIP_NONE;

  void Init(EquipmentType equipment);
  void Init(EquipmentType equipment, const Ptr<Car>& vehicleWithDoor);
  void CancelAction() override { SetEquipping(false); }

 protected:
  void StartAction() override { SetEquipping(true); }
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { SetEquipping(false); }

 private:
  void SetEquipping(bool equipping);

  Ref<Car> VehicleWithDoor;
  bool isEquipping = false;
};

}  // namespace vantor::realtimeoperations
