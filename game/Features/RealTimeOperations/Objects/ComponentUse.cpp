/*
 * Adds up the time of use until it reaches the limit given to Init, then makes the owning
 * SimpleObject unusable.
 */
#include "game/Features/RealTimeOperations/Objects/ComponentUse.h"

#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"

namespace vantor::realtimeoperations {

void ComponentUse::Init(float useTime) {
  UseFinished = false;
  useTimeMax = useTime;
  useTimeActual = 0;
}

void ComponentUse::Update(float timeElapsed) {
  // With a limit of 3 and steps of 1, the third call finishes.
  if (UseFinished || (useTimeActual += timeElapsed) < useTimeMax) {
    IsUsed = true;
    return;
  }
  UseFinished = true;
  if (const auto object = As<SimpleObject>(owner)) object->IsUseable = false;
}

}  // namespace vantor::realtimeoperations
