#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

// A dog arrives as a part of its handler's template, and goes its own way from here on.
void RescueDogComponent::OnStart() {
  if (DogOwner && GetObject().IsBelow(DogOwner->GetObject())) GetObject().SetParent(DogOwner->GetObject().GetParent());
}

}  // namespace vantor::realtimeoperations
