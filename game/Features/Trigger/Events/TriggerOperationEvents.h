#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::trigger {

ENUM(TriggerOperationAction, Init, LoadTriggerScript)

ENUM(TriggerOperationEvent, Initialized, StartInitializedTriggerScript, TriggerSuperVisor)

CARRIES(TriggerOperationAction::LoadTriggerScript, std::string)  // the expression's id

CARRIES(TriggerOperationEvent::StartInitializedTriggerScript, int)  // entity id, 0 for an unknown expression

}  // namespace vantor::trigger
