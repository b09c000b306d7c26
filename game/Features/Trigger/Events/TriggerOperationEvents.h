#pragma once
#include "game/Core/Vectors.h"

namespace vantor::trigger {

ENUM(TriggerOperationAction, Init,
     LoadTriggerScript)  // string: the expression's id

ENUM(TriggerOperationEvent, Initialized,
     StartInitializedTriggerScript,  // int: entity id, 0 for an unknown expression
     TriggerSuperVisor)

}  // namespace vantor::trigger
