#pragma once
#include "engine/Core/Object.h"

namespace vantor::realtimeoperations {
class LoadingScreenStartEventContext;
}

namespace vantor::shell {

class GameRootContext;

// Builds the briefing of an event on the operation map from the player's current state.
Ptr<realtimeoperations::LoadingScreenStartEventContext> MakeOperationBriefing(const GameRootContext& root, int operationEntityId);

}  // namespace vantor::shell
