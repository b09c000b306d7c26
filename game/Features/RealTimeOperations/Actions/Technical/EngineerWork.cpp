#include "game/Features/RealTimeOperations/Actions/Technical/EngineerWork.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

void EngineerWork::Begin(CommandType command, OperationHook startHook) {
  if (!ConfirmTarget(command)) return;
  const auto engineer = GetOwner<Human>();
  engineer->TurnTowards(Target->GetPosition());
  engineer->SetAnimatorBool("TreatInjuredStanding", true);
  Report(startHook);
}

ActionResult EngineerWork::UpdateAction(float) {
  if (!Target || !IsStillNeeded()) return AR_DONE;
  const auto engineer = GetOwner<Human>();
  if (engineer->CheckAnimationName("EquipmentOneHanded.PutObjDown")) engineer->UnlinkEquipment();
  if (IsWorkDone()) {
    Complete();
    return AR_DONE;
  }
  engineer->SetActionProgress(timeActive, GetDuration());
  sound.KeepPlaying(engineer->GetObject(), "TOVIK_ENGINEER_01");
  return AR_CONTINUE;
}

void EngineerWork::PackUp() {
  const auto engineer = GetOwner<Human>();
  ReleaseTarget();
  engineer->SetAnimatorBool("TreatInjuredStanding", false);
  engineer->LinkEquipment();
  engineer->ActionDoneInPercent = 0;
  engineer->RemoveBars();
  sound.FadeOut();
}

}  // namespace vantor::realtimeoperations
