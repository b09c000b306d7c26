#pragma once
#include "game/Core/Vectors.h"

namespace vantor::shell {

// The client version check. An outdated client gets no event in reply.
ENUM(VersioningAction, VerifyClientVersion)
ENUM(VersioningEvent, ClientVersionVerified)

}  // namespace vantor::shell
