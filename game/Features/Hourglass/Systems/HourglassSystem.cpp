#include "game/Features/Hourglass/Systems/HourglassSystem.h"

#include "engine/Scene/Time.h"
#include "game/Features/Hourglass/Contexts/HourglassWindowContext.h"

namespace vantor::hourglass {

static constexpr double secondsWithoutReason = 5;

// Looks once a step is over, so that it stays open if one wait follows another. A scene change closes the window, too.
void HourglassSystem::LateUpdate(float) {
  auto& windows = *shell::WindowManager::Instance;
  if (!Wait::IsOn()) return void(windows.CloseWindow(std::exchange(hourglassWindow, nullptr)));
  if (!hourglassWindow) waitingSince = Time::RealNow();
  if (!windows.IsWindowAlreadyOpen(HourglassWindowContext::Id))
    hourglassWindow = windows.OpenWindow(HourglassWindowContext::Id, New<HourglassWindowContext>());
  if (hourglassWindow) Explain(*As<HourglassWindowContext>(hourglassWindow->Context));  // the last one may still be closing
}

void HourglassSystem::Explain(HourglassWindowContext& model) {
  if (Time::RealNow() - waitingSince < secondsWithoutReason) return;
  model.Reason = Backend->IsLineAway() ? "Hourglass.NoConnection" : "Hourglass.SlowServer";
  model.MayGiveUp = Wait::MayGiveUp();
}

}  // namespace vantor::hourglass
