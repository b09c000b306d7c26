#include "game/Toolbox/DebugGUI.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/DebugErrorWindowContext.h"
#include "game/Shell/WindowManager.h"

namespace vantor::toolbox {

using shell::DebugErrorWindowContext;

void DebugGUI::ModalDialog(const std::string& title, const std::string& text) {
  if (!instance) return Logger<DebugGUI>().LogWarning("Can't show modal debug window, as no DebugGUI instance could be found.");
  instance->dialogs.push_back(title + "\n\n" + text);
}

void DebugGUI::OnWake() {
  if (!instance) instance = this;
}

void DebugGUI::OnUpdate() {
  if (dialogs.empty() || shell::WindowManager::Instance->IsWindowAlreadyOpen(DebugErrorWindowContext::Id)) return;
  DebugErrorWindowContext::Open(dialogs.front());
  dialogs.pop_front();
}

void CatchExceptionsBehaviour::OnEnable() {
  sink = std::make_shared<ConsoleSink>([](ConsoleLevel level, std::string_view text) {
    if (level == ConsoleLevel::Error) DebugGUI::ModalDialog("Uncaught exception", std::string(text));
  });
}

}  // namespace vantor::toolbox
