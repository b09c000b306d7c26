#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"

namespace vantor::realtimeoperations {

class Car;

// A person who stands at the equipment vehicle waits briefly for it to be free, and then takes a tool from it.
class ActionGetEquipment : public Action {
 public:
  using Action::Action;

  EquipmentType Equipment = EquipmentType::EQUIP_NONE;

  void Init(const Ptr<Car>& vehicle, EquipmentType equipment);

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;
};

}  // namespace vantor::realtimeoperations
