#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::rescuebase {

ENUM(ServerDisplayEvents, Initialize, ServerChanged)

CARRIES(ServerDisplayEvents::ServerChanged, std::string)  // the server's name

}  // namespace vantor::rescuebase
