#pragma once
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"

namespace vantor::realtimeoperations {

// The prototypes of the helicopters that the player calls as special forces.

struct AircraftType : VantorBaseObjectType {
  AircraftType() { actorType = ActorType::AT_AIRCRAFT; }
  float FlightHeight = 10;  // above its target
  FIELDS(AircraftType, BASE(VantorBaseObjectType), FlightHeight)
};

struct FireDepartment_HELI : AircraftType {
  FireDepartment_HELI() {
    SetUnit(SquadType::SQUAD_HELI_FD, "menu_help_fire_heli");
    IsSpecialForce = true;
  }
  float ExtinguishTime = 5;  // seconds
  FIELDS(FireDepartment_HELI, BASE(AircraftType), ExtinguishTime)
};

struct AircraftRescueType : AircraftType {
  float RescueStrength = 2;  // the speed of its winch
  FIELDS(AircraftRescueType, BASE(AircraftType), RescueStrength)
};

struct MedicalDepartment_HELI : AircraftRescueType {
  MedicalDepartment_HELI() {
    SetUnit(SquadType::SQUAD_HELI_MD, "menu_help_rescue_heli");
    IsSpecialForce = true;
  }
};

}  // namespace vantor::realtimeoperations
