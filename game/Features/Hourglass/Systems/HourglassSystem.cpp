#include "game/Features/Hourglass/Systems/HourglassSystem.h"

#include "engine/Scene/Time.h"
#include "game/Features/Hourglass/Contexts/HourglassWindowContext.h"
#include "game/Features/Hourglass/Data/WaitingReason.h"

namespace vantor::hourglass {

// Looks once a step is over, so that it stays open if one wait follows another. A scene change closes the window, too.
void HourglassSystem::LateUpdate(float) {
  auto& windows = *shell::WindowManager::Instance;
  if (!Wait::IsOn()) return void(windows.CloseWindow(std::exchange(hourglassWindow, nullptr)));
  if (!hourglassWindow) waitingSince = Time::RealNow();
  if (!windows.IsWindowAlreadyOpen(HourglassWindowContext::Id))
    hourglassWindow = windows.OpenWindow(HourglassWindowContext::Id, New<HourglassWindowContext>());
  if (!hourglassWindow) return;  // the last one is still closing
  auto& model = *As<HourglassWindowContext>(hourglassWindow->Context);
  model.Reason = ExplainWaiting(waitingSince, Backend->IsLineAway());
  model.MayGiveUp = !model.Reason.Get().empty() && Wait::MayGiveUp();
}

}  // namespace vantor::hourglass
