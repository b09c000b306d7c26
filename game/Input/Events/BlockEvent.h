#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::input {

// Blocks a part of the player's input.
ENUM(BlockEvent, BlockWholeField, BlockHintField, BlockTutorialStart, BlockRealtimeGUI, DisableBlocking, BlockCloseAndRefresh,
     BlockCloseButton, BlockEverything, BlockAutomission, BlockAutomissionAcceptButton, BlockMultiplyButtonInput, BlockAllGestures,
     BlockTap, BlockLongPress)

CARRIES(BlockEvent::BlockWholeField, bool)
CARRIES(BlockEvent::BlockHintField, bool)
CARRIES(BlockEvent::BlockTutorialStart, bool)
CARRIES(BlockEvent::BlockRealtimeGUI, bool)
CARRIES(BlockEvent::BlockCloseAndRefresh, bool)
CARRIES(BlockEvent::BlockCloseButton, bool)
CARRIES(BlockEvent::BlockEverything, bool)
CARRIES(BlockEvent::BlockAutomission, bool)
CARRIES(BlockEvent::BlockAutomissionAcceptButton, bool)
CARRIES(BlockEvent::BlockMultiplyButtonInput, bool)
CARRIES(BlockEvent::BlockAllGestures, bool)
CARRIES(BlockEvent::BlockTap, bool)
CARRIES(BlockEvent::BlockLongPress, bool)

}  // namespace vantor::input
