#pragma once
#include "game/Core/Vectors.h"

namespace vantor::help {

ENUM(HelpAction, InitHelp, UpdateHelp)
ENUM(HelpEvent, HelpInitialized)  // int: the root's entity id

}  // namespace vantor::help
