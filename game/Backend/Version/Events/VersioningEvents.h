#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::version {

// The check of the client's version: the action asks, the event answers. An outdated client gets no answer.
ENUM(VersioningAction, VerifyClientVersion)
ENUM(VersioningEvent, ClientVersionVerified)

}  // namespace vantor::backend::version
