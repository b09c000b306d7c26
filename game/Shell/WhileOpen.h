#pragma once
#include "game/Backend/Deed.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

// For a Deed that only looks something up for a window: whoever has closed it meanwhile isn't told that there is no answer.
inline std::function<void(const std::string&)> ExplainWhileOpen(const char* windowId) {
  return [=](const std::string& reason) {
    if (WindowManager::Instance->IsWindowAlreadyOpen(windowId)) backend::Deed::ShowReason(reason);
  };
}

}  // namespace vantor::shell
