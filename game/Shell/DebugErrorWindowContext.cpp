#include "game/Shell/DebugErrorWindowContext.h"

#include "game/Shell/WindowManager.h"

namespace vantor::shell {

void DebugErrorWindowContext::Open(const std::string& text) {
  const auto context = New<DebugErrorWindowContext>();
  context->Text = text;
  WindowManager::Instance->OpenWindow(Id, context);
}

}  // namespace vantor::shell
