/*
 * Gives trees and bushes their typed prototype and makes them selectable only if they can burn.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/Vegetation.h"

#include "game/Features/RealTimeOperations/Objects/RequirePrototype.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"

namespace vantor::realtimeoperations {

Ptr<VegetationType> Vegetation::GetPrototype() const {
  return RequirePrototype<VegetationType>(*this, "The Vegetation", "a VegetationType");
}

// The base wakes first; IsBurnable is then read once.
void Vegetation::OnWake() {
  BurnableObject::OnWake();
  IsSelectable = IsBurnable();
}

}  // namespace vantor::realtimeoperations
