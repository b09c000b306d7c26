#pragma once
#include "game/Features/RealTimeOperations/Actions/Police/ActionAgainstGangster.h"
#include "game/Features/RealTimeOperations/Actions/WorkSound.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"

namespace vantor::realtimeoperations {

// An officer wrestles a gangster down and handcuffs him, then queues the way to the police vehicle.
class ActionArrestPerson : public ActionAgainstGangster {
 public:
  using ActionAgainstGangster::ActionAgainstGangster;

  void Init(const Ptr<Human>& gangster);
  void CancelAction() override { BreakOff(); }

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  void StartFight(Human& officer, Human& gangster);
  void Handcuff(Human& officer, Human& gangster);
  void BreakOff();
  void LeadToVehicle(Human& officer) const;
  void Retreat(Human& officer) const;

  bool isFighting = false;
  EquipmentType removedEquipment = EquipmentType::EQUIP_NONE;  // the terrorist's weapon
  WorkSound fightSound;
};

}  // namespace vantor::realtimeoperations
