#pragma once
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"
#include "game/Features/RealTimeOperations/Objects/Police/ReservedPosition.h"

namespace vantor::realtimeoperations {

// Marks a person as a thug or a terrorist.
class GangsterComponent : public Behaviour {
 public:
  realtimeoperations::GangsterTyp GangsterTyp = GangsterTyp::UNDEFINED;
  std::string Prototype;                              // the name of the person's prototype
  std::vector<Ref<ReservedPosition>> CoverPositions;  // positions from which units can fight him
  bool IsArrested = false;

  FIELDS(GangsterComponent, BASE(Behaviour), GangsterTyp, Prototype, CoverPositions)
};

}  // namespace vantor::realtimeoperations
