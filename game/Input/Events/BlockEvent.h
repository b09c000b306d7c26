#pragma once
#include "game/Core/Vectors.h"

namespace vantor::input {

// Blocks a part of the player's input. The data is whether it is blocked (bool), except for DisableBlocking, which has none.
ENUM(BlockEvent, BlockWholeField, BlockHintField, BlockTutorialStart, BlockRealtimeGUI, DisableBlocking, BlockCloseAndRefresh,
     BlockCloseButton, BlockEverything, BlockAutomission, BlockAutomissionAcceptButton, BlockMultiplyButtonInput, BlockAllGestures,
     BlockTap, BlockLongPress)

}  // namespace vantor::input
