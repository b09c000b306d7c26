#include "game/Diagnostics/Register.h"

#include "game/Diagnostics/CheatSystem.h"
#include "game/Diagnostics/DebugErrorWindowContext.h"
#include "game/Diagnostics/DeveloperWindowContext.h"
#include "game/Diagnostics/FrameTimes.h"
#include "game/Diagnostics/PerformanceSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::diagnostics {

void Register() {
  Types::Register<FrameTimes, DeveloperWindowContext, DebugErrorWindowContext>();
  Systems::Register<CheatSystem, PerformanceSystem>();
}

}  // namespace vantor::diagnostics
