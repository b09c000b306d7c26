/*
 * Maps window ids to the functions that make their models, and opens a window through the window
 * manager unless it is open already.
 */
#include "game/UI/WindowModels.h"

#include "game/Shell/WindowManager.h"

namespace vantor::ui {

// The map is created on first use, so features can register even during static initialisation,
// whatever its order.
static auto& Makers() {
  static std::map<std::string, WindowModels::Maker> makers;
  return makers;
}

void WindowModels::Register(const std::string& windowId, Maker maker) { Makers()[windowId] = maker; }

bool WindowModels::Open(const std::string& windowId, const Value& data) {
  if (shell::WindowManager::Instance->IsWindowAlreadyOpen(windowId)) return false;
  const auto found = Makers().find(windowId);
  if (found == Makers().end()) throw KeyNotFoundError("No feature has registered the window " + windowId + ".");
  // A null model still counts as success, so Open returns true before the window is there.
  if (const auto model = found->second(data)) shell::WindowManager::Instance->OpenWindow(windowId, model);
  return true;
}

}  // namespace vantor::ui
