/*
 * Switches a tow truck between empty and loaded: the ramp goes down first, then the wreck is
 * swapped for the cargo object and the ramp goes up.
 */
#include "game/Features/RealTimeOperations/Objects/Vehicles/TD_TT.h"

#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

void TD_TT::StartLoadTarget(const Ptr<VantorGameObject>&) { LowerRamp(); }

void TD_TT::LoadTarget(const Ptr<VantorGameObject>& target) {
  // Hiding the wreck first keeps it from showing together with the cargo.
  target->GetObject().SetActive(false);
  SetLoaded(true);
  RaiseRamp();
  target->DestroySelf();
}

void TD_TT::UnloadTarget() { SetLoaded(false); }

void TD_TT::LowerRamp() {
  SetAnimatorTrigger("OpenSecondary");
  // The animation runs regardless, but the sound needs the truck on screen.
  if (VantorEnviroment::IsTargetOnScreen(this)) AudioUtils::OnPlay3DSound(&GetObject(), "TOVIK_ASF_03");
}

void TD_TT::RaiseRamp() { SetAnimatorTrigger("CloseSecondary"); }

void TD_TT::SetLoaded(bool loaded) {
  isLoaded = loaded;
  if (CargoLoaded) CargoLoaded->SetActive(loaded);
  if (CargoUnloaded) CargoUnloaded->SetActive(!loaded);
}

}  // namespace vantor::realtimeoperations
