#pragma once
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"

namespace vantor::realtimeoperations {

class VegetationType;

// A tree or a bush that can burn.
class Vegetation : public BurnableObject {
 public:
  Ptr<VegetationType> GetPrototype() const;

  void OnWake() override;
  FIELDS(Vegetation, BASE(BurnableObject))
};

}  // namespace vantor::realtimeoperations
