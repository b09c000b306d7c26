#pragma once
#include "game/Backend/IServerBackend.h"

namespace vantor::backend {

// Creates the live service of every domain; the account, the client's version and the registries come with the backend itself.
void AddServerServices(IServerBackend& backend);

}  // namespace vantor::backend
