#pragma once
#include "game/Core/Vectors.h"

namespace vantor::rescuebase {

ENUM(ServerDisplayEvents, Initialize,
     ServerChanged)  // string: the server's name

}  // namespace vantor::rescuebase
