#include "game/Shell/WaitingForServerSystem.h"

#include <ranges>

#include "engine/Scene/Time.h"
#include "game/Features/Hourglass/Data/WaitingReason.h"
#include "game/Shell/SceneManager.h"

namespace vantor::shell {

void WaitingForServerSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Backend->RequestSent.Add(this, &WaitingForServerSystem::OnRequestSend);
  Backend->ResponseReceived.Add(this, &WaitingForServerSystem::OnResponseReceived);
}

void WaitingForServerSystem::OnRequestSend(int requestId) {
  openRequests.emplace(requestId, Time::RealNow());
  auto& windows = *WindowManager::Instance;
  if (windows.IsWindowAlreadyOpen(WaitingForServerWindowContext::Id)) return;  // a scene change closes it, too
  waitingForServerWindow = windows.OpenWindow(WaitingForServerWindowContext::Id, New<WaitingForServerWindowContext>());
}

void WaitingForServerSystem::UpdateSystem(float seconds) {
  BackendSystem::UpdateSystem(seconds);
  Explain();
  if (!openRequests.empty()) return;
  if (waitingForServerWindow && waitingForServerWindow->Loaded)
    WindowManager::Instance->CloseWindow(std::exchange(waitingForServerWindow, nullptr));
}

// On the loading screen. Whoever plays needs no reason.
void WaitingForServerSystem::Explain() {
  const auto since = openRequests.empty() ? Time::RealNow() : std::ranges::min(openRequests | std::views::values);
  SceneManager::Instance->LoadingScreenManager->LoadingScreen->WaitingReason = hourglass::ExplainWaiting(since, Backend->IsLineAway());
}

}  // namespace vantor::shell
