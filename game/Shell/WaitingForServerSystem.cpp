#include "game/Shell/WaitingForServerSystem.h"

namespace vantor::shell {

void WaitingForServerSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Backend->RequestSent.Add(this, &WaitingForServerSystem::OnRequestSend);
  Backend->ResponseReceived.Add(this, &WaitingForServerSystem::OnResponseReceived);
}

void WaitingForServerSystem::OnRequestSend(int requestId) {
  openRequests.insert(requestId);
  auto& windows = *WindowManager::Instance;
  if (windows.IsWindowAlreadyOpen(WaitingForServerWindowContext::Id)) return;  // a scene change closes it, too
  waitingForServerWindow = windows.OpenWindow(WaitingForServerWindowContext::Id, New<WaitingForServerWindowContext>());
}

void WaitingForServerSystem::UpdateSystem(float seconds) {
  BackendSystem::UpdateSystem(seconds);
  if (!openRequests.empty() || !waitingForServerWindow || !waitingForServerWindow->Loaded) return;
  WindowManager::Instance->CloseWindow(std::exchange(waitingForServerWindow, nullptr));
}

}  // namespace vantor::shell
