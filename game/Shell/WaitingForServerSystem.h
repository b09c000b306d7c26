#pragma once
#include <map>

#include "game/Backend/BackendSystem.h"
#include "game/Shell/WindowContext.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

class WaitingForServerWindowContext : public WindowContext {
 public:
  static constexpr const char* Id = "WaitingForServer";

  void OnClose() { Close(false); }
  FIELDS(WaitingForServerWindowContext, BASE(WindowContext), OnClose)
};

// Shows a busy indicator while any request is waiting for its response, and tells whoever looks at the loading screen what takes so long.
class WaitingForServerSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(WaitingForServerSystem, BASE(BackendSystem))

 private:
  void OnRequestSend(int requestId);
  void Explain();
  void OnResponseReceived(int requestId) { openRequests.erase(requestId); }

  std::map<int, double> openRequests;  // and since when
  Ptr<Window> waitingForServerWindow;
};

}  // namespace vantor::shell
