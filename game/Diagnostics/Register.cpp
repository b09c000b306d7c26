/*
 * Makes the types and systems of the diagnostics known to the game's registries. Nothing is
 * registered until Register is called, so it has to run before these types or systems are looked
 * up.
 */
#include "game/Diagnostics/Register.h"

#include "game/Core/Systems.h"
#include "game/Diagnostics/CheatMenuContext.h"
#include "game/Diagnostics/CheatSystem.h"
#include "game/Diagnostics/ChooseBackendContext.h"
#include "game/Diagnostics/DeveloperWindowContext.h"
#include "game/Diagnostics/FrameTimes.h"
#include "game/Diagnostics/PerformanceSystem.h"
#include "game/Diagnostics/Tools/ChooseOperationOutcomeContext.h"
#include "game/Diagnostics/Tools/DebugRingMenu.h"
#include "game/Diagnostics/Tools/MockMultyTouch.h"
#include "game/Diagnostics/Tools/TakeScreenshot.h"
#include "game/Diagnostics/Tools/TestDialogManager.h"
#include "game/Diagnostics/Tools/TestRegionStatusViewModel.h"
#include "game/Diagnostics/Tools/TestShopViewModel.h"

namespace vantor::diagnostics {

void Register() {
  // Widgets and window contexts are registered as types.
  Types::Register<FrameTimes, DeveloperWindowContext>();
  Types::Register<CheatMenuContext, ChooseBackendContext, ChooseOperationOutcomeContext, DebugRingMenu, MockMultyTouch, TakeScreenshot,
                  TestDialogManager, TestRegionStatusViewModel, TestShopViewModel>();
  // Systems go into a registry of their own; a new system belongs here, not in the lists above.
  Systems::Register<CheatSystem, PerformanceSystem>();
}

}  // namespace vantor::diagnostics
