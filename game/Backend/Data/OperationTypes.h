#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::realtimeoperations {

// The kind of emergency. The values 1 to 5 are older names that the server's strings no longer map to.
ENUM(RealTimeEventType, Undefined, DirtyHackForTutorialRTE172, Defuse, FlyerBomb, DefectBarrier, CampsiteFire, PersonInjury, BuildingFire,
     ForestFire, ContainerFire, CarAccident, BurningCar, ShipAccident, ShipFire, TrainAccident, Defect, BridgeCollapsed,
     ConstructionAccident, AircraftBomb, TerrorBomb, Hailstorm, Brawl, HelicopterCrash, PlaneCrash, TerrorAttack, Bankrobbery, PersonLost,
     Avalanche, Oktoberfest)

ENUM(RealTimeOperationType, Mission, Event)

ENUM(TargetTypes, Person, Building, Car, CarWreck, Ship, Ruins, Defect, GaperPath, Bomb, Object, NonInteractiveObject)

ENUM(TargetStates, None, Drowning, Gangster, Terrorist, Gaper, Injured, Burning, TrapPerson, MissingPerson, MissingGangster, CutFence,
     TowCar, WindowPerson, RoofPerson, BuriedTarget, Decoration, DefectHydrant, DefectRailwayBarrier, DefectElectricity, DefectGas,
     DefectLift, BombAircraft, BombTerrorist, BHRescue)

// How an operation is lost.
ENUM(OperationLooseCondition, NONE, MAX_PERSON_DIED, MAX_PERSON_INJURED, MAX_SQUAD_INJURED, NECCESSARY_SQUAD_INJURED, MAX_BURNING_OBJECTS,
     FIRE_OUT_OF_CONTROL, SPECIAL_PERSON_INJURED, BOMB_TIME_EXCEEDED)

}  // namespace vantor::backend::realtimeoperations
