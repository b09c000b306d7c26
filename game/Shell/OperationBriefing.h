#pragma once
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"

namespace vantor::shell {

class GameRootContext;

// What the loading screen tells about an event of the operation map, as things stand for the player now.
Ptr<realtimeoperations::LoadingScreenStartEventContext> MakeOperationBriefing(const GameRootContext& root, int operationEntityId);

}  // namespace vantor::shell
