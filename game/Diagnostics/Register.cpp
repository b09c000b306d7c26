#include "game/Diagnostics/Register.h"

#include "game/Diagnostics/CheatSystem.h"
#include "game/Diagnostics/DebugErrorWindowContext.h"
#include "game/Diagnostics/DeveloperWindowContext.h"
#include "game/Diagnostics/FrameTimes.h"
#include "game/Diagnostics/PerformanceSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::diagnostics {

void Register() {
  Types::Register<FrameTimes>();
  Types::Register<DeveloperWindowContext>();
  Types::Register<DebugErrorWindowContext>();
  shell::Systems::Register<CheatSystem>();
  shell::Systems::Register<PerformanceSystem>();
}

}  // namespace vantor::diagnostics
