#pragma once
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"

namespace vantor::realtimeoperations {

struct VegetationType;

// A tree or a bush that can burn.
class Vegetation : public BurnableObject {
 public:
  Vegetation() { Type = ActorType::AT_VEGETATION; }

  using VantorBaseObject::GetPrototype;
  Ptr<VegetationType> GetPrototype() const;

  void OnWake() override;
  FIELDS(Vegetation, BASE(BurnableObject))
};

}  // namespace vantor::realtimeoperations
