#include "game/Shell/WindowContext.h"

#include "game/Shell/WindowManager.h"

namespace vantor::shell {

void WindowContext::Close(const Value& returnValue) { WindowManager::Instance->CloseWindow(Window, returnValue); }

void WindowContext::GoBack() { WindowManager::Instance->GoBack(Window, {}); }

bool WindowContext::HasParentWindow() const { return Window && Window->ParentWindow; }

bool WindowContext::IsOpen() const { return Window && WindowManager::Instance->IsWindowAlreadyOpen(Window->WindowId); }

}  // namespace vantor::shell
