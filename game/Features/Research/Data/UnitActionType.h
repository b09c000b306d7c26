#pragma once
#include "game/Core/Vectors.h"

namespace vantor::research {

// The unit attributes that research improves.
ENUM(UnitActionType, None, Move, MaxVitalEnergy, VitalDrain, ExtinguishStrengthCannon, ExtinguishStrengthPlane, ExtinguishRange,
     ExtinguishStrengthExtinguisher, ExtinguishRangeExtinguisher, ExtinguishStrengthHose, ExtinguishRangeHose, CutTime, TowTime, LiftTime,
     SpeedMegaphone, RangeMegaphone, ArrestSpeed, ShootSpeed, StunSpeed, PatientLoadTime, HealRate, ExamineTime, HouseRescueStrength,
     DefuseTime, RepairDefectTime, RescueDrowningTime, BHRescueTime, DogTrackTime)

}  // namespace vantor::research
