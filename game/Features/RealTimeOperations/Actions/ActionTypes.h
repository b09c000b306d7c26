#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

// The result of an action's step.
ENUM(ActionResult, AR_DEFAULT, AR_CONTINUE, AR_DONE, AR_CLEARLIST, AR_DELETEOWNER, AR_CANCEL)

// Where a new action goes in its owner's queue.
ENUM(ActionInsertMode,
     AIM_APPEND,         // the end
     AIM_INSERT,         // the front: it runs at once
     AIM_INSERT_SECOND,  // behind the running action
     AIM_REPLACE,        // in place of the running action
     AIM_NEWLIST,        // in place of all
     AIM_SECOND)         // in place of all behind the running action

// The kind of target that a walk leads to.
ENUM(TargetTyp, T_NONE, T_EQUIPMENT_DOOR, T_DOOR, T_BUILDING_TO_EXTINGUISH, T_USE_MEGAPHONE, T_DEFECT_REPAIRING)

// What a person turns towards.
ENUM(RotateStyle, RotateStyle_None, RotateStyle_HealingPosition, RotateStyle_ParamedicLiftup)

}  // namespace vantor::realtimeoperations
