#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::version {

// The client version check. An outdated client gets no event in reply.
ENUM(VersioningAction, VerifyClientVersion)
ENUM(VersioningEvent, ClientVersionVerified)

}  // namespace vantor::backend::version
