/*
 * Gives a container its typed prototype and swaps its two wrecked doors.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"

#include "game/Features/RealTimeOperations/Objects/RequirePrototype.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"

namespace vantor::realtimeoperations {

Ptr<OpenableContainerType> OpenableContainerObject::GetPrototype() const {
  return RequirePrototype<OpenableContainerType>(*this, "An OpenableContainerObject", "an OpenableContainerType");
}

// Shows one door and hides the other, the opened one being shown if open is true. If either is not
// set, neither is touched and a warning is logged.
void OpenableContainerObject::SetWreckedDoorState(bool open) {
  if (!WreckedDoorOpened || !WreckedDoorClosed)
    return Logger(this).LogWarning("WreckedDoorOpened or WreckedDoorClosed are not set for {0} .", Name);
  WreckedDoorOpened->SetActive(open);
  WreckedDoorClosed->SetActive(!open);
}

}  // namespace vantor::realtimeoperations
