/*
 * Opens a window with an error text, which is set on the context before the window manager
 * receives it.
 */
#include "game/Diagnostics/DebugErrorWindowContext.h"

#include "game/Shell/WindowManager.h"

namespace vantor::diagnostics {

void DebugErrorWindowContext::Open(const std::string& text) {
  const auto context = New<DebugErrorWindowContext>();
  context->Text = text;
  shell::WindowManager::Instance->OpenWindow(Id, context);
}

}  // namespace vantor::diagnostics
