#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::help {

ENUM(HelpAction, InitHelp, UpdateHelp)
ENUM(HelpEvent, HelpInitialized)

CARRIES(HelpEvent::HelpInitialized, std::optional<int>)  // the root's entity id

}  // namespace vantor::help
