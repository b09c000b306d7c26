#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

ENUM(OperationResult, MR_NONE, MR_CONTINUE, MR_SUCCESS, MR_FAILED)

// The goals of an operation. The names are also those of their help pages.
ENUM(ObjectivesKind, Undefined, MakeActive, BuildingFire, ObjectFire, Injured, TrapPerson, Gaper, Burried, Gangster, Terrorist, RescueWreck,
     CutFence, TowCar, Decoration, RescueDrowningPerson, WindowPerson, Defect, DefectHydrant, DefectRailwayBarrier, DefectElectricity,
     DefectGas, DefectLift, Bomb, BombAircraft, BombTerrorist, BHRescue, MissingPerson, MissingGangster)

// What a waypoint is used for.
ENUM(WayPointCategories, MAP_ENTRY, MAP_EXIT, HOME_POSITION, EXTINGUISH, CRANE, TD_TT_TOW_POSITION, TUTORIAL_01_F_RW_PARKING,
     TUTORIAL_01_R_NA_PARKING, TUTORIAL_01_R_RW_PARKING, TUTORIAL_01_F_RW_SPAWN, TUTORIAL_01_EXIT, TUTORIAL_02_F_RW_PARKING,
     TUTORIAL_02_R_NA_PARKING, TUTORIAL_02_R_RW_PARKING, TUTORIAL_02_EXIT, TUTORIAL_03_R_NA_PARKING, TUTORIAL_03_R_RW_PARKING,
     TUTORIAL_03_T_AW_PARKING, TUTORIAL_03_EXIT, DLF_POSITION, RBT_POSITION, RB_POSITION, BHT_POSITION, BH_POSITION)

}  // namespace vantor::realtimeoperations
