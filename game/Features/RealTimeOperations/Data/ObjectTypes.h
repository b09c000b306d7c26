#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

// The kinds of scene objects, and the categories of their prototypes.
ENUM(ActorType, AT_UNDEFINED, AT_HUMAN, AT_CAR, AT_HOUSE, AT_OBJECT, AT_OPENABLE_OBJECT, AT_PATH, AT_LIQUID, AT_VEGETATION, AT_AIRCRAFT)

// What an object can receive from others in a frame. Only water is ever delivered.
ENUM(VantorEnergyType, VantorIT_UNKNOWN, VantorIT_WATERGUN, VantorIT_FIRE, VantorIT_SHOOT, VantorIT_ATOMIC, VantorIT_NUM_ENERGYTYPES)

// The role of a vehicle.
ENUM(VantorCarFunction, ECF_CIVILCAR_PARKED, ECF_ESCAPECAR, ECF_APPLICATIONVEHICLE, ECF_WRECK, ECF_CIVILCAR_ONPATH)

// What a progress bar shows, and where its value is going.
ENUM(ProgressType, PB_Shield, PB_VitalEnergy, PB_Temperature, PB_Action)
ENUM(ProgressbarDirection, LEFT, RIGHT, NONE)

}  // namespace vantor::realtimeoperations
